namespace Game.Combat.SkillSystem;

/// <summary>Lets an effect show the sprite of the skill that it belongs to.</summary>
public sealed class ProjectileSpriteSetter : Component
{
    public SpriteRenderer? SpriteRenderer { get; init; }

    public void SetSprite(Sprite sprite)
    {
        if (SpriteRenderer is not null) SpriteRenderer.Sprite = sprite;
    }
}
