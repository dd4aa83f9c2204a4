namespace Game.Combat.SkillSystem;

/// <summary>What is seen of a projectile, on an object below it that may spin by itself.</summary>
public sealed class ProjectileView : Component
{
    // A picture without a shape to hit with, such as a heart.
    const float LooseSize = .84f;

    float _pointing;

    SpriteRenderer Renderer => field ??= Object.Require<SpriteRenderer>();

    public static ProjectileView Build(out SceneObject picture)
    {
        var view = new ProjectileView();
        picture = new("Picture") { Components = [new SpriteRenderer { SortingLayer = "Effects", Order = 1 }, view] };
        return view;
    }

    public void SetSprite(ShooterOptions options)
    {
        var sprite = options.GetProjectileSprite();
        Renderer.Sprite = sprite;
        _pointing = 0;
        if (sprite is null) return;
        var size = SizeOf(options.Skill!.Data);
        if (options.Gear is Gear gear && gear.Exists() && gear.HasAtkSprite)
        {
            size = GearPicture.SizeOf(gear.GearData);
            _pointing = gear.GearData.IconAngleOnInfoPopup;
        }
        Renderer.Size = new Vector2(sprite.Size.Width, sprite.Size.Height) * (size / Math.Max(sprite.Size.Width, sprite.Size.Height));
    }

    /// <summary>Unseen until it sets out.</summary>
    public void Hide() => Renderer.Opacity = 0;

    public void Show()
    {
        Renderer.Opacity = 1;
        Object.Rotation = -_pointing;
    }

    static float SizeOf(SkillData data) =>
        data.ProjectileColliderType.Equals("Circle", StringComparison.OrdinalIgnoreCase) && data.ProjectileColliderSize.X > 0 ? 1.8f * data.ProjectileColliderSize.X : LooseSize;
}
