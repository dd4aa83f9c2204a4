namespace Game.Combat.SkillSystem;

/// <summary>What is seen of a projectile, on an object below it that may spin by itself.</summary>
public sealed class ProjectileView : Component
{
    // A picture without a shape to hit with, such as a heart.
    const float LooseSize = .84f;

    float _pointing;

    SpriteRenderer Renderer => field ??= Object.Require<SpriteRenderer>();

    /// <summary>It turns with its way, but never lies on its back: for whoever has a face.</summary>
    public bool StaysUpright { get; init; }

    /// <param name="trail">Particles that it leaves behind, by the name of their file.</param>
    /// <param name="tail">The streak behind what flies fast, in world units.</param>
    public static ProjectileView Build(out SceneObject picture, string? trail = null, float tail = 0, bool staysUpright = false)
    {
        var view = new ProjectileView { StaysUpright = staysUpright };
        picture = new("Picture") { Components = [new SpriteRenderer { Order = -1 }, view] };
        var glide = new SceneObject("Glide") { Components = [new StepSmoother()], Children = [picture] };
        if (trail is not null) glide.Add(new SceneObject("Trail") { Components = [new Particles(trail) { SortingLayer = "Effects", Order = -1 }] });
        if (tail > 0) glide.Add(new SceneObject("Tail") { Components = [new SpriteRenderer("tail") { Size = new(tail, .34f), Opacity = .75f, SortingLayer = "Effects" }] });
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
            // The same make as at rest, or its outline would swell when it is thrown.
            Renderer.Sprite = sprite = Sprites.Fit(sprite.Key, size * Camera.CanvasUnits);
        }
        Renderer.Size = new Vector2(sprite.Size.Width, sprite.Size.Height) * (size / Math.Max(sprite.Size.Width, sprite.Size.Height));
    }

    /// <summary>Unseen until it sets out.</summary>
    public void Hide() => Object.Parent!.Active = false;

    public void Show()
    {
        Object.Parent!.Active = true;
        Object.Rotation = -_pointing;
    }

    protected override void OnLateUpdate()
    {
        if (StaysUpright) Renderer.FlipY = MathF.Cos(Object.WorldRotation * MathF.PI / 180) < 0;
    }

    static float SizeOf(SkillData data) =>
        data.ProjectileColliderType.Equals("Circle", StringComparison.OrdinalIgnoreCase) && data.ProjectileColliderSize.X > 0 ? 1.8f * data.ProjectileColliderSize.X : LooseSize;
}
