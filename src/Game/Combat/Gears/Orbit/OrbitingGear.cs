namespace Game.Combat;

/// <summary>The double of a gear that fights beside the hero. The gear's attacks come from it.</summary>
public sealed class OrbitingGear : Component
{
    public const string Template = "Templates/OrbitingGear";

    /// <summary>What gears can act out by name when they cast.</summary>
    static readonly Clip[] Clips =
    [
        new("shake", .6f) { ClipTrack.Rotation("", new((0, 0), (.05f, 14), (.15f, -14), (.25f, 12), (.35f, -10), (.45f, 6), (.6f, 0))) },
        new("swell", .4f) { ClipTrack.Scale("", new((0, 1), (.14f, 1.3f), (.28f, .92f), (.4f, 1))) },
        new("spin", .5f) { ClipTrack.Rotation("", new((0, 0), (.5f, -360))) },
    ];

    public required SpriteRenderer Renderer { get; init; }
    public required SpriteMultiplierAnimation Frames { get; init; }
    /// <summary>Between the double, which points where it strikes, and its picture.</summary>
    public required SceneObject Picture { get; init; }
    /// <summary>Of all that is seen of it. Where it strikes stays the same.</summary>
    public required SceneObject Shrinking { get; init; }
    public Gear? Gear { get; private set; }
    public Unit? Owner { get; private set; }

    public static SceneObject Build()
    {
        var renderer = new SpriteRenderer { Order = -1 };
        var frames = new SpriteMultiplierAnimation { _spriteRenderer = renderer };
        var picture = new SceneObject("Picture") { Components = [renderer, frames] };
        var acting = new Animator(Clips) { Enabled = false };
        var kick = new SceneObject("Kick") { Children = [new("Acting") { Components = [acting], Children = [picture] }] };
        var drawn = new SceneObject("Drawn") { kick };
        var floating = new SceneObject("Float") { drawn };
        return new("OrbitingGear")
        {
            Components =
            [
                new OrbitingGear { Renderer = renderer, Picture = picture, Frames = frames, Shrinking = floating }, new OrbitingRotation(), new OrbitingThrowing { Renderer = kick }, new OrbitingVfx(), new OrbitingWindUp { Moved = drawn },
                new FloatGearAnimator
                {
                    IdleTransform = floating, RecoilTransform = kick, Renderer = renderer, SpriteMultiplierAnimation = frames, Animator = acting,
                    SlashingProfile = new()
                    {
                        RecoilAnglerRange = new(100, 160), RecoilAngleDuration = .4f, ToSwingPositionDuration = .4f,
                        SlashXTween = new(new CurveKey(0, 0, 0, 2), new CurveKey(1, 1, 0)), SlashYEase = Ease.InQuad, SlashRotationEase = Ease.InOutQuad,
                    },
                    ThrustProfile = new() { Recoil = .5f, AttackDuration = .45f },
                },
            ],
            // Blows count in steps; what is seen of them glides.
            Children = [new("Glide") { Components = [new StepSmoother()], Children = [floating] }],
        };
    }

    public void SetInfo(Gear gear, Unit owner)
    {
        (Gear, Owner) = (gear, owner);
        GearPicture.Show(gear.GearData, gear.GearData.SpriteFloatName, Renderer, Picture);
        Frames.SetBaseSprite(Renderer.Sprite);
        Refresh();
    }

    public void Refresh()
    {
        if (!Gear.Exists()) return;
        if (Gear.ActiveSkill is { } skill && skill.Exists())
        {
            skill.Object.SetParent(Object, keepWorld: false);
            (skill.Object.Position, skill.Object.Rotation) = (Vector2.Zero, 0);
        }
        Gear.SetMuzzle(Object);
    }

    public void Show() => Renderer.Enabled = true;
    public void Hide() => Renderer.Enabled = false;

    /// <summary>Gives the gear its skill back. Before it is destroyed: everything below it goes at that moment.</summary>
    public void LetGo()
    {
        if (Gear.Exists() && Gear.ActiveSkill is { } skill && skill.Exists() && skill.Object.Parent == Object) skill.Object.SetParent(Gear.Object, keepWorld: false);
    }
}
