namespace Game.Combat;

/// <summary>A gear in its light, over a card that says all about it. One tap ends the show; then the gear flies to its place.</summary>
public abstract class GearShowPopup : Component
{
    const float FlyTime = .3f, RecoveryTime = 1.5f;
    static readonly SKPoint Heart = new(540, 590);

    readonly Image _picture = new() { Name = "Gear", Rect = Painter.Around(Heart.X, Heart.Y, 590, 590) };
    readonly UiObject _card = new("Card", static (c, box) => c.Panel(box, 52)) { Rect = new(90, 944, 900, 646) };
    readonly UiObject _stage, _dim;
    Gear? _gear;
    Action? _onEnd;
    bool _isLeaving;

    protected GearShowPopup(string hint)
    {
        _dim = new Panel("Dim", Style.Dim) { Anchor = Anchor.Stretch };
        _stage = new("Stage")
        {
            Anchor = Anchor.Bottom, Size = new(Screen.Width, RunLayout.DesignHeight),
            Children =
            [
                new UiObject("Light", DrawLight) { Anchor = Anchor.Stretch }, _picture, new UiObject("Sparks", DrawSparks) { Anchor = Anchor.Stretch }, _card,
                new Label(hint, Style.Caption with { Size = 44 }) { Rect = new(240, 1622, 600, 64) },
            ],
        };
    }

    /// <summary>The skill that its family has at the highest level, or null.</summary>
    public SkillData? Skill { get; private set; }

    protected Gear? Gear => _gear;

    /// <summary>What stands on the little pill over the name.</summary>
    protected abstract string Pill(GearData data);
    /// <summary>Whether the family's last skill is there already.</summary>
    protected abstract bool IsSkillUnlocked { get; }

    protected static GameScreen Build(string name, GearShowPopup popup)
    {
        var close = new Button { Name = "Close", Anchor = Anchor.Stretch, Look = static (_, _) => { }, Sound = null, OnClick = popup.Leave };
        return new ShowScreen(name) { CloseButton = close, Components = [popup], Children = [popup._dim, popup._stage, close] };
    }

    /// <param name="onEnd">Called once, when the gear is back at its place, or when the page goes without having shown that.</param>
    protected void Show(Gear gear, Action onEnd)
    {
        (_gear, _onEnd) = (gear, onEnd);
        var data = gear.GearData;
        Skill = Database.AllSkills.GetValueOrDefault(TypeConverter.ToInt(data.Display_Skill5SkillID, 0));
        _picture.Key = data.IconName;
        Fill(data);
        gear.Look.Group.Opacity = 0;
        gear.SetInteractable(false);
        _picture.Scale = new(.3f);
        Tween.Scale(_picture, 1, .45f).Ease(Ease.OutBack).Unscaled();
        _card.Alpha = 0;
        Tween.Fade(_card, 1, .2f).Delay(.15f).Unscaled();
    }

    protected override void OnDestroy() => End();

    void Leave()
    {
        if (_isLeaving) return;
        _isLeaving = true;
        Run(FlyToPosition);
    }

    async Task FlyToPosition()
    {
        if (_gear.Exists() && Camera.Main is { } camera)
        {
            _ = Tween.Fade(_dim, 0, FlyTime).Unscaled();
            foreach (var part in _stage.Children)
                if (part != _picture) _ = Tween.Fade((UiObject)part, 0, .12f).Unscaled();
            var home = _stage.ToLocal(camera.WorldToCanvas(_gear.Object.WorldPosition));
            var size = GearArt.Size(_gear.GearData.GridData).Height * GearArt.PictureShare * _gear.Object.WorldScale.Y * Camera.CanvasUnits / GearArt.Cell / _picture.Height;
            _ = Tween.Scale(_picture, Math.Clamp(size, .1f, 1), FlyTime).Ease(Ease.InCubic).Unscaled();
            await Tween.Move(_picture, _picture.Position + home - _stage.ToLocal(_picture.Middle), FlyTime).Ease(Ease.InCubic).Unscaled();
        }
        End();
        if (UINagivator.Instance is { } navigator) navigator.Close(this);
    }

    void End()
    {
        if (_onEnd is not { } call) return;
        _onEnd = null;
        if (_gear.Exists())
        {
            _gear.Look.Group.Opacity = 1;
            _gear.SetInteractable(true);
            Tween.ShakePosition(_gear.Look.Body, new(.1f), RecoveryTime / 3, vibrato: 15);
            if (Globals.ScreenShakeOn) Camera.Main?.PlayShake(new(.08f), .3f, 20);
        }
        call();
    }

    void Fill(GearData data)
    {
        foreach (var part in _card.Children.ToArray()) part.Destroy();
        var tone = GearArt.ToneOf(data);
        _card.Add(new Ribbon(data.LocalizedName.ToUpperInvariant(), tone, Style.Title with { Size = 60 }) { Rect = new(10, -58, 880, 124) });
        _card.Add(new UiObject("Level", Style.Pill) { Rect = new(340, -112, 220, 56), Children = [new Label(Pill(data), Style.Number with { Size = 34, Color = Palette.GoldLight }) { Y = 2, Wraps = false }] });
        _card.Add(new Label(data.LocalizedDescription, Style.Body with { Size = 36 }) { Rect = new(70, 88, 760, 92) });
        _card.Add(SkillPart(data, tone));
        if (data.SynercyDescription.Length == 0) return;
        var sketch = new SynergySketch(36);
        sketch.Show(data);
        sketch.Scale = new(Math.Min(1, 148 / sketch.Size.Y));
        sketch.Rect = Painter.Around(110, 84, sketch.Size.X, sketch.Size.Y);
        _card.Add(new UiObject("Synergy", Style.Well)
        {
            Rect = new(44, 428, 812, 168),
            Children = [sketch, new Label(data.LocalizedSynercyDescription, Style.Body with { Size = 36, Align = SKTextAlign.Left }) { Rect = new(224, 10, 550, 148) }],
        });
    }

    UiObject SkillPart(GearData data, Tone tone)
    {
        var slot = IntroSkillSlot.Build();
        slot.Rect = new(44, 40, 108, 108);
        var state = slot.Require<IntroSkillSlot>();
        state.SkillSlotState = Skill is null ? IntroSkillSlotState.Disable : IsSkillUnlocked ? IntroSkillSlotState.Unlocked : IntroSkillSlotState.Locked;
        state.UpdateInfo(data.Display_Skill5Icon, Rarity.Mystic);
        var (heading, name, text) = Skill is null
            ? ("", Texts.Get("GEARSHOW/NoSkill"), Texts.Get("GEARSHOW/NoSkillText"))
            : (Texts.Get(IsSkillUnlocked ? "GEARSHOW/NewSkill" : "GEARSHOW/SkillAt5"), Named(Skill.LocalizedDisplaySkillName, data), Skill.LocalizedDisplaySkillDescription);
        return new("Skill", (c, box) =>
        {
            c.Block(box, IsSkillUnlocked && Skill is not null ? tone : Tone.Slate, 34);
            using var pale = Paints.Vertical(0, box.Bottom, SKColors.White, Palette.Hex("FFF0C2"));
            c.DrawRoundRect(new(9, 9, box.Right - 9, box.Bottom - 19), 26, 26, pale);
        })
        {
            Rect = new(44, 200, 812, 200),
            Children =
            [
                slot,
                new Label(heading, Style.Small with { Size = 30, Align = SKTextAlign.Left }) { Rect = new(190, 20, 580, 36) },
                new Label(name, Style.Heading with { Size = 46, Align = SKTextAlign.Left }) { Rect = new(190, 50, 590, 54), Wraps = false },
                new Label(text, Style.Body with { Size = 32, Align = SKTextAlign.Left }) { Rect = new(190, 102, 590, 76) },
            ],
        };
    }

    static string Named(string name, GearData data) => name.Length > 0 ? name : data.LocalizedName;

    static void DrawLight(SKCanvas c, SKRect box)
    {
        SKColor gold = Palette.Hex("FFB83C"), ember = Palette.Hex("FF7A5A"), light = Palette.Hex("FFE680");
        using (var glow = Paints.Radial(Heart, 860, gold, gold.Fade(.8f), ember.Fade(.32f), ember.Fade(0))) c.DrawRect(box, glow);
        c.Rays(Heart.X, Heart.Y, 1250, Palette.Hex("FFF0B0").Fade(.26f));
        using var heart = Paints.Radial(Heart, 440, Palette.Hex("FFFBD8"), light.Fade(.8f), light.Fade(0));
        c.DrawCircle(Heart, 440, heart);
    }

    static void DrawSparks(SKCanvas c, SKRect box)
    {
        // The same stars each time.
        var random = new Random(5);
        for (var i = 0; i < 46; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var reach = 340 + random.NextSingle() * 330;
            float x = Heart.X + sin * reach * .92f, y = Heart.Y - cos * reach * .8f, size = 10 + random.NextSingle() * 24;
            // None in front of the gear's feet.
            if (cos < -.45f && MathF.Abs(x - Heart.X) < 340) continue;
            using var spark = Painter.Polygon((x, y - size), (x + size * .2f, y - size * .2f), (x + size, y), (x + size * .2f, y + size * .2f), (x, y + size), (x - size * .2f, y + size * .2f), (x - size, y), (x - size * .2f, y - size * .2f));
            using var paint = Paints.Fill((i % 3) switch { 0 => SKColors.White, 1 => Palette.GoldLight, _ => Palette.Gold });
            c.DrawPath(spark, paint);
        }
    }

    sealed class ShowScreen(string name) : GameScreen(name)
    {
        public override bool ShowsBelow => true;
    }
}
