namespace Game;

/// <summary>The pictures of the elements.</summary>
public sealed class ElementalSpriteData
{
    public List<ElementalData> _elementalDatas = [];

    public static ElementalSpriteData Default => DataAsset.Get<ElementalSpriteData>(nameof(ElementalSpriteData));

    /// <param name="level">Higher ones than there are show the last.</param>
    /// <returns>The name of a sprite, or null for an element without one.</returns>
    public string? GetSprite(Elemental elemental, int level) =>
        _elementalDatas.Find(data => data.Elemental == elemental)?.Sprites is { Length: > 0 } sprites ? sprites[Math.Clamp(level, 0, sprites.Length - 1)] : null;

    public sealed class ElementalData
    {
        public Elemental Elemental;
        public string[] Sprites = [];
    }
}
