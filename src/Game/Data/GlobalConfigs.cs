namespace Game;

/// <summary>Rules of the whole game that stand in no table. Arrays and packs are shared: nobody changes them.</summary>
public static class GlobalConfigs
{
    // Energy: the n-th purchase or advert of a day takes the n-th entry, the last one from then on.
    public static readonly int MaxEnergyAdsReceivePerDay = 3;
    public static readonly ResourceRequireData[] EnergyPurchaseCost = Gems(100, 200, 300, 400, 500, 500, 500, 500, 500, 500);
    public static readonly RewardPack[] EnergyPurchaseRewards = [new(0, [ResourceId.Energy, 20])];
    public static readonly RewardPack[] EnergyWatchAdsRewards = [new(0, [ResourceId.Energy, 5])];
    public static int MaxEnergyPurchasePerDay => EnergyPurchaseCost.Length;

    // Idle rewards.
    public static readonly ResourceRequireData QuickHuntEnergyCost = new(ResourceId.Energy, 10);
    public static readonly int QuickHuntTickNumber = 72;
    public static readonly int MaxQuickAFKRewardByWatchAdsPerDay = 3;
    public static readonly int MaxQuickAFKRewardBySpendEnergyPerDay = 5;
    public static readonly ResourceRewardDataRef[] QuickPatrolFirstTime =
    [
        new() { Id = 540402, Value = 1 },
        new() { Id = 530301, Value = 1 },
        new() { Id = 106, Value = 2 },
        new() { Id = ResourceId.Gold, Value = 1224 },
    ];
    public static int QuickMineChapterUnlock => 4;

    // The trait shop, per run.
    public static readonly int MaxRerollCombatBuffByWatchAdsPerRun = 3;
    public static readonly int MaxTakeAllCombatBuffByPurchasePerRun = 5;
    public static readonly ResourceRequireData[] TakeAllCombatBuffCost = Gems(200, 300, 400, 500, 1000);
    public const int MaxTakeAllCombatBuffByAdsPerRun = 3;
    public const int RerollCombatBuffUnlockAtChapter = 3;
    public const int TakeAllCombatBuffUnlockAtChapter = 3;

    // The first draws of one gacha chest are no matter of luck.
    public static readonly int GachaFixId = 302;
    public static readonly int[] GachaFix = [530202, 510303, 530402, 540302, 520202, 530402, 540102, 520403, 520102, 530304];
    public static readonly int[] BlueChestIds = [301];
    public static readonly int[] PurpleChestIds = [302];
    public static readonly int[] YelloChestIds = [303, 304, 305, 306];

    public static readonly ResourceRequireData ReviveCost = new(ResourceId.Gems, 100);

    /// <summary>Resources that fly to the equipment, not to a bar of their own.</summary>
    public static readonly int[] BluePrintIds = [106, 107, 109, 108];

    // An advert is offered when no more than this share of the price is missing.
    public static readonly float BuySlotAdsThresold = .5f;
    public static readonly float GearRerollAdsThresold = .5f;
    public static int BuySlotAdsWaveUnlocked => 7;
    public static int BuySlotAdsChapterUnlocked => 5;
    public static int GearRerollAdsWaveUnlocked => 7;
    public static int GearRerollAdsChapterUnlocked => 5;

    // Advert removal.
    public const int AdsRemoval1DurationInDays = 14;
    /// <summary>For ever, in effect.</summary>
    public const int AdsRemoval1DurationInDays_New = 9999;
    /// <summary>Not before there is anything to remove.</summary>
    public static int AdsRemovalUnlockAtChapter => Math.Max(Brelvo.gameConfig.OfferAdsRemovalAtLevel, Brelvo.gameConfig.InterAdsStartLevel);
    public static int AdsRemovalRepeatOfferAfterInterCount => Brelvo.gameConfig.AdsRemovalRepeatOfferAfterInterCount;
    public static int AdsRemovalDiscount1AppearAtChapter => 4;
    public static int AdsRemovalDiscountCycleInDays => 2;
    public static int AdsRemovalDiscount1AppearDelayInDays => 1;
    public static int AdsRemovalDiscount1DurationInHours => 1;
    public static int AdsRemovalDiscount2AppearDelayAfter1InDays => 1;
    public static int AdsRemovalDiscount2DurationInHours => 1;

    // Subscription cards: their packs and their discounts.
    public const int PackIdCardLifeTime = 3005;
    public const int PackIdCardLifeTimeDiscount = 3010;
    public const int PackIdCardMonthly = 3006;
    public const int PackIdMidasLifeTime = 3007;
    public const int PackIdMidasLifeTimeDiscount = 3011;
    public const int PackIdMidasMonthly = 3008;
    public const int PackIdCardNMidasBundle = 3009;
    public static bool PackCardLifeTimeDiscountActive => Brelvo.gameConfig.PackCardLifeTimeDiscountActive == 1;
    public static bool PackMidasLifeTimeDiscountActive => Brelvo.gameConfig.PackMidasLifeTimeDiscountActive == 1;
    public static int PackCardLifeTimeDiscountAfterDays => Brelvo.gameConfig.PackCardLifeTimeDiscountAfterDays;
    public static int PackMidasLifeTimeDiscountAfterDays => Brelvo.gameConfig.PackMidasLifeTimeDiscountAfterDays;
    public static int PackCardLifeTimeDiscountDurationInHours => 24;
    public static int PackMidasLifeTimeDiscountDurationInHours => 24;
    /// <summary>How many daily bonuses may wait to be claimed.</summary>
    public static int SubscriptionCapMaxStackDailyClaim => 2;

    /// <summary>For each merge level of a gear that was seen for the first time; new packs at every call.</summary>
    public static RewardPack[] GearCollectionItemReward => [.. Gems(10, 20, 30, 40, 50).Select(gems => new RewardPack(0, [gems.Id, gems.Value]))];
    public static float EquipmentSTierStatScale => 1.5f;

    public static int SevenDayChallangeDurationInDay => 10;
    public static int SevenDayLegacyTimelineCapDay => 8;
    public static int DailyGiftCycleDurationInHours => 12;

    public static bool IsDeveloperMode => false;
    public const string MAX = "MAX";

    public static string BattlePassLocalizeExtraTitle(bool maximumLevel) =>
        Texts.Get(maximumLevel ? "BATTLEPASS/Title_ExtraReward_Maxed" : "BATTLEPASS/Title_ExtraReward");

    static ResourceRequireData[] Gems(params int[] amounts) => [.. amounts.Select(amount => new ResourceRequireData(ResourceId.Gems, amount))];
}
