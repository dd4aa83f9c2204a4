/*
 * Puts a picture holder on a scene object and hands it the key. The overloads for images and
 * sprite renderers only pick the holder's type; all end in the generic SetSprite, which reuses a
 * holder that is already there.
 */
namespace Game.AssetManager;

/// <summary>How screens and scenes show a picture by its key.</summary>
public static class SpriteAddressableExtensions
{
    public static T? SetSprite<T>(this SceneObject? o, string? spriteName) where T : SpriteAddressable, new()
    {
        // Without a living object nothing is added, and the caller gets null.
        if (!o.Exists()) return null;
        var holder = o.GetOrAdd<T>();
        holder.SetSprite(spriteName);
        return holder;
    }

    public static ImageAddressable? SetSprite(this Image? image, string? spriteName) => SetSprite<ImageAddressable>(image, spriteName);
    public static SpriteRendererAddressable? SetSprite(this SpriteRenderer spriteRenderer, string? spriteName) => SetSprite<SpriteRendererAddressable>(spriteRenderer.Object, spriteName);
    public static SpriteRendererAddressable? SetSpriteSpriteRenderer(this SceneObject? o, string? spriteName) => SetSprite<SpriteRendererAddressable>(o, spriteName);

    /// <summary>Takes back a picture that was set by key.</summary>
    public static void CancelSprite(this Image? image) => image.OrGone()?.Get<ImageAddressable>()?.SetSprite(null);

    /// <summary>
    /// Turns an image that no longer exists into a real null, since ?. tests only the reference.
    /// </summary>
    static Image? OrGone(this Image? image) => image.Exists() ? image : null;
}
