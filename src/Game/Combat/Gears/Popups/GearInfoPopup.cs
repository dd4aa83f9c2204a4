/*
 * Fills one panel with the name, tags, description, numbers, helping traits and neighbour rules of
 * a gear. The public UpdateInfo makes the popup the current one, places the traits, lays out the
 * rest by them and lets UpdateStats write the numbers. OnUpdate compares the gear's merge partner
 * with the remembered one on each frame, and a change runs the same path again with the merged
 * data. The static popup and subject tell the rest of the game whether one is open, so a popup
 * must give up that place when it goes.
 */
using Game.Testing;

namespace Game.Combat;

/// <summary>All about the gear in the hand, and over its twin about what the two would become. It covers the field, never the bag.</summary>
public partial class GearInfoPopup : Component
{
    public const string ScreenName = "Page_GearInfoPopup";
    /// <summary>Over what stands round the field, but below the bag's numbers, which change with those of the gear, and below all that else can open.</summary>
    public const int Order = 2;
    /// <summary>The navigator's layer on which it stands.</summary>
    public const int Layer = 0;

    const int SilentChapters = 1;
    // The head: a name, the picture of its element, and at the right edge the tags.
    const float HeadWidth = 766, ElementSize = 44, HeadGap = 14;
    // A gear that neither fights nor knows its neighbours has only its description to show.
    static readonly UiRect Brief = new(226, 80, 768, 72), Full = new(226, 104, 768, 230);
    // Below the description stand the gear's own numbers, and what neighbours do beside them or alone; traits that help it get a row below the numbers.
    const float Top = 166, Bottom = 340, NumbersWidth = 396, FullWidth = 768, BuffSize = 40, BuffGap = 10, Gap = 8, SketchWidth = 94;
    static readonly TextStyle Text = Style.Body with { Size = 30, Align = SKTextAlign.Left };

    static Subject<bool> _activeChanged = new();
    static GearInfoPopup? _currentPopup;

    readonly UiObject _panel, _picture, _rise, _synergy, _chips, _isNew;
    readonly Label _name = new("", Style.Heading with { Size = 46, Align = SKTextAlign.Left }) { Anchor = Anchor.TopLeft, Position = new(226, -20), Height = 56, Wraps = false, SmallestSize = 34 };
    readonly Image _element = new(null, ElementSize) { Anchor = Anchor.TopLeft };
    readonly Label _description = new("", Text) { Rect = Brief, Vertical = VerticalAlign.Top };
    readonly Label _synergyText = new("", Text) { Anchor = Anchor.Stretch };
    readonly SynergySketch _sketch = new(30);
    readonly GearInfoProperty _damage = Main("crossed-swords"), _heal = Main("red-heart"), _shield = Main("shield");
    readonly GearInfoProperty _cooldown = new("stopwatch", default, 33) { LessIsBetter = true, HasDecimal = true, Unit = " s" }, _critRate = new("collision", default, 32) { PercentValue = true };
    readonly Row _buffs = new(BuffGap) { Align = Anchor.Left };

    /// <summary>
    /// What the panel describes: the gear's own data, or over a twin the data of the merged gear.
    /// It is null until the first UpdateInfo, and the drawing methods draw nothing until then.
    /// </summary>
    GearData? _shown;
    /// <summary>
    /// The partner seen last. FollowPartner compares against it to notice that the gear has come
    /// over a twin or left it.
    /// </summary>
    Gear? _partner;

    /// <summary>
    /// When the engine changes, the subject is replaced as well as the popup. Whoever subscribed to
    /// the old subject hears nothing from the new one and has to read ActiveChanged again.
    /// </summary>
    static GearInfoPopup() => Engine.Changed += static () => (_activeChanged, _currentPopup) = (new(), null);

    GearInfoPopup()
    {
        _picture = new("Picture", DrawPicture) { Rect = new(24, 24, 176, 312) };
        _rise = new("Rise", DrawRise) { Rect = new(52, 302, 120, 54) };
        _isNew = new("New", static (c, box) => c.NewBadge(box)) { Rect = new(8, 8, 104, 46) };
        _chips = new Row(10) { Anchor = Anchor.TopRight, Position = new(-28, -28) };
        _synergy = new("Synergy", static (c, box) => c.Well(box, Palette.CreamWell, 24)) { Children = [_sketch, _synergyText] };
        _panel = new("Panel", DrawPanel)
        {
            Rect = new(30, 132, 1020, 398), TakesHits = false,
            Children = [_picture, _rise, _isNew, _name, _element, _chips, _description, _damage, _heal, _shield, _buffs, _cooldown, _critRate, _synergy],
        };
        if (TesterMode.IsOn) _panel.Add(new Button("Stats", Tone.Plum, Style.Small with { Color = SKColors.White }) { Rect = new(880, 392, 130, 60), OnClick = OpenStatDebug });
    }

    public static GearInfoPopup? CurrentPopup => _currentPopup.OrNull();
    /// <summary>
    /// A popup that OnCreate made invisible in the first chapter is still the current one, but it
    /// doesn't count as covering the field.
    /// </summary>
    public static bool CoversField => CurrentPopup is { Object: UiObject { Alpha: > 0 } };
    public static Subject<bool> ActiveChanged => _activeChanged;

    /// <summary>The one that it explains.</summary>
    public Gear? Gear { get; private set; }

    internal static SceneObject Build()
    {
        var popup = new GearInfoPopup();
        return new InfoScreen { popup, new UiObject("Place") { Anchor = Anchor.Bottom, Size = new(Screen.Width, RunLayout.DesignHeight), TakesHits = false, Children = [popup._panel] } };
    }

    public void UpdateInfo(Gear? gear, GearData? gearData)
    {
        if (!gear.Exists())
        {
            PopImmediately();
            return;
        }
        // Listeners are told only when another popup becomes the current one; refreshing the same
        // popup stays silent.
        if (_currentPopup != this)
        {
            _currentPopup = this;
            _activeChanged.OnNext(true);
        }
        // For another gear the partner is taken along at once. FollowPartner, which UpdateStats
        // calls below, then finds no difference and doesn't start all this a second time.
        if (Gear != gear) (Gear, _partner) = (gear, gear.MergeableGear);
        gearData ??= gear.GearData;
        // The traits come before the layout, because the private UpdateInfo counts them to decide
        // how much height is left for the numbers.
        ShowBuffs(gear, gearData);
        UpdateInfo(gearData);
        UpdateStats();
        _isNew.Active = Globals.NewGearThisWave.Contains(gear.Id);
        gear.Object.Get<NewGearAppearCheck>()?.HideNewMark();
    }

    /// <summary>
    /// Writes the numbers into rows that UpdateInfo has already placed. It can be called alone when
    /// only stats have changed, but not before the first UpdateInfo, since it needs _shown.
    /// </summary>
    public void UpdateStats()
    {
        if (!Gear.Exists() || Gear.IsDestroyed)
        {
            PopImmediately();
            return;
        }
        // A changed partner has made FollowPartner run the whole UpdateInfo, and this method
        // within it, so the numbers are already written.
        if (FollowPartner()) return;
        // A twin lies already where the two will be one, so its neighbours help it and not the gear in the hand.
        var figures = GearFigures.Of(_partner ?? Gear, _shown!);
        // The three rows share one place. Main holds a single kind, so at most one of them shows,
        // and with Kind.None none does.
        foreach (var (row, kind) in new[] { (_damage, GearFigures.Kind.Damage), (_heal, GearFigures.Kind.Heal), (_shield, GearFigures.Kind.Shield) })
        {
            row.Active = figures.Main == kind;
            if (row.Active) row.SetProperty(figures.Value);
        }
        _critRate.Active = figures.Main == GearFigures.Kind.Damage;
        _critRate.SetProperty(figures.CritRate);
        _cooldown.Active = figures.HasSkill;
        // Beside the crit rate the cooldown is 196 wide and ends at 422, 12 before the crit rate
        // begins at 434. Alone it takes all 396. Its height and Y are copied from the crit rate,
        // which therefore must be laid out first even when it is hidden.
        _cooldown.Rect = new(226, _critRate.Rect.Y, _critRate.Active ? 196 : NumbersWidth, _critRate.Height);
        _cooldown.SetProperty(figures.Cooldown);
    }

    /// <summary>All numbers of the gear, for testers.</summary>
    public void OpenStatDebug()
    {
        if (Gear.Exists()) UINagivator.Instance?.Push<StatHolderViewDebug>(UINameType.Page_StatHolderDebug, layer: 1, view => view.UpdateInfo(Gear.StatHolder));
    }

    public void Pop() => PopImmediately();

    /// <summary>
    /// The current popup is cleared before listeners hear of it, so they already find none when
    /// they ask. It also comes before Close: OnDestroy then sees that this popup is no longer the
    /// current one and doesn't report or forget a second time.
    /// </summary>
    public void PopImmediately()
    {
        if (_currentPopup == this)
        {
            _currentPopup = null;
            _activeChanged.OnNext(false);
        }
        Forget();
        UINagivator.Instance?.Close(this);
    }

    // Before anything of it is drawn.
    protected override void OnCreate()
    {
        // The first chapter explains itself.
        if (Globals.PlayerInfo.GetMainCampaignProgress() <= SilentChapters) ((UiObject)Object).Alpha = 0;
    }

    /// <summary>
    /// A page that has no living gear by the time it starts has nothing to explain and closes
    /// again.
    /// </summary>
    protected override void OnStart()
    {
        if (!Gear.Exists()) PopImmediately();
    }

    protected override void OnUpdate()
    {
        // The gear can vanish while the popup is open, so this is checked on each frame before
        // anything reads it.
        if (!Gear.Exists() || Gear.IsDestroyed)
        {
            PopImmediately();
            return;
        }
        FollowPartner();
    }

    /// <summary>Over its twin it is about what the two would become.</summary>
    bool FollowPartner()
    {
        if (Gear!.MergeableGear == _partner) return false;
        // Must be set before UpdateInfo, which comes back here through UpdateStats. With the old
        // partner still in place the two would call each other without end.
        _partner = Gear.MergeableGear;
        if (_partner is not null) Tween.PunchScale(_panel, .03f, .18f);
        // Null stands for no partner, and UpdateInfo then falls back to the gear's own data.
        UpdateInfo(Gear, _partner is null ? null : Gear.GearData.MergeTo);
        return true;
    }

    /// <summary>
    /// Does its work only if the page went without PopImmediately, which would have cleared the
    /// current popup and done the same already.
    /// </summary>
    protected override void OnDestroy()
    {
        if (_currentPopup != this) return;
        _currentPopup = null;
        _activeChanged.OnNext(false);
        Forget();
    }

    /// <summary>
    /// Gives the gear back: its selection ends, and the mark that UpdateInfo hid gets the chance to
    /// return. A gear that is gone needs neither.
    /// </summary>
    void Forget()
    {
        if (!Gear.Exists() || Gear.IsDestroyed) return;
        Gear.SetSelectedActive(false);
        Gear.Object.Get<NewGearAppearCheck>()?.ShowNewMarkIfShowed();
    }

    void UpdateInfo(GearData data)
    {
        _shown = data;
        _name.Text = data.LocalizedName;
        var hasMore = data.HasActiveSkill || data.SynercyDescription.Length > 0;
        (_description.FontSize, _description.Rect) = hasMore ? (Text.Size, Brief) : (38, Full);
        _description.Tell(data.LocalizedDescription);
        ShowHead(data);
        // The step from level to level shows only when the data isn't the gear's own, which is the
        // case over a twin.
        _rise.Active = data != Gear!.GearData;
        // Without traits 174 is left. With them 48 goes to their row and its gap, which leaves
        // 126: the main number gets 69.3, the row below starts at 243.3 and is 48.7 high. It ends
        // at 292, 8 above the traits at 300.
        var height = Bottom - Top - (_buffs.Children.Count > 0 ? BuffSize + Gap : 0);
        foreach (var main in new[] { _damage, _heal, _shield }) main.Rect = new(226, Top, NumbersWidth, height * .55f);
        _critRate.Rect = new(434, Top + height * .55f + Gap, 188, height * .45f - Gap);
        _synergy.Active = data.SynercyDescription.Length > 0;
        if (_synergy.Active)
        {
            _synergyText.FontSize = data.HasActiveSkill ? Text.Size : 36;
            _synergyText.Text = data.LocalizedSynercyDescription;
            // Beside a skill's numbers the text stands in the right column at full height, since
            // the traits then keep to the left one. Without a skill it takes the whole width and
            // has to leave the traits their row.
            _synergy.Rect = data.HasActiveSkill ? new(636, Top, 358, Bottom - Top) : new(226, Top, FullWidth, height);
            _sketch.Show(data);
            _sketch.Anchor = Anchor.Left;
            // Only ever shrinks the sketch, to 94 in width and to the well's height less 20. One
            // that is 188 wide gets at most .5, while a small one keeps its size.
            _sketch.Scale = new(Math.Min(1, Math.Min(SketchWidth / _sketch.Size.X, (_synergy.Height - 20) / _sketch.Size.Y)));
            _sketch.X = 12;
            // The text begins 12 after the sketch: 12 for the sketch's X, its scaled width, and 12
            // more.
            _synergyText.Margin = new(24 + _sketch.Size.X * _sketch.Scale.X, 4, 12, 6);
        }
        // These three draw from _shown and not from properties of their own, so they are told to
        // draw again.
        _panel.Redraw();
        _picture.Redraw();
        _rise.Redraw();
    }

    void ShowHead(GearData data)
    {
        // An element without an icon gives a null key. The picture is then hidden, and Room gives
        // its place to the name.
        _element.Key = ElementIcon(data.Elemental);
        _element.Active = _element.Key is not null;
        foreach (var chip in _chips.Children.ToArray()) chip.Destroy();
        // Tags are looked up in lower case. An unknown one yields null, which OfType drops, and
        // those not meant to show are left out too.
        var chips = data.Tags.Select(static tag => Database.AllGearTags.GetValueOrDefault(tag.ToLowerInvariant())).OfType<GearTagData>().Where(static tag => tag.Show).Select(Chip).ToList();
        var name = _name.PreferredSize.X;
        // A long name takes the room of the tag that its element's picture shows already.
        if (_element.Active && chips.Count > 1 && name > Room() && chips.Find(chip => chip.Name == data.Elemental.ToString()) is { } element) chips.Remove(element);
        foreach (var chip in chips) _chips.Add(chip);
        // Room is measured again here, as a tag taken out above has made it wider.
        _name.Width = Math.Min(name + 2, Room());
        _element.Position = new(226 + _name.Width + HeadGap, -26);

        // What the tags and the element leave for the name. With tags 120 and 100 wide and an
        // element it is 766 - 240 - 14 - 58 = 454. It reads the list at each call, so it follows a
        // removed tag.
        float Room() => HeadWidth - chips.Sum(static chip => chip.Size.X + 10) - HeadGap - (_element.Active ? ElementSize + HeadGap : 0);
    }

    void ShowBuffs(Gear gear, GearData data)
    {
        _buffs.Rect = new(226, Bottom - BuffSize, data.HasActiveSkill && data.SynercyDescription.Length > 0 ? NumbersWidth : FullWidth, BuffSize);
        foreach (var icon in _buffs.Children.ToArray()) icon.Destroy();
        // One trait stands for its whole group, the first that is found. Without a passive manager
        // the list is empty and the row stays bare.
        var helping = (Globals.GetPassiveManager(1)?.ReceivedBuffs ?? []).Where(gear.IsHelpedBy).DistinctBy(static buff => buff.GroupId).ToList();
        // The last icon needs no gap after it, hence the added one. A width of 396 holds 406 / 50,
        // cut down to 8, and the full 768 holds 15.
        var most = (int)((_buffs.Width + BuffGap) / (BuffSize + BuffGap));
        // When there are too many, the last place goes to a count. With 10 traits and room for 8,
        // seven icons show and then "+3".
        foreach (var buff in helping.Take(helping.Count > most ? most - 1 : most)) _buffs.Add(Trait(buff));
        if (helping.Count > most) _buffs.Add(new Label($"+{helping.Count - most + 1}", Style.Number with { Size = 30, Color = Palette.GreenDeep }) { Wraps = false });
    }

    public static string? ElementIcon(Elemental element) => element switch
    {
        Elemental.Fire => "fire",
        Elemental.Plant => "herb",
        Elemental.Electric => "high-voltage",
        Elemental.Ice => "snowflake",
        _ => null,
    };

    void DrawPanel(SKCanvas c, SKRect box)
    {
        if (_shown is null) return;
        var tone = GearArt.ToneOf(_shown);
        c.Block(box, tone, 40, 12);
        using var cream = Paints.Vertical(0, box.Height, Palette.Hex("FFFBF0"), tone.Light.Mix(SKColors.White, .78f));
        c.DrawRoundRect(new(10, 10, box.Right - 10, box.Bottom - 22), 31, 31, cream);
    }

    void DrawPicture(SKCanvas c, SKRect box)
    {
        if (_shown is null) return;
        var tone = GearArt.ToneOf(_shown);
        using (var pale = Paints.Radial(new(box.MidX, box.MidY), box.Height * .6f, SKColors.White, tone.Light.Mix(SKColors.White, .4f), tone.Light)) c.DrawRoundRect(box, 24, 24, pale);
        c.Save();
        c.ClipRound(box, 24);
        c.Rays(box.MidX, box.MidY, 240, tone.Body.Fade(.26f), 14);
        c.Restore();
        c.Sprite(Sprites.Get(_shown.IconName, 268), Painter.Around(box.MidX, box.MidY - 14, box.Width - 24, box.Height - 64), drop: true);
        // Over a twin the level isn't drawn here, because DrawRise shows both the old and the new
        // one.
        if (_shown == Gear?.GearData) c.GearLevel(_shown, 32, box.Bottom - 32, 20);
    }

    /// <summary>From the level in the hand to that of the merged gear.</summary>
    void DrawRise(SKCanvas c, SKRect box)
    {
        if (_shown is null || Gear is null) return;
        c.Pill(box);
        c.GearLevel(Gear.GearData, 28, box.MidY - 2, 19);
        c.Arrow(box.MidX, box.MidY - 2, 0, 18);
        c.GearLevel(_shown, box.Right - 28, box.MidY - 2, 19);
    }

    static GearInfoProperty Main(string icon) => new(icon, default, 48);

    /// <summary>A trait, small.</summary>
    internal static UiObject Trait(BuffData buff) => new(buff.IconName, (c, box) =>
    {
        var tone = Tone.Rarity((int)buff.Rarity);
        c.Block(box, tone, 14, 4, 3, shadow: false);
        using var pale = Paints.Fill(tone.Light.Mix(SKColors.White, .6f));
        c.DrawRoundRect(new(4, 4, box.Right - 4, box.Bottom - 8), 10, 10, pale);
        c.Icon(buff.IconName, box.MidX, box.MidY - 2, 30);
    })
    { Size = new(BuffSize) };

    static UiObject Chip(GearTagData tag)
    {
        var label = new Label(tag.LocalizedName, Style.Number with { Size = 28 }) { Y = 1, Wraps = false };
        // The tag's name becomes the name of the object, and by it ShowHead finds the tag that
        // repeats the element.
        return new(tag.TagName, (c, box) =>
        {
            using var body = Paints.Fill(tag.Color);
            c.DrawRoundRect(box, box.Height / 2, box.Height / 2, body);
        })
        { Size = new(label.PreferredSize.X + 32, 42), Children = [label] };
    }

    /// <summary>It only tells something: whatever lies below can be used all the while.</summary>
    sealed class InfoScreen : GameScreen
    {
        /// <summary>
        /// Hits go through the screen to what lies below, except in tester mode, where the panel
        /// also holds a button.
        /// </summary>
        public InfoScreen() : base(ScreenName) => (BlocksHits, SortingOrder) = (TesterMode.IsOn, Order);

        public override bool ShowsBelow => true;
        /// <summary>
        /// Entering and leaving change nothing and last a hundredth of a second, so the popup is
        /// simply there or gone.
        /// </summary>
        public override Tween Enter() => Tween.Value(0, 1, .01f, static _ => { });
        public override Tween Leave() => Tween.Value(0, 1, .01f, static _ => { });
    }
}
