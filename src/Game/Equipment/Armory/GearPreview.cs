/*
 * Plays a gear's attack in an endless loop on a small stage, with a hero at the left, two keepers
 * at the right and the gear at Hand. The nested Fighter pauses and then awaits Strike, which picks
 * one animation by the skill's projectile behaviour. The animations share _gear and call Hit when
 * a blow lands. Each has to leave the gear at Hand, because the next one starts from wherever it
 * is.
 */
namespace Game;

/// <summary>The gear at work, over and over, on a corner of a field. It acts as it does in a fight.</summary>
public sealed class GearPreview : UiObject
{
    const float Pause = .7f, Apart = .3f;
    static readonly Vector2 Hand = new(-1, 1.45f), Target = new(2.5f, 1.15f);

    readonly Stage _stage = new() { Anchor = Anchor.Stretch, Pivot = Anchor.Bottom };
    readonly SceneObject _gear, _keeper;
    readonly GearData _data;
    readonly SkillData? _skill;
    /// <summary>
    /// Counts on through the preview's whole life, but only its parity matters: one blow writes its
    /// number at x 2.5, the next at 2.5 + .9 = 3.4.
    /// </summary>
    int _blows;

    /// <summary>
    /// An active skill goes before the first passive one. With neither, _skill stays null and
    /// Strike ends up in Help.
    /// </summary>
    public GearPreview(GearData gear) : base("Preview")
    {
        (_data, _skill) = (gear, gear.ActiveSkillData ?? gear.PassiveSkillData.FirstOrDefault());
        Stand(Heroes.Picture(), new(-3.1f, .42f), 2.5f);
        _keeper = Stand("keeper-101", new(2.6f, .5f), 1.5f);
        Stand("keeper-101", new(3.9f, .95f), 1.3f);
        _gear = Picture();
        _gear.Position = Hand;
        // What only helps points at nobody.
        if (!gear.IsWeapon()) _gear.Children[0].Rotation = 0;
        var window = new Group("Window") { Clips = true, ClipRadius = 32, Children = [_stage] };
        Landscape.LayBehind(window, "strip-1", 180);
        Add(window);
        Add(new UiObject("Frame", static (c, box) =>
        {
            using var ink = Paints.Stroke(Palette.Plum, Painter.Outline);
            c.DrawRoundRect(box, 32, 32, ink);
        })
        { Anchor = Anchor.Stretch });
        Add(new Fighter(this));
    }

    /// <summary>
    /// The y on the ground serves as Z as well: the keeper at .95 gets a larger Z than the one at
    /// .5, while gear, bursts and numbers have negative ones.
    /// </summary>
    SceneObject Stand(string key, Vector2 at, float height)
    {
        var figure = Figure.Build(key, height);
        (figure.Position, figure.Z) = (at, at.Y);
        figure.Add(new GroundShadow(height * .8f));
        _stage.Add(figure);
        return figure;
    }

    /// <summary>Its business end points along its x axis.</summary>
    SceneObject Picture()
    {
        var renderer = new SpriteRenderer { Order = 20 };
        var picture = new SceneObject("Picture") { renderer };
        GearPicture.Show(_data, _data.SpriteFloatName, renderer, picture);
        // Two objects are nested so that two rotations stay apart. The inner picture keeps the
        // gear's aim, which the constructor clears for anything but weapons, and the animations
        // turn the outer one, where 0 means at rest.
        var gear = new SceneObject("Gear") { Z = -2, Scale = new(.8f), Children = [picture] };
        _stage.Add(gear);
        return gear;
    }

    /// <summary>
    /// Named behaviours are tried first. With any other or none, a skill whose first effect deals
    /// damage shouts, and everything else helps, a missing skill included.
    /// </summary>
    Task Strike() => _skill?.ProjectileBehaviour switch
    {
        "MeleeSlash" => Slash(),
        "MeleeThrust" => Thrust(),
        "Bullet" or "Follow" => Shoot(),
        "Boomerang" => ThrowAndCatch(),
        "Bomb" or "Throw" => Lob(),
        "Flamethrower" => Breathe(),
        "Beam" => Flash(BeamLooks.Lightning(), 1.6f),
        "Laser" => Flash(BeamLooks.Sunbeam(), 3),
        "Orbit" => Circle(),
        _ when _skill?.EffectDatas is [var effect, ..] && EffectFactory.IsDamage(effect.Type) => Shout(),
        _ => Help(),
    };

    async Task Slash()
    {
        // Turns are not awaited and run beside the move. This one takes .3 s of the .35 s rise, so
        // it is over before the swing down to -50 begins.
        _ = Tween.Rotate(_gear, 110, .3f).Ease(Ease.OutCubic);
        await Tween.Move(_gear, Target + new Vector2(-.9f, 1), .35f).Ease(Ease.OutQuad);
        _ = Tween.Rotate(_gear, -50, .16f).Ease(Ease.InQuad);
        await Tween.Move(_gear, Target + new Vector2(-.3f, -.1f), .16f).Ease(Ease.InQuad);
        Hit();
        await Frame.Seconds(.15);
        await Return(.3f);
    }

    async Task Thrust()
    {
        await Tween.Move(_gear, Hand - new Vector2(.5f, 0), .25f).Ease(Ease.OutQuad);
        await Tween.Move(_gear, Target - new Vector2(.7f, 0), .14f).Ease(Ease.InQuad);
        Hit();
        await Frame.Seconds(.2);
        await Return(.25f);
    }

    async Task Shoot()
    {
        _ = Tween.PunchPosition(_gear, new Vector2(-.3f, 0), .25f);
        // A second, smaller picture flies to the target, while the gear itself stays in the hand
        // and only recoils.
        var shot = Picture();
        (shot.Position, shot.Scale) = (Hand, new(.55f));
        await Tween.Move(shot, Target, .24f);
        shot.Destroy();
        Hit();
    }

    async Task ThrowAndCatch()
    {
        // Three whole turns, so the gear ends at the angle it began with.
        _ = Tween.Rotate(_gear, -1080, 1);
        await Tween.Path(_gear, [new(1, 2.1f), Target + new Vector2(.2f, .2f)], .45f).Ease(Ease.OutQuad);
        Hit();
        await Tween.Path(_gear, [new(1, .95f), Hand], .5f).Ease(Ease.InQuad);
        _gear.Rotation = 0;
    }

    async Task Lob()
    {
        _ = Tween.Rotate(_gear, -360, .5f);
        await Tween.Jump(_gear, Target, 1.1f, 1, .5f);
        Hit();
        // The next one is in the hand already.
        (_gear.Position, _gear.Rotation, _gear.Scale) = (Hand, 0, Vector2.Zero);
        // Grows back to .8 because Picture gives the gear that scale; another value would leave it
        // at a different size after its first throw.
        await Tween.Scale(_gear, .8f, .25f).Ease(Ease.OutBack);
    }

    async Task Breathe()
    {
        await Tween.Move(_gear, Hand + new Vector2(1, -.3f), .2f).Ease(Ease.OutQuad);
        var flames = BeamLooks.Flames();
        (flames.Position, flames.Scale) = (_gear.Position + new Vector2(.8f, 0), new(.6f));
        _stage.Add(flames);
        // Four hits at .3 s each keep the flames burning for 1.2 s.
        for (var i = 0; i < 4; i++)
        {
            await Frame.Seconds(Apart);
            Hit();
        }
        flames.Destroy();
        await Return(.25f);
    }

    async Task Flash(SceneObject line, float repeat)
    {
        _ = Tween.PunchPosition(_gear, new Vector2(-.2f, 0), .25f);
        var beam = line.Require<LineRenderer>();
        (beam.From, beam.To, beam.Repeat, beam.Scroll) = (Hand + new Vector2(.6f, 0), Target, repeat, 4);
        _stage.Add(line);
        Hit();
        await Frame.Seconds(Apart);
        line.Destroy();
    }

    async Task Circle()
    {
        for (var round = 0; round < 2; round++)
        {
            await Tween.Path(_gear, [new(1, .4f), Target, new(1, 2.1f)], .6f);
            Hit();
            await Tween.Path(_gear, [Hand], .2f);
        }
    }

    /// <summary>It strikes everybody at once.</summary>
    async Task Shout()
    {
        // The skill can't be null here: Strike chooses Shout only after finding a first effect on
        // it.
        Burst(_skill!.ActivateVfx, Hand);
        await Frame.Seconds(Apart);
        Hit();
        await Frame.Seconds(1);
    }

    /// <summary>Helpers do good at home.</summary>
    async Task Help()
    {
        _ = Tween.PunchScale(_gear, .3f, .4f);
        var effect = _skill?.EffectDatas.FirstOrDefault()?.HitVfxName ?? "";
        if (Templates.Has(effect)) Burst(effect, new(-3.1f, 1.4f));
        Say("+", new(-1.7f, 2.4f), Palette.GreenLight);
        await Frame.Seconds(.5);
    }

    async Task Return(float duration)
    {
        // Turn and move take equally long, so awaiting the move is enough for both.
        _ = Tween.Rotate(_gear, 0, duration);
        await Tween.Move(_gear, Hand, duration).Ease(Ease.OutQuad);
    }

    void Hit()
    {
        Burst($"Vfx_Hit_{_data.Elemental}", Target);
        // The last punch may still be running. Ending it and putting the keeper back on its spot
        // stops quick blows from shifting it bit by bit. The spot has to match the one in the
        // constructor.
        Tween.Kill(_keeper);
        _keeper.Position = new(2.6f, .5f);
        Tween.PunchPosition(_keeper, new Vector2(.2f, 0), .25f);
        // Quick blows write side by side.
        Say($"{MathF.Round(10 * _data.GearPower):0}", Target + new Vector2(.9f * (_blows++ % 2), 1), SKColors.White);
    }

    void Burst(string effect, Vector2 at)
    {
        // A name without a template shows nothing, and the rest of the blow goes on as usual.
        if (!Templates.Has(effect)) return;
        var burst = Templates.Instantiate(effect, _stage);
        (burst.Position, burst.Z) = (at, -4);
        Tween.Call(.8f, burst.Destroy).Link(burst);
    }

    void Say(string text, Vector2 at, SKColor color)
    {
        var number = new SceneObject("Number") { Position = at, Z = -5, Components = [new WorldText(text, new TextStyle { Face = Face.Title, Size = 56, Color = color }) { SortingLayer = "Effects", Order = 30 }] };
        _stage.Add(number);
        Tween.Move(number, at + new Vector2(0, .5f), .6f).Ease(Ease.OutQuad).OnDone(number.Destroy);
    }

    sealed class Fighter(GearPreview preview) : Component
    {
        protected override void OnStart() => Run(async () =>
        {
            while (true)
            {
                // Strike is awaited before the next pause, so the next animation starts only when
                // the last one has finished its steps.
                await Frame.Seconds(Pause);
                await preview.Strike();
            }
        });
    }
}
