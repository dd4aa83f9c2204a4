namespace Game.Combat;

/// <summary>
/// The end of a run: books the result, grants what is due, shows it, and leads home. A victory is booked in the moment in which
/// the last wave is won, long before its page is seen, and all within one frame: no save holds half of it.
/// </summary>
public partial class VictoryPhase : Component
{
    const float RewardItemShowTime = .3f, BetweenItems = .1f, ClaimBtnShowtime = .3f, NormalClaimBtnExtraDelay = 1.2f, FirstWait = .3f;
    /// <summary>Who gets there has seen enough of the game to say whether it is fun.</summary>
    const int RatingAtChapter = 5;
    const float AdsRewardFlyDuration = .5f;
    /// <summary>What makes the hero stronger, and where.</summary>
    static readonly (int ResourceId, string FeatureUiPath)[] ConditionalDisplayConfigs =
        [.. GlobalConfigs.BluePrintIds.Select(static id => (id, nameof(UINameType.Sheet_Inventory)))];

    readonly RewardPack _adsReward = new(0);
    string? _navigationWhenBackHome;
    bool _isBooked, _isFirstChapter, _isLeaving;

    /// <summary>Granted when it is booked.</summary>
    protected RewardPack _rewardPack { get; set; } = new(0);
    /// <summary>What lies on gold.</summary>
    protected RewardPack _firstRewardToDisplay { get; set; } = new(0);
    protected RewardPack _rewardPackToDisplay { get; set; } = new(0);
    /// <summary>1 after a first clear: adverts count the chapter as it was before.</summary>
    protected int _levelInterOffset { get; set; }
    protected virtual bool IsFirstWin => _levelInterOffset > 0;
    /// <summary>Something waits to be worn that would have helped.</summary>
    protected virtual bool CanDressBetter => false;

    protected static PlayerInfo PlayerInfo => Globals.PlayerInfo;
    protected static Campaign Campaign => Globals.GetCurrentCampaign()!;

    /// <summary>Once, however often it is asked.</summary>
    public void Book()
    {
        if (_isBooked) return;
        _isBooked = true;
        _isFirstChapter = !Globals.IsEventDungeonCampaign && PlayerInfo.GetMainCampaignProgress() <= 1;
        BookResult();
        // Whoever leaves now has won, too.
        SaveManager.Instance.SaveWithCopies();
    }

    public void GoHome() => Run(async () =>
    {
        // Refused while another scene change is under way.
        while (!AdditiveSceneLoader.LoadScene("Home", LoadingSceneSettings.Default)) await Frame.Next();
    });

    protected override void OnStart()
    {
        Book();
        Open();
        BuildLoot();
        CheckNavigation();
        var canDouble = !_isFirstChapter && _adsReward.Rewards.Count > 0;
        _watchAdsClaimBtn.Active = canDouble;
        if (canDouble && !Globals.IsEventDungeonCampaign) TrackingServices.SendAdsRewardOffer(AdsService.PLACEMENT_RW_GAMEPLAY_RESULT_REWARD);
        Run(AcquireRewards);
    }

    protected override void OnDestroy() => Tween.Kill(this);

    // ---- what is booked ----

    protected virtual void BookResult()
    {
        PlayerInfo.ResetConsecutiveLosesCount();
        var campaign = Campaign;
        Globals.TrackLevelCompleted();
        PlayerInfo.CompleteLevel(campaign.LevelId);
        PlayerInfo.CompleteCampaign(campaign.Id);
        PlayerInfo.ReportCampaignResult(campaign.Id, Globals.LevelCount, isWon: true);
        CombatSaveManager.SaveCampaignProgress(campaign.Id, Globals.LevelCount);
        CombatSaveManager.EndRun();
        DetermineFirstReward(DetermineRewardId());
        CollectRewardsOfRun();
        _rewardPack.Rewards.Reward(Globals.RewardPlacement);
    }

    protected virtual void Open()
    {
        // The run's gold was in sight until now.
        CombatSaveManager.ClearSave();
        ResetUIElements();
        MusicPlayer.Instance.Fanfare("Sound_Combat_Win", "Music_Home");
    }

    /// <summary>The gears lie still in the Bag again.</summary>
    protected virtual void ResetUIElements()
    {
        foreach (var gear in Globals.GetBag(1)?.ContentDropArea.Gears ?? [])
        {
            gear.DeactiveSkill();
            (gear.Renderer.Opacity, gear.Renderer.Color) = (1, SKColors.White);
            gear.Object.GetInChildren<GearShadow>(includeInactive: true)?.Show();
        }
    }

    /// <summary>A first clear also opens the next chapter: call it once.</summary>
    protected virtual int DetermineRewardId()
    {
        var campaign = Campaign;
        if (campaign.Index < PlayerInfo.GetMainCampaignProgress()) return campaign.ReducedRewardId;
        PlayerInfo.ReceiveResource(Globals.ProgressResource ?? PlayerInfo.GetMainCampaignProgressEntity(), 1, "none");
        if (Globals.IsEventDungeonCampaign) return campaign.RewardId;
        _levelInterOffset = 1;
        PlayerInfo.InvokeIncreaseMainCampaginProgress();
        PostHomeOpenScreens.SetShouldOfferChapterPack(ChapterPackOfferLogic.New);
        var progress = PlayerInfo.GetMainCampaignProgress();
        if (progress == RatingAtChapter) PostHomeOpenScreens.SetShowRatingPopup();
        if (progress == GlobalConfigs.AdsRemovalUnlockAtChapter || progress == GlobalConfigs.AdsRemovalDiscount1AppearAtChapter) PostHomeOpenScreens.SetShouldOfferAdsRemoval();
        return campaign.RewardId;
    }

    protected virtual void DetermineFirstReward(int rewardId)
    {
        _rewardPack = rewardId > 0 ? Database.AllRewardPacks[rewardId] : new(0);
        _firstRewardToDisplay = _rewardPack.Clone(1);
    }

    /// <summary>The waves have given it already. An advert gives it once more.</summary>
    protected void CollectRewardsOfRun()
    {
        foreach (var reward in Globals.TotalWaveRewardeds)
        {
            if (reward.Id == ResourceId.CombatGold || reward.Value <= 0) continue;
            _adsReward.Rewards.Add(reward);
            _rewardPackToDisplay.Rewards.Add(reward);
        }
        _adsReward.Rewards.StackSameId();
    }

    /// <summary>A way to where something that was found is of use.</summary>
    protected virtual void CheckNavigation()
    {
        _navigationWhenBackHome = !PlayerInfo.IsEquipmentUnlocked() ? null
            : CanDressBetter ? nameof(UINameType.Sheet_Inventory)
            : Array.Find(ConditionalDisplayConfigs, config => PlayerInfo.GetOwnedResourceValue(config.ResourceId) > 0 && ShownRewards.Any(reward => reward.Id == config.ResourceId)).FeatureUiPath;
        _gotoBtn.Active = _navigationWhenBackHome is not null;
    }

    // ---- what is shown ----

    protected IEnumerable<ResourceRewardData> ShownRewards => _firstRewardToDisplay.Rewards.Concat(_rewardPackToDisplay.Rewards);

    protected virtual async Task AcquireRewards()
    {
        await Frame.RealSeconds(FirstWait);
        DisplayRewards();
        DisplayClaimButtons();
    }

    protected virtual void DisplayRewards()
    {
        for (var i = 0; i < _loot.Cells.Count; i++)
            PopIn((UiObject)_loot.Cells[i].Object, i * BetweenItems, RewardItemShowTime).OnDone(static () => DefaultSoundConfig.PlaySound("UI_Victory_Reward"));
    }

    protected virtual void DisplayClaimButtons()
    {
        var delay = BetweenItems * _loot.Cells.Count + RewardItemShowTime;
        PopIn(_watchAdsClaimBtn, delay, ClaimBtnShowtime);
        // Without an offer to think about nobody needs to wait.
        if (_watchAdsClaimBtn.Active) delay += NormalClaimBtnExtraDelay;
        PopIn(_gotoBtn, delay, ClaimBtnShowtime);
        PopIn(NormalClaim, delay, ClaimBtnShowtime).OnDone(() => _tapToFinish.Active = false);
    }

    protected Tween PopIn(UiObject element, float delay, float duration) => Tween.Scale(element, 1, duration).Ease(Ease.OutBack).Delay(delay).Unscaled().Id(this);

    // ---- the buttons ----

    protected virtual void ClickWatchRewardAdsButton()
    {
        // One advert at a time, and no way home while it runs.
        Buttons.Interactable = false;
        AdvertOrTicket.Earn(Globals.IsEventDungeonCampaign ? AdsService.PLACEMENT_RW_DEFAULT : AdsService.PLACEMENT_RW_GAMEPLAY_RESULT_REWARD, GiveAdsReward, () => Buttons.Interactable = true);
    }

    void GiveAdsReward()
    {
        _watchAdsClaimBtn.Active = false;
        _adsReward.Rewards.Reward(Globals.RewardPlacement);
        Run(ShowAdsReward);
    }

    async Task ShowAdsReward()
    {
        RewardReceivedPopup? popup = null;
        var isClosed = false;
        RewardReceivedPopup.Show(_adsReward, () =>
        {
            isClosed = true;
            if (popup is null) return;
            foreach (var item in popup.GetRewardItemUis().OfType<UiObject>()) FlyToItsLike(item);
        }, deliverytoBar: false);
        await Frame.Until(() => isClosed || (popup = RewardReceivedPopup.OpeningPopup) is not null);
    }

    void FlyToItsLike(UiObject item)
    {
        if (item.Get<ResourceView>() is not { Data: { } data } view || _loot.FindRewardItemUi(data.Id) is not { } cell) return;
        var (goal, amount) = ((UiObject)cell.Object, view.Value);
        var flying = new Image(data.IconName, 120) { IsLifted = true, Anchor = Anchor.BottomLeft, Pivot = new(.5f), BlocksHits = false };
        Object.Add(flying);
        flying.Position = item.Middle;
        Tween.Jump(flying, goal.Middle, 160, 1, AdsRewardFlyDuration).Unscaled().OnDone(() =>
        {
            flying.Destroy();
            Tween.Complete((goal, nameof(FlyToItsLike)));
            Tween.PunchScale(goal, .25f, .2f).Unscaled().Id((goal, nameof(FlyToItsLike)));
            cell.SetValue(cell.Value + amount);
            DefaultSoundConfig.PlaySound("UI_Reward_Arrive");
        });
    }

    protected virtual void ClickNoThanksGoHome()
    {
        if (_isLeaving) return;
        _isLeaving = true;
        Globals.CheckShowInterAdsWhenLeaveGameplay(AdsService.PLACEMENT_INTER_GAMEPLAY_RESULT, GoHome, _levelInterOffset);
    }

    protected virtual void ClickGoTo()
    {
        if (_isLeaving) return;
        if (_navigationWhenBackHome is { } path) UINagivator.AddPath(path, "Home");
        PostHomeOpenScreens.SetForceDontShowSuggestionAgainThisTime(true);
        ClickNoThanksGoHome();
    }
}
