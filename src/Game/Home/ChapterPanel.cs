namespace Game;

/// <summary>Shows one chapter at a time, beginning with the one that the player has reached, and starts its runs.</summary>
public sealed class ChapterPanel : Group
{
    /// <summary>Of the play button, from the window's foot.</summary>
    public const float PlayFoot = 298;
    const float ArrowX = 368;

    readonly ChapterCard _card = new(foot: 248) { Anchor = Anchor.Top };
    readonly MilestoneTrack _track = new();
    readonly Button _left, _right;
    readonly PlayButton _play = new() { Anchor = Anchor.Bottom, Y = PlayFoot };
    // Below the ribbon, at the edges of the look into the chapter.
    readonly UiObject _weather = EnvironmentEffectview.Build(88), _newGear = FeatureItemPanel.Build(128);
    readonly Button _back = new("HOME/Back", Tone.Sky, Style.Caption with { Size = 38 }) { Name = "BackToLatest", Anchor = Anchor.Bottom, Y = 316, Size = new(420, 96), Radius = 38 };
    readonly UiObject _hand = new("Hand", static (c, _) => c.Glove()) { Anchor = Anchor.BottomRight, Pivot = Anchor.Top, Position = new(-110, 70), Size = Vector2.Zero, Rotation = 30, Overhang = 260, Active = false };
    static ChapterPanel? _shown;
    static bool _shouldShowHandClick;
    int _index;
    bool _isPlaying;

    public ChapterPanel() : base("ChapterPanel")
    {
        _left = Arrow("Left", -ArrowX, 180, TurnLeft);
        _right = Arrow("Right", ArrowX, 0, TurnRight);
        _play.OnClick = Play;
        _play.Add(_hand);
        _back.OnClick = Refresh;
        (_weather.Anchor, _weather.Position) = (Anchor.TopLeft, new(34, -84));
        (_newGear.Anchor, _newGear.Position) = (Anchor.TopRight, new(-34, -84));
        foreach (var part in (UiObject[])[_track, _newGear, _back, _left, _right, _weather]) _card.Add(part);
        Add(_card);
        Add(_play);
    }

    static ChapterPanel() => Engine.Changed += static () => (_shown, _shouldShowHandClick) = (null, false);

    static ChapterPanel? Shown => _shown is { ActiveInHierarchy: true } ? _shown : null;

    /// <summary>The chapter that the player has reached, counted from 0.</summary>
    public static int CurrentIndex => Math.Clamp(Globals.PlayerInfo.GetMainCampaignProgress() - 1, 0, Database.AllCampaigns.Count - 1);

    /// <summary>Of the card, from the window's upper edge.</summary>
    public float Top { set => _card.Y = -value; }

    public float CardHeight { set => _card.Height = value; }

    public Campaign GetCampaign() => Database.AllCampaigns[_index];

    public void TurnLeft() => Turn(-1);
    public void TurnRight() => Turn(1);

    /// <summary>Back to the chapter that the player has reached.</summary>
    public void Refresh()
    {
        _isPlaying = false;
        SetIndex(CurrentIndex);
        UpdateInfo(GetCampaign(), 0);
    }

    public void SetIndex(int value) => _index = Math.Clamp(value, 0, Database.AllCampaigns.Count - 1);

    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        if (!ActiveInHierarchy) return;
        _shown = this;
        Refresh();
    }

    /// <summary>A hand points at the play button until a run begins. While the chapters are out of sight it waits for them.</summary>
    public static void TriggerShowHandAnim(bool value)
    {
        _shouldShowHandClick = value;
        Shown?.ShowHandTutorial();
    }

    /// <summary>A reward was taken.</summary>
    public static void RefreshChapterReward() => Shown?._track.UpdateInfo(Shown.GetCampaign(), Shown._index > CurrentIndex);

    /// <summary>Not at a chapter that can't be played yet.</summary>
    void ShowHandTutorial()
    {
        _hand.Active = _shouldShowHandClick && _index <= CurrentIndex;
        Tween.Kill(_hand);
        _hand.Y = 70;
        if (_hand.Active) Tween.MoveY(_hand, 40, .45f).Ease(Ease.InOutSine).Loops(-1, backAndForth: true).Unscaled();
    }

    /// <summary>Begins a run of the chapter that is shown. Once it is paid, further taps do nothing until the home comes back.</summary>
    public void Play()
    {
        if (_isPlaying || _index > CurrentIndex) return;
        var chapter = GetCampaign();
        if (!chapter.PlayResourceCost.IsEnough())
        {
            UINagivator.Instance?.Push(UINameType.Page_EnergyPurchasePopup);
            return;
        }
        if (Globals.PlayerInfo.GetEquippedGears().Count == 0)
        {
            ToastNotification.Show(GameMessageType.Toast, "HOME/NoGears", 2);
            return;
        }
        // A change of scenes that is under way refuses another: nothing may be paid for that.
        if (!AdditiveSceneLoader.LoadScene("Gameplay", LoadingSceneSettings.Default)) return;
        _isPlaying = true;
        chapter.PlayResourceCost.Cost("campaign");
        CombatSaveManager.ClearSave();
        Globals.SetCampaign(chapter, 0, isContinuing: false);
        TriggerShowHandAnim(false);
        Globals.ProgressResource = Globals.PlayerInfo.GetMainCampaignProgressEntity();
    }

    void Turn(int way)
    {
        SetIndex(_index + way);
        UpdateInfo(GetCampaign(), way);
    }

    void UpdateInfo(Campaign chapter, int way)
    {
        var locked = _index > CurrentIndex;
        _card.ShowName(chapter);
        _weather.Require<EnvironmentEffectview>().UpdateInfo(chapter);
        _newGear.Require<FeatureItemPanel>().UpdateInfo(chapter);
        (_back.Active, _back.Label!.Values) = (locked, [CurrentIndex + 1]);
        _track.UpdateInfo(chapter, locked);
        _play.UpdateInfo(chapter, locked);
        ShowHandTutorial();
        (_left.Active, _right.Active) = (_index > 0, _index < Database.AllCampaigns.Count - 1);
        Frame.Run(() => Show(chapter, locked, way));
    }

    async Task Show(Campaign chapter, bool locked, int way)
    {
        await Landscape.Load(ChapterScene.LandscapeOf(chapter));
        // The player may have turned on meanwhile, or left.
        if (!this.Exists() || chapter != GetCampaign()) return;
        _card.ShowScene(chapter, locked ? ChapterMood.Locked : ChapterMood.Awake, way);
        foreach (var next in Database.AllCampaigns)
            if (Math.Abs(next.Index - chapter.Index) == 1) _ = Landscape.Load(ChapterScene.LandscapeOf(next));
    }

    static Button Arrow(string name, float x, float turn, Action onClick) => new(Tone.Gold)
    {
        Name = name, X = x, Size = new(84, 92), Radius = 30, OnClick = onClick, Sound = "UI_Tab",
        Children = [new UiObject("Arrow", (c, box) => c.Arrow(box.MidX, box.MidY, turn)) { Size = new(60), Y = 5 }],
    };
}
