namespace Game.EventDungeon;

/// <summary>A tab of the dungeons. The key alone decides which one it is.</summary>
public readonly record struct CategoryData(string Category, string Name)
{
    public bool Equals(CategoryData other) => string.Equals(Category, other.Category, StringComparison.Ordinal);
    public override int GetHashCode() => Category.GetHashCode(StringComparison.Ordinal);
}
