#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public static class IBagGridItemExtensions
{
    public static void InitializeColliders(this IBagGridItem item) => throw new NotImplementedException();
    public static void ResizeCollider(this IBagGridItem item, float size) => throw new NotImplementedException();
}
