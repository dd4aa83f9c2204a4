#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

/// <summary>The bar over a unit.</summary>
public class UnitHealthBar : Component
{
    public ProgressBar? Target { get; set; }
    public bool AlwaysVisible { get; set; }
    public float HideDelay { get; set; }

    public void Initialize() => throw new NotImplementedException();
}
