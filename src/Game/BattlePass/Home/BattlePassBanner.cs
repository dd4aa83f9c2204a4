/*
 * Builds the popup that announces a season, and decides when it is due. IsDue reads a flag in the
 * season's payload; Announce hands the popup over to the home's queue together with a callback
 * that clears the flag and saves it. While the popup is enabled, it rewrites the time left once a
 * second. Its button goes on to the season's page.
 */
namespace Game.BattlePass;

/// <summary>Tells at home that a season has begun. Closed, it flies to the season's button.</summary>
public sealed class BattlePassBanner : Component
{
    public const string ScreenName = "Page_BattlePassBanner";

    readonly Label textEndSeasonTime = new("", Style.Number with { Size = 34, Color = Palette.GoldLight }) { Anchor = Anchor.Stretch, Margin = new(0, 0, 0, 4), Wraps = false };

    public static SceneObject Build()
    {
        var banner = new BattlePassBanner();
        // With no season to be had, the first row of the table fills the card. That row must
        // exist, as an empty table would throw here.
        var season = BattlePassService.TryGetPayload(out var payload) ? BattlePassService.SeasonOf(payload) : Database.AllBattlePassBundleData[0];
        var close = new CloseButton(banner.Hide) { Anchor = Anchor.TopRight, Pivot = Anchor.Center, Position = new(-16, -10) };
        var card = new Panel("Card", Style.Sheet)
        {
            Size = new(880, 900),
            Children =
            [
                new Group("Picture") { Anchor = Anchor.StretchTop, Margin = new(18, 0), Y = -18, Height = 430, Clips = true, ClipRadius = 34, Children = [SeasonScene.Build(season, 844, 430)] },
                new Ribbon(season.Pass_Name) { Rect = new(120, -56, 640, 116) },
                close,
                new UiObject("Time", Style.Pill) { Rect = new(290, 420, 300, 56), Children = [banner.textEndSeasonTime] },
                new Label(season.Description, Style.Body with { Size = 42, Leading = 1.2f }) { Rect = new(70, 500, 740, 160) },
                new Button("BATTLEPASS/Open", Tone.Green) { Name = "Open", Rect = new(196, 690, 488, 160), Radius = 46, OnClick = OpenPopup },
            ],
        };
        // The target is looked up only when it is asked for, so it is the home button of that
        // moment, or null if there is none.
        return new Popup(ScreenName, card) { CloseButton = close, ReturnsTo = static () => BattlePassHomeMenu.Instance?.Icon, Components = [banner] };
    }

    /// <summary>
    /// A result of true also promises a season that isn't null, which Announce relies on.
    /// </summary>
    internal static bool IsDue([NotNullWhen(true)] out BattlePassPayload? season) => BattlePassService.TryGetPayload(out season) && season is { shouldOpenBanner: true, IsSessionEnded: false };

    /// <summary>Once for each season. It waits for its turn among the home's news.</summary>
    public static Task Announce(PostHomeOpenScreens home)
    {
        // The flag falls when the callback runs and not when the popup is queued, so until then
        // the banner still counts as due.
        if (IsDue(out var season))
            home.UnlockPopup.ShowEventUnlockPopup(EventIds.BattlePass, BattlePassService.SeasonOf(season).Banner, () =>
            {
                season.shouldOpenBanner = false;
                BattlePassService.SavePayload(season, forceSave: false);
            });
        // Nothing is awaited: the task is complete as soon as the popup has been handed over.
        return Task.CompletedTask;
    }

    /// <summary>The season takes the banner's place.</summary>
    public static void OpenPopup() => UINagivator.Instance?.Push(BattlePassPopup.ScreenName);

    public void Hide() => UINagivator.Instance?.Close(this);

    protected override void OnEnable() => RunWhileActive(async () =>
    {
        // The payload is fetched anew each round, so the loop ends both when the time runs out and
        // when the season is gone. The last text then stays.
        while (BattlePassService.TryGetPayload(out var payload) && payload.RemainingSeconds is >= 1 and var left)
        {
            textEndSeasonTime.Text = Texts.Get("BATTLEPASS/Ends", TimeUtils.FormatSmartTimeText(left));
            await Frame.RealSeconds(1);
        }
    });
}
