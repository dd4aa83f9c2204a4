namespace Game.AssetManager;

/// <summary>Shows a picture on its image as soon as it has come, and nothing until then.</summary>
public sealed class ImageAddressable : SpriteAddressable
{
    Image Image => (Image)Object;

    public void SetImageSprite(Sprite sprite) => Image.Key = sprite.Key;

    protected override void OnCreate()
    {
        if (Sprite is null) Image.Key = null;
    }

    protected override void OnSpriteLoaded(Sprite sprite)
    {
        base.OnSpriteLoaded(sprite);
        SetImageSprite(sprite);
    }

    protected override void OnUnloaded()
    {
        base.OnUnloaded();
        Image.Key = null;
    }
}
