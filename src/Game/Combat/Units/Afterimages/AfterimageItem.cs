/*
 * Couples a pooled copy's object and renderer with its fading state, which AfterimagePool writes
 * and reads; the object itself decides nothing.
 */
namespace Game.Combat;

public sealed class AfterimageItem(SceneObject copy, SpriteRenderer picture)
{
    public SceneObject go => copy;
    public SpriteRenderer sr => picture;
    public float timer { get; set; }
    public float lifetime { get; set; }
    public float startAlpha { get; set; }
    /// <summary>It is fading just now.</summary>
    public bool IsFading { get; set; }
}
