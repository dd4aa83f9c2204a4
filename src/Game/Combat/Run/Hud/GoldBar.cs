#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class GoldBar : Component
{
    public static Vector2 SpawnPosition { get; set; }

    public void PlayImpactFX() => throw new NotImplementedException();
}
