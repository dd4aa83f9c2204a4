namespace Game.AssetManager;

/// <summary>Shows a picture in the world, at its own width or at one that is given.</summary>
public sealed class SpriteRendererAddressable : SpriteAddressable
{
    float? _worldSize;

    public void SetSpriteRendererSprite(Sprite sprite)
    {
        if (Object.Get<SpriteRenderer>() is not { } renderer) return;
        renderer.Sprite = sprite;
        ApplyWorldSize();
    }

    /// <param name="worldSize">The width in world units that every picture gets from now on.</param>
    public void SetWorldSize(float worldSize)
    {
        _worldSize = worldSize;
        ApplyWorldSize();
    }

    /// <summary>The scale stays as it is.</summary>
    public void ClearWorldSize() => _worldSize = null;

    protected override void OnSpriteLoaded(Sprite sprite)
    {
        base.OnSpriteLoaded(sprite);
        SetSpriteRendererSprite(sprite);
    }

    protected override void OnUnloaded()
    {
        base.OnUnloaded();
        if (Object.Get<SpriteRenderer>() is { } renderer) renderer.Sprite = null;
    }

    void ApplyWorldSize()
    {
        if (_worldSize is { } width && Object.Get<SpriteRenderer>() is { Sprite: not null } renderer) Object.Scale = new(width / renderer.DrawnSize.X);
    }
}
