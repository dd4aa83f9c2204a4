/*
 * Stages a gear as a large picture over a card and then lets that picture fly to where the gear
 * lies. Show hides the real gear and has the subclass fill the card through Pill and FillCard. The
 * first tap runs FlyToPosition, which calls OnStartPopping and Fly; a second tap completes the
 * flight. End then brings the real gear back, calls OnArrived and reports to the caller, once
 * only, whether it was reached by the flight or by the page being destroyed.
 */
namespace Game.Combat;

/// <summary>A gear in its light, over a card that says all about it. Then the gear flies to its place.</summary>
public abstract class GearShowPopup : Component
{
    protected const float DesignHeight = RunLayout.DesignHeight;

    /// <summary>
    /// The middle of the picture, the light and the sparks, in the space of the stage. All three
    /// are placed from it and move together.
    /// </summary>
    static readonly SKPoint Heart = new(540, 590);
    const float PictureSize = 590;

    readonly Image _picture = new() { Name = "Gear", Rect = Painter.Around(Heart.X, Heart.Y, PictureSize, PictureSize) };
    readonly UiObject _card = new("Card", static (c, box) => c.Panel(box, 52)) { Rect = new(90, 944, 900, 664) };
    readonly UiObject _stage, _dim;
    /// <summary>
    /// Also tells whether the show is still open: End clears it, and a null here makes a further
    /// End do nothing.
    /// </summary>
    Action? _onEnd;
    /// <summary>
    /// Null until FlyToPosition has made it, and it stays so when the gear is gone and nothing
    /// flies.
    /// </summary>
    Sequence? _flight;
    bool _isLeaving;

    protected GearShowPopup(string hint)
    {
        _dim = new Panel("Dim", Style.Dim) { Anchor = Anchor.Stretch };
        _stage = new("Stage")
        {
            Anchor = Anchor.Bottom, Size = new(Screen.Width, DesignHeight),
            Children =
            [
                new UiObject("Light", DrawLight) { Anchor = Anchor.Stretch }, _picture, new UiObject("Sparks", DrawSparks) { Anchor = Anchor.Stretch }, _card,
                new Label(hint, Style.Caption with { Size = 44 }) { Rect = new(240, 1622, 600, 64) },
            ],
        };
    }

    public Gear? Gear { get; private set; }
    /// <summary>The skill that its family has at the highest level, or null.</summary>
    public SkillData? Skill { get; private set; }

    /// <summary>What stands on the little pill over the name.</summary>
    protected abstract string Pill(GearData data);
    protected abstract void FillCard(UiObject card, Gear gear);

    /// <summary>The way of its picture to its place, which begins and ends in real time.</summary>
    /// <param name="home">Where the gear lies, in the picture's own space.</param>
    /// <param name="size">As large as it lies there.</param>
    protected abstract Sequence Fly(UiObject picture, Vector2 home, float size);
    protected virtual void OnArrived(Gear gear) { }

    /// <summary>Reads the large picture, so that nobody waits for it when the page opens.</summary>
    public static void Prepare(GearData data) => _ = Sprites.Load("shown-" + data.IconName[..data.IconName.LastIndexOf('-')]);

    protected static GameScreen Build(string name, GearShowPopup popup)
    {
        // The button draws nothing and stretches over the whole screen as its last child, so a tap
        // anywhere leads to Next.
        var close = new Button { Name = "Close", Anchor = Anchor.Stretch, Look = static (_, _) => { }, Sound = null, OnClick = popup.Next };
        return new ShowScreen(name) { CloseButton = close, Components = [popup], Children = [popup._dim, popup._stage, close] };
    }

    /// <param name="onEnd">Called once, when the gear is back at its place, or when the page goes without having shown that.</param>
    protected void Show(Gear gear, Action onEnd)
    {
        (Gear, _onEnd) = (gear, onEnd);
        var data = gear.GearData;
        // Must be known before FillCard, since SkillPart reads it to choose between the skill and
        // the text for none. An id that the database doesn't hold gives null.
        Skill = Database.AllSkills.GetValueOrDefault(TypeConverter.ToInt(data.Display_Skill5SkillID, 0));
        _picture.Key = data.IconName;
        // What is long stands on the ribbon instead of behind it.
        if (_picture.Sprite?.Size is { } natural && natural.Height > 1.5f * natural.Width) _picture.Rect = Painter.Around(Heart.X, Heart.Y - 40, PictureSize, PictureSize - 80);
        _card.Add(new Ribbon(data.LocalizedName, GearArt.ToneOf(data), Style.Title with { Size = 60 }) { Rect = new(10, -58, 880, 124) });
        _card.Add(new UiObject("Pill", Style.Pill) { Rect = new(340, -112, 220, 56), Children = [new Label(Pill(data), Style.Number with { Size = 34, Color = Palette.GoldLight }) { Y = 2, Wraps = false }] });
        // The ribbon hangs over the upper edge.
        var content = new UiObject("Content") { Rect = new(0, 18, 900, 646) };
        _card.Add(content);
        FillCard(content, gear);
        // The picture stands in for the real gear, which is hidden and can't be touched meanwhile.
        // End undoes both, so a way out that went past it would leave the gear invisible and
        // stuck.
        gear.Look.Group.Opacity = 0;
        gear.SetInteractable(false);
        // The picture pops up from .3 of its size, and the card follows .15 seconds later. Both
        // run in real time, so they also play while the game stands still.
        _picture.Scale = new(.3f);
        Tween.Scale(_picture, 1, .45f).Ease(Ease.OutBack).Unscaled();
        _card.Alpha = 0;
        Tween.Fade(_card, 1, .2f).Delay(.15f).Unscaled();
    }

    /// <summary>
    /// Covers a page that is closed without its flight. After a normal end the callback is already
    /// cleared, and this does nothing.
    /// </summary>
    protected override void OnDestroy() => End();

    /// <summary>One tap ends the show, another one the flight.</summary>
    public void Next()
    {
        // Completing the flight lets the waiting FlyToPosition go on to End and to closing the
        // page, so nothing more is done here.
        if (_isLeaving) _flight?.Complete();
        else Run(FlyToPosition);
        _isLeaving = true;
    }

    async Task FlyToPosition()
    {
        // Without a living gear or a camera there is no place to fly to. The page then closes at
        // once, and OnStartPopping isn't called, but End still reports to the caller.
        if (Gear.Exists() && !Gear.IsDestroyed && Camera.Main is { } camera)
        {
            OnStartPopping();
            // An early tap can come while the picture is still growing. That tween has to stop, or
            // it would pull at the same scale as the flight.
            Tween.Kill(_picture);
            _ = Tween.Fade(_dim, 0, .3f).Unscaled();
            // All on the stage fades but the picture, which has to stay visible on its way.
            foreach (var part in _stage.Children)
                if (part != _picture) _ = Tween.Fade((UiObject)part, 0, .12f).Unscaled();
            var lying = Gear.Renderer;
            // The way from the picture's middle to the gear, both measured on the stage, is added
            // to the picture's position. With the middle at (540, 590) and the gear at (300, 1200)
            // it moves by (-240, 610).
            var home = _picture.Position + _stage.ToLocal(camera.WorldToCanvas(lying.Object.WorldPosition)) - _stage.ToLocal(_picture.Middle);
            // How high the sprite stands in its frame when its proportions are kept. One of 400 by
            // 800 in a frame of 590 by 510 is scaled by .6375 and is 510 high. Without a sprite
            // the full size counts.
            var shown = _picture.Sprite?.Size is { } natural ? natural.Height * Math.Min(_picture.Width / natural.Width, _picture.Height / natural.Height) : PictureSize;
            // The last argument is a scale, not a length: the gear's height on the canvas through
            // the height shown now. A gear 118 high and a picture 590 high give .2.
            _flight = Fly(_picture, home, lying.DrawnSize.Y * lying.Object.WorldScale.Y * Camera.CanvasUnits / shown);
            await _flight.Unscaled();
        }
        // The gear is back and the caller told before the page closes, so End finds nothing left
        // to do when OnDestroy calls it.
        End();
        if (UINagivator.Instance is { } navigator) navigator.Close(this);
    }

    protected virtual void OnStartPopping() { }

    void End()
    {
        if (_onEnd is not { } call) return;
        // Cleared before anything else runs. Should OnArrived or the callback close the page, the
        // End that follows from it can't call a second time.
        _onEnd = null;
        // A gear destroyed meanwhile can't be brought back, yet the callback below still runs, so
        // the caller isn't left waiting.
        if (Gear.Exists() && !Gear.IsDestroyed)
        {
            Gear.Look.Group.Opacity = 1;
            Gear.SetInteractable(true);
            OnArrived(Gear);
        }
        call();
    }

    // ---- parts of the card ----

    protected static UiObject Description(GearData data, UiRect place) => new Label(data.LocalizedDescription, Style.Body with { Size = 36 }) { Rect = place };

    /// <summary>What neighbours do for it, or that it needs none.</summary>
    protected static UiObject SynergyPart(GearData data, UiRect place)
    {
        var part = new UiObject("Synergy", Style.Well) { Rect = place };
        if (data.SynercyDescription.Length == 0)
        {
            part.Add(new Label("GEARSHOW/NoSynergy", Style.Body with { Size = 36 }) { Anchor = Anchor.Stretch, Margin = new(30, 10) });
            return part;
        }
        var sketch = new SynergySketch(36);
        sketch.Show(data);
        // The sketch shrinks to the height less 20 and is never enlarged. In a place 156 high, one
        // of 272 is halved to 136.
        sketch.Scale = new(Math.Min(1, (place.Height - 20) / sketch.Size.Y));
        sketch.Rect = Painter.Around(110, place.Height / 2, sketch.Size.X, sketch.Size.Y);
        part.Add(sketch);
        part.Add(new Label(data.LocalizedSynercyDescription, Style.Body with { Size = 36, Align = SKTextAlign.Left }) { Rect = new(224, 10, 550, place.Height - 20) });
        return part;
    }

    /// <summary>The skill of the highest level, behind its lock or free.</summary>
    protected UiObject SkillPart(GearData data, UiRect place, IntroSkillSlotState state, out IntroSkillSlot slot)
    {
        var frame = IntroSkillSlot.Build();
        frame.Rect = Painter.Around(105, place.Height / 2 - 5, 146, 146);
        // Full size from a height of 186 up, where 186 - 40 is just the slot's 146. Lower places
        // shrink it.
        frame.Scale = new(Math.Min(1, (place.Height - 40) / 146));
        slot = frame.Require<IntroSkillSlot>();
        // A missing skill overrules the state asked for: the slot is disabled, and the texts below
        // say that there is none.
        slot.SkillSlotState = Skill is null ? IntroSkillSlotState.Disable : state;
        slot.UpdateInfo(data.Display_Skill5Icon, Rarity.Mystic);
        var (heading, name, text) = Skill is null
            ? ("", "GEARSHOW/NoSkill", "GEARSHOW/NoSkillText")
            : (state == IntroSkillSlotState.Locked ? "GEARSHOW/SkillAt5" : "GEARSHOW/NewSkill", Named(Skill.LocalizedDisplaySkillName, data), Skill.LocalizedDisplaySkillDescription);
        // Centres the texts, which reach from the heading to 82 + 76 = 158 below it, in the height
        // less 10. A place 186 high gives a top of 9.
        var top = (place.Height - 10 - 158) / 2;
        // Only a skill that exists and is unlocked gets the halo and the gear's own colours;
        // otherwise the frame is slate.
        var isFree = Skill is not null && state == IntroSkillSlotState.Unlocked;
        return new("Skill", (c, box) =>
        {
            if (isFree) c.Halo(box, Palette.Gold.Fade(.6f), 34, 14);
            c.Block(box, isFree ? GearArt.ToneOf(data) : Tone.Slate, 34);
            using var pale = Paints.Vertical(0, box.Bottom, SKColors.White, Palette.Hex("FFF0C2"));
            c.DrawRoundRect(new(9, 9, box.Right - 9, box.Bottom - 19), 26, 26, pale);
        })
        {
            Rect = place, Overhang = 40,
            Children =
            [
                frame,
                new Label(heading, Style.Small with { Size = 30, Align = SKTextAlign.Left }) { Rect = new(224, top, 560, 36) },
                new Label(name, Style.Heading with { Size = 46, Align = SKTextAlign.Left }) { Rect = new(224, top + 30, 560, 54), Wraps = false },
                new Label(text, Style.Body with { Size = 32, Align = SKTextAlign.Left }) { Rect = new(224, top + 82, 560, 76), SmallestSize = 26 },
            ],
        };
    }

    /// <summary>
    /// A skill without a name of its own goes by the name of the gear.
    /// </summary>
    static string Named(string name, GearData data) => name.Length > 0 ? name : data.LocalizedName;

    static void DrawLight(SKCanvas c, SKRect box)
    {
        SKColor gold = Palette.Hex("FFB83C"), ember = Palette.Hex("FF7A5A"), light = Palette.Hex("FFE680");
        // Both glows end in a colour faded to zero at their radius, so neither shows an edge.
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
            // Steps of 2.4 radians, about 137.5 degrees, spread the stars around the middle
            // without lining them up in spokes.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            // Between 340 and 670 from the middle, before both axes are drawn in a little.
            var reach = 340 + random.NextSingle() * 330;
            // Both random numbers are taken before a star can be skipped below, so leaving one out
            // doesn't shift those after it.
            float x = Heart.X + sin * reach * .92f, y = Heart.Y - cos * reach * .8f, size = 10 + random.NextSingle() * 24;
            // None in front of the gear's feet.
            if (cos < -.45f && MathF.Abs(x - Heart.X) < 340) continue;
            // A star of four points: the tips lie at the full size, the corners between them at a
            // fifth of it.
            using var spark = Painter.Polygon((x, y - size), (x + size * .2f, y - size * .2f), (x + size, y), (x + size * .2f, y + size * .2f), (x, y + size), (x - size * .2f, y + size * .2f), (x - size, y), (x - size * .2f, y - size * .2f));
            using var paint = Paints.Fill((i % 3) switch { 0 => SKColors.White, 1 => Palette.GoldLight, _ => Palette.Gold });
            c.DrawPath(spark, paint);
        }
    }

    sealed class ShowScreen(string name) : GameScreen(name)
    {
        /// <summary>
        /// What lies below stays visible behind the dimming, which fades during the flight, so the
        /// picture is seen to land at the gear's place.
        /// </summary>
        public override bool ShowsBelow => true;
    }
}
