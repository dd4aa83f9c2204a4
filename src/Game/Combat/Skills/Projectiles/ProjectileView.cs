namespace Game.Combat.SkillSystem;

/// <summary>What is seen of a projectile. Its object hangs below the projectile's and may spin by itself.</summary>
public sealed class ProjectileView : Component
{
    // A picture without a shape to hit with, such as a heart.
    const float LooseSize = .84f;

    /// <summary>A thing that lies in the air as it lay in the hand, whatever way it flies.</summary>
    public bool StaysUpright { get; init; }

    SpriteRenderer Renderer => field ??= Object.Require<SpriteRenderer>();

    public void SetSprite(ShooterOptions options)
    {
        var sprite = options.GetProjectileSprite();
        Renderer.Sprite = sprite;
        if (sprite is null) return;
        var isGear = options.Gear is Gear { HasAtkSprite: true } gear && gear.AtkSprite == sprite;
        var size = isGear ? GearPicture.SizeOf(((Gear)options.Gear!).GearData) : SizeOf(options.Skill!.Data);
        Renderer.Size = new Vector2(sprite.Size.Width, sprite.Size.Height) * (size / Math.Max(sprite.Size.Width, sprite.Size.Height));
        _pointing = isGear ? ((Gear)options.Gear!).GearData.IconAngleOnInfoPopup : 0;
    }

    /// <summary>Unseen until it sets out.</summary>
    public void Appear(ProjectileOptions options)
    {
        Renderer.Opacity = 0;
        Object.Rotation = -_pointing;
    }

    public void Show()
    {
        Renderer.Opacity = 1;
        if (StaysUpright) Object.WorldRotation = 0;
    }

    float _pointing;

    static float SizeOf(SkillData data) => data.ProjectileColliderSize.X > 0 && data.ProjectileColliderType.Equals("Circle", StringComparison.OrdinalIgnoreCase) ? 1.8f * data.ProjectileColliderSize.X : LooseSize;
}
