/*
 * Builds the pause screen as one tree and runs its way out. Build makes a single popup component
 * and hands its Close and ReturnHome to the buttons, so the tree and the component share their
 * life. Going home runs in a fixed order: the popup is locked, the leave is reported, the advert
 * check runs, the Home scene is asked for, and only when that is accepted is the dungeon run left
 * and local saving continued. Chapter, wave and traits are read once while the tree is built,
 * whereas the sound, music and vibration toggles read their state through bindings.
 */
namespace Game.Combat;

/// <summary>The run stands still: what was taken and packed so far, the sounds, and the way home.</summary>
public sealed class GameplayPausePopup : PausePopup
{
    const float ToggleSize = 148, TraitSize = 138;
    const int TraitsInSight = 6;

    /// <summary>
    /// Stays true once the leave has been reported, so a second tap on the way home, after a
    /// refused scene load, does not count the same run twice.
    /// </summary>
    bool _isReported;

    // The first chapter is short and dungeons have their own rules: there nothing is kept.
    static bool IsKept => !Globals.IsEventDungeonCampaign && Globals.Campaign is { Index: > 1 };

    internal static SceneObject Build()
    {
        var popup = new GameplayPausePopup();
        // Made ahead of the tree because it is used twice in it: as the screen's CloseButton and
        // as a visible child below the bag.
        var close = new Button("PAUSE/Continue", Tone.Green) { Rect = new(414, 1698, 626, 176), Radius = 42, OnClick = popup.Close };
        return new PauseScreen
        {
            CloseButton = close,
            Components = [popup],
            Children =
            [
                new Panel("Veil", Veil) { Anchor = Anchor.Stretch },
                new RunDesign
                {
                    Above = [.. Chapter(), new Ribbon("PAUSE/Title", Tone.Coral, Style.Title with { Size = 76 }) { Rect = new(270, 62, 540, 116) }, .. Traits()],
                    Below =
                    [
                        new PackedBag(),
                        new HandleLabel(Texts.Get("BATTLE/Title_wave", Globals.Wave + 1, Globals.LevelCount), 598, 320),
                        Settings(),
                        new Button(Tone.Gold)
                        {
                            Name = "PAUSE/Home", Rect = new(40, 1698, 340, 176), Radius = 42, OnClick = popup.ReturnHome,
                            Children = [BigButton.Words("PAUSE/Home", IsKept ? "PAUSE/Home_Waits" : "PAUSE/Home_Ends", 60)],
                        },
                        close,
                    ],
                },
            ],
        };
    }

    /// <summary>A run that is kept can be continued later.</summary>
    public void ReturnHome()
    {
        // The way home takes a moment, and an advert may come first.
        ((UiObject)Object).Interactable = false;
        // Runs before the advert and the scene load, so the reports and the chunk reset happen
        // while the run is still the current one.
        SendLeaveGameEvent();
        Globals.CheckShowInterAdsWhenLeaveGameplay(AdsService.PLACEMENT_INTER_GAMEPLAY_PAUSE, () =>
        {
            // Refused, the run goes on, and the player may try again.
            if (!AdditiveSceneLoader.LoadScene("Home", LoadingSceneSettings.Default))
            {
                ((UiObject)Object).Interactable = true;
                return;
            }
            // Reached only when the Home scene was accepted. Moved above that check, it would end
            // the dungeon run even for a player who has to stay in it.
            EventDungeonRun.Leave();
            // The change of scenes has saved before it.
            SaveManager.Instance.ContinueSaveLocal();
        }, levelOffset: 0);
    }

    void SendLeaveGameEvent()
    {
        // The flag is set before the tracking calls and never cleared here, so one popup reports
        // at most once.
        if (_isReported) return;
        _isReported = true;
        Globals.TrackChunkFail();
        Globals.TrackLevelLeft();
        Globals.ResetChunk();
    }

    void Close() => UINagivator.Instance?.Close(this);

    static void Veil(SKCanvas c, SKRect box)
    {
        // The paint is scoped to this one statement, so it is disposed before the glow is drawn
        // over the gradient.
        using (var dark = Paints.Vertical(0, box.Height, Palette.Hex("2B1750").Fade(.9f), Palette.Hex("4B1F7A").Fade(.95f), Palette.Night.Fade(.97f))) c.DrawRect(box, dark);
        c.Glow(box.MidX, RunDesign.Lower(950, box.Height), 820, Palette.Hex("B05CC8").Fade(.6f), overDark: true);
    }

    /// <summary>A dungeon has none.</summary>
    static IEnumerable<UiObject> Chapter()
    {
        if (Globals.IsEventDungeonCampaign || Globals.Campaign is not { } chapter) yield break;
        var number = new Label("HOME/Chapter", Style.Number with { Size = 32, Color = Palette.GoldLight }) { Values = [chapter.Index], Anchor = Anchor.Stretch, Margin = new(0, 0, 0, 10) };
        yield return new UiObject("Number", Style.Pill) { Rect = new(440, 10, 200, 60), Children = [number] };
    }

    /// <summary>Each with its level, the rarest first.</summary>
    static IEnumerable<UiObject> Traits()
    {
        // Each received buff is one step of a trait, so buffs with the same GroupId become one
        // tile. The sort is stable: traits of equal rarity stay in the order in which their first
        // buff was received. Without a passive manager the list is empty.
        var traits = (Globals.GetPassiveManager(1)?.ReceivedBuffs ?? []).GroupBy(static buff => buff.GroupId).OrderByDescending(static group => group.First().Rarity).ToList();
        // Leaving here also drops the heading, so a run without traits shows no empty section.
        if (traits.Count == 0) yield break;
        yield return new Label("PAUSE/Traits", Style.Number with { Size = 36, Color = Palette.Lilac }) { Anchor = Anchor.Top, Y = -194 };
        var row = new Row(Style.Gap) { Align = Anchor.Center, Padding = new(8, 0, 8, 0) };
        foreach (var group in traits)
        {
            // The number of buffs in the group is the level: three with the same GroupId give
            // level 3. Icon and rarity come from the first buff, while the name and description
            // shown on a tap come from the last one received.
            var (trait, tile) = (group.Last(), new ItemTile(group.First().IconName, (int)group.First().Rarity, Texts.Get("PAUSE/Level", group.Count())) { Size = new(TraitSize) });
            tile.OnClick = () => TooltipPopup.Show(trait.Name, trait.Description, tile, new(0, -80), TooltipType.Middle);
            row.Add(tile);
        }
        // Up to six tiles are centred as a plain row. From the seventh on the same row goes into a
        // sideways scroll area 1000 wide, and keeps its default anchor there.
        if (traits.Count <= TraitsInSight)
        {
            (row.Anchor, row.Y) = (Anchor.Top, -246);
            yield return row;
        }
        else yield return new ScrollArea("Traits", sideways: true) { Rect = new(40, 240, 1000, TraitSize + 20), Children = [row] };
    }

    static Row Settings() => new(44)
    {
        Anchor = Anchor.Top, Y = -1406,
        Children =
        [
            Named("PAUSE/Music", Switcher("musical-note", new(() => Globals.MusicOn, SettingPopup.OnOffMusic))),
            Named("PAUSE/Effects", Switcher("speaker-high-volume", new(() => Globals.SoundOn, SettingPopup.OnOffSound))),
            Named("PAUSE/Vibration", Switcher("mobile-phone", new(() => Globals.HapticOn, SettingPopup.OnOffHaptic))),
            Named("PAUSE/Settings", new Button(Tone.Sky) { Radius = 40, OnClick = static () => UINagivator.Instance?.Push(UINameType.Page_GameplaySettingPopup), Children = [new Image("gear", 88) { Y = 8 }] }),
        ],
    };

    /// <summary>
    /// Wraps a control in a tile of fixed size. The control is stretched over the tile and the
    /// label becomes the control's child, not its sibling, which is what lets a tap on the name
    /// reach the control.
    /// </summary>
    static UiObject Named(string name, UiObject what)
    {
        what.Anchor = Anchor.Stretch;
        // The name answers taps, too.
        what.Add(new Label(name, Style.Caption) { Anchor = Anchor.Bottom, Pivot = new(.5f), Y = -10, Wraps = false, TakesHits = true });
        return new(name) { Size = new(ToggleSize), Children = [what] };
    }

    /// <summary>
    /// Both plates are built up front and the toggle is given one for each state. The off plate
    /// differs in tone, in a paler icon and in the stroke across it.
    /// </summary>
    static Toggle Switcher(string icon, SettingToggle binding) => new()
    {
        Components = [binding],
        WhenOn = Plate(Tone.Sky, new Image(icon, 84) { Y = 8 }),
        WhenOff = Plate(Tone.Slate, new Image(icon, 84) { Y = 8, Tint = SKColors.White.Fade(.45f) }, new UiObject("Off", Stroke) { Size = new(84), Y = 8 }),
    };

    static UiObject Plate(Tone tone, params UiObject[] content) => new("Plate", (c, box) => c.Button(box, tone, 40)) { Anchor = Anchor.Stretch, Children = content };

    // Off is told by more than a paler colour.
    static void Stroke(SKCanvas canvas, SKRect box)
    {
        // The plum line is drawn first and is 10 wider than the coral one, which leaves a dark rim
        // of 5 on either side. In the other order it would cover the coral.
        using (var ink = Paints.Stroke(Palette.Plum, 22)) canvas.DrawLine(box.Left, box.Bottom, box.Right, box.Top, ink);
        using var red = Paints.Stroke(Palette.Coral, 12);
        canvas.DrawLine(box.Left, box.Bottom, box.Right, box.Top, red);
    }

    /// <summary>The run stays in sight below it.</summary>
    sealed class PauseScreen() : GameScreen(nameof(UINameType.Page_GameplayPausePopup))
    {
        public override bool ShowsBelow => true;
    }
}
