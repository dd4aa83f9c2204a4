/*
 * Shows the running season as a page with a banner, a list of levels, a list of quests and two
 * tabs. Build makes the views and the component, OnCreate then connects them and opens the levels.
 * From there a tab, a claim, a change of the player's points or the end of the season leads back
 * to refreshing the views and the badges. While the page is enabled, a loop counts the time left
 * and closes the season when it runs out. Without a season, Build returns a plain page with a
 * message and no component.
 */
namespace Game.BattlePass;

/// <summary>The season: its levels, its quests, and how long it lasts.</summary>
public sealed class BattlePassPopup : Component
{
    public const string ScreenName = "Page_BattlePassPopup";
    const float bannerHeightOffset = 90, levelDataHeightOffset = -160, bannerMoveDuration = .22f, levelDataMoveDuration = .28f;

    readonly BattlePassPayload _payload;
    readonly Group passLevelView, passQuestView;
    readonly UiObject currencyView = BattlePassCurrencyView.Build();
    readonly Pill coinView = PlayerCurrencyView.Build(ResourceId.Gems);
    readonly BattlePassBottomMenuView bottomMenuView = new();
    readonly Label textSeasonRemainTime = new("", Style.Number with { Size = 34, Color = Palette.GoldLight }) { Anchor = Anchor.Stretch, Margin = new(0, 0, 0, 4), Wraps = false };
    readonly Group _banner;

    /// <summary>
    /// A static outlives the engine, so the reference is dropped when the engine changes.
    /// </summary>
    static BattlePassPopup() => Engine.Changed += static () => Instance = null;

    BattlePassPopup(BattlePassPayload payload, BattlePassBundleData season, Button back)
    {
        _payload = payload;
        (passLevelView, passQuestView) = (BattlePassLevelView.Build(season), BattlePassQuestView.Build(payload));
        // Hidden from the start, so that the quest list isn't filled before its tab is chosen.
        passQuestView.Active = false;
        coinView.Rect = new(836, 36, 214, 64);
        currencyView.Rect = new(190, 384, 700, 92);
        back.OnClick = Back;
        _banner = new("Banner")
        {
            SeasonScene.Build(season, Screen.Width, 430),
            new UiObject("Edge", static (c, box) => { using var ink = Paints.Fill(Palette.Plum); c.DrawRect(box, ink); }) { Anchor = Anchor.StretchTop, Y = -428, Height = 6 },
            back,
            coinView,
            new UiObject("Time", Style.Pill) { Rect = new(390, 40, 300, 56), Children = [textSeasonRemainTime] },
            new Ribbon(season.Pass_Name) { Rect = new(276, 122, 528, 112) },
            new Label(season.Description, Style.Caption with { Face = Face.Text, Size = 34, Outline = 8 }) { Rect = new(240, 250, 600, 104) },
            currencyView,
        };
    }

    /// <summary>The open one.</summary>
    public static BattlePassPopup? Instance { get; private set; }

    public static SceneObject Build()
    {
        var back = new Button(Tone.Sky) { Name = "Back", Sound = "UI_Popup_Close", Rect = new(28, 26, 84, 84), Radius = 28, Children = [new UiObject("Arrow", static (c, box) => c.Arrow(box.MidX - 3, box.MidY, 180)) { Size = new(60), Y = 4 }] };
        var page = new GameScreen(ScreenName) { CloseButton = back, Children = [new Panel("Ground", Wallpaper.Blanket) { Anchor = Anchor.Stretch }] };
        // This page gets no BattlePassPopup, so Instance isn't set by it and the back button has
        // to pop the page instead of closing the component.
        if (!BattlePassService.TryGetPayload(out var payload))
        {
            page.Add(new Label(BattlePassLockMessage.Text, Style.Caption with { Size = 44 }) { Width = 800 });
            page.Add(back);
            back.OnClick = static () => UINagivator.Instance?.PopPage();
            return page;
        }
        var popup = new BattlePassPopup(payload, BattlePassService.SeasonOf(payload), back);
        foreach (var part in (UiObject[])[popup.passLevelView, popup.passQuestView, popup._banner, popup.bottomMenuView]) page.Add(part);
        page.Add(popup);
        return page;
    }

    public void Back() => UINagivator.Instance?.Close(this);

    public void SelectLevelObject()
    {
        // While the level view blocks input the tab stays as it is. The check comes before
        // anything is changed, so a refused tap leaves no half-switched page.
        if (Levels.IsBlockInput) return;
        Select(quests: false);
        Levels.Refresh();
        // Earlier moves under this id are finished first; otherwise they would go on pulling at
        // the positions set below.
        Tween.Complete(this);
        // Both parts start displaced, the banner by 90 and the levels by -160, and glide to 0. The
        // levels take .06 seconds longer, so they settle last.
        _banner.Y = bannerHeightOffset;
        passLevelView.Y = levelDataHeightOffset;
        Tween.MoveY(_banner, 0, bannerMoveDuration).Ease(Ease.OutCubic).Id(this);
        Tween.MoveY(passLevelView, 0, levelDataMoveDuration).Ease(Ease.OutCubic).Id(this);
    }

    public void SelectQuestObject()
    {
        if (Levels.IsBlockInput) return;
        // Brings a slide that is still running to its end, so that the banner stands at 0 above
        // the quests.
        Tween.Complete(this);
        Select(quests: true);
    }

    BattlePassLevelView Levels => passLevelView.Require<BattlePassLevelView>();

    protected override void OnCreate()
    {
        // The views are connected before the last call, since selecting the levels already
        // refreshes them and the badges.
        Instance = this;
        Levels.CoinView = coinView.Require<PlayerCurrencyView>();
        Levels.Init(currencyView.Require<BattlePassCurrencyView>(), bottomMenuView.UpdateNotify);
        passQuestView.Require<BattlePassQuestView>().OnQuestClaimed += bottomMenuView.UpdateNotify;
        // The cast gives the two method groups a common type, without which the choice between
        // them wouldn't compile.
        bottomMenuView.Chosen = quests => (quests ? (Action)SelectQuestObject : SelectLevelObject)();
        SelectLevelObject();
    }

    protected override void OnEnable()
    {
        // Paired with OnDisable: PlayerInfo outlives the page, and a handler left behind would
        // keep a closed page alive and updating.
        Globals.PlayerInfo.OnResourceChangedEvent += ResourceChanged;
        RunWhileActive(CheckEndSeasonTime);
    }

    protected override void OnDisable() => Globals.PlayerInfo.OnResourceChangedEvent -= ResourceChanged;

    protected override void OnDestroy()
    {
        // Another popup may have taken the place already, and its reference must stay.
        if (Instance == this) Instance = null;
        // The season may have run out meanwhile.
        EventEntry.Instance?.ForceRefreshEvent(EventIds.BattlePass);
    }

    void Select(bool quests)
    {
        (passLevelView.Active, passQuestView.Active) = (!quests, quests);
        bottomMenuView.Show(quests);
        bottomMenuView.UpdateNotify();
    }

    void ResourceChanged(OwnedResourceEntity source, int value)
    {
        // Only points of the pass change what can be reached here; a change of gems, for one, ends
        // at this line.
        if (source.ResourceId != ResourceId.BattlePassPoint) return;
        Levels.UpdateButtonStatus();
        bottomMenuView.UpdateNotify();
    }

    /// <summary>Always by the clock, so that a pause of the game doesn't hold the season.</summary>
    async Task CheckEndSeasonTime()
    {
        // Below 1 the loop ends, so 1 is the lowest value that is shown. If the season is over
        // when the page is enabled, the loop is skipped and the closing steps follow at once.
        while (_payload.RemainingSeconds is >= 1 and var left)
        {
            textSeasonRemainTime.Text = Texts.Get("BATTLEPASS/Ends", TimeUtils.FormatSmartTimeText(left));
            await Frame.RealSeconds(1);
        }
        textSeasonRemainTime.Text = "BATTLEPASS/Complete";
        // What is left goes by mail now, and nothing more is sold.
        EventEntry.Instance?.ValidateEndBattlePass();
        // Comes after the end has been validated, so that levels, quests and badges are drawn from
        // the state this leaves behind.
        Levels.Refresh();
        // A hidden quest list can be skipped: it reloads itself when it is enabled.
        if (passQuestView.Active) passQuestView.Require<BattlePassQuestView>().Reload();
        bottomMenuView.UpdateNotify();
    }
}
