/*
 * Plays one life in a headless game and records each day. After a hurried look round in the
 * morning, which the first day lacks, the evening has a full one, the runs, the dungeons, a last
 * look and the note. A test player fights new chapters; a repeated one is simply declared won.
 * Income and expenses gather in one dictionary through an event until Note moves them into the
 * day's record, so Note has to come last. A screen or run that gets stuck ends the life with a
 * ScriptException.
 */
using Game;
using Game.AFKRewardSystem;
using Game.BattlePass;
using Game.Combat;
using Game.Constant;
using Game.Data;
using Game.EquipmentSystem;
using Game.EventDungeon;
using Game.QuestSystem;
using Game.SevenDayQuest;
using Game.Shop;
using Game.Testing;
using Mislaid.Shots;
using Toybox;

namespace Mislaid.Balance.Days;

/// <summary>
/// Has half an hour a day: a look at home in the morning; in the evening three runs, a dungeon or two, and whatever the day
/// has brought. New chapters are really fought. Those won before are won again without a fight.
/// </summary>
sealed class Resident
{
    const int RunsADay = 3, Morning = 8, Evening = 20;
    /// <summary>The share of the expected power below which nobody tries a chapter, and from which on a dungeon is won.</summary>
    const double Hopeless = .5, Enough = .8;

    readonly HeadlessGame _game;
    readonly HomeHands _home;
    readonly RunHands _runs;
    readonly HomeVisits _visits;
    readonly int _seed;
    readonly LifeRecord _life;
    /// <summary>
    /// IsGain is part of the key so that a source that both gives and takes shows two sums instead
    /// of their difference.
    /// </summary>
    readonly Dictionary<(int Currency, string Source, bool IsGain), int> _flows = [];
    DayRecord _day = new();
    /// <summary>
    /// Counts the runs at the chapter that waits, over several days if need be, and goes back to 0
    /// when it's won.
    /// </summary>
    int _tries;

    Resident(HeadlessGame game, int seed)
    {
        (_game, _seed, _life) = (game, seed, new(seed, [], [], [.. Database.AllCampaigns.Select(static chapter => ChapterStrength.Of(chapter.Index)).Select(static strength => new Strength(strength.Attack, strength.Health, strength.Gears))]));
        (_home, _runs, _visits) = (new(game), new(game), new(game));
        FeatureUI.AllOpen = false;
        Globals.DontSave = true;
        Player.OnResourceChangedWithPlacementEvent += (resource, change, source) => _flows[(resource.ResourceId, source, change > 0)] = _flows.GetValueOrDefault((resource.ResourceId, source, change > 0)) + change;
    }

    static PlayerInfo Player => Globals.PlayerInfo;
    /// <summary>The chapter that waits to be won.</summary>
    static int Next => Player.GetMainCampaignProgress();

    public static LifeRecord Live(Life life)
    {
        // The game is disposed at the end of the life; the record that is returned doesn't need it
        // any more.
        using var game = Worker.ComeHome(life.Seed);
        var resident = new Resident(game, life.Seed);
        var first = DateTime.SpecifyKind(NetworkTime.TimeNow.Date, DateTimeKind.Unspecified);
        for (var day = 0; day < life.Days; day++) resident.Live(first.AddDays(day), isFirst: day == 0);
        return resident._life;
    }

    void Live(DateTime day, bool isFirst)
    {
        // Added before the day is lived, so the count of days is today's number, from 1. Fights
        // use it for their seed, for victories and in errors.
        _life.Days.Add(_day = new());
        if (!isFirst)
        {
            _home.SleepUntil(day.AddHours(Morning));
            LookRound(isHurried: true);
        }
        _home.SleepUntil(day.AddHours(Evening));
        LookRound();
        for (var run = 0; run < RunsADay; run++)
        {
            // What a run has brought is put to use at once, so the next one can start stronger.
            Play();
            TakeAndUse();
        }
        VisitDungeons();
        LookRound();
        Note();
    }

    /// <summary>
    /// Worked out anew at each call, so it includes what was just upgraded. The average needs at
    /// least one gear.
    /// </summary>
    static Strength StrengthNow => new(Player.GetStat(StatName.Attack)!.Value, Player.GetStat(StatName.MaxHealth)!.Value, Spending.OwnGears.Average(ChapterStrength.FactorOf));

    /// <summary>Against what a chapter expects.</summary>
    static double PowerFor(int chapter)
    {
        // The weaker side decides: 1.2 times the attack with gears but only .6 of the health makes
        // .6. A chapter past the last is measured by the last.
        var (has, wants) = (StrengthNow, ChapterStrength.Of(Math.Min(chapter, Database.AllCampaigns.Count)));
        return Math.Min(has.Attack * has.Gears / (wants.Attack * wants.Gears), has.Health / wants.Health);
    }

    // ---- runs ----

    void Play()
    {
        // Who has lost against a new chapter tries again tomorrow.
        var isNew = Next <= Database.AllCampaigns.Count && _day.Lost == 0 && (Next <= 2 || PowerFor(Next) >= Hopeless);
        // A run without a new chapter repeats the one before it. If Next is already past the end,
        // that is the final chapter.
        var chapter = isNew ? Next : Next - 1;
        var price = Database.AllCampaigns[chapter - 1].PlayResourceCost;
        if (!price.IsEnough()) return;
        price.Cost("campaign");
        if (isNew) Fight(chapter);
        else Repeat(chapter);
        // A lost fight goes home by the same phase as a won one.
        Scenes.Find<VictoryPhase>()!.GoHome();
        if (!_game.WaitUntil(static () => Globals.IsHomeNow() && !LoadingScreen.Visible, 60)) throw new ScriptException("The way home is blocked");
        _visits.MeetNews();
    }

    void Fight(int chapter)
    {
        // Measured before the run, so that a victory isn't credited with what it brings.
        var strength = StrengthNow;
        // The seed changes from try to try, yet the same life gets the same ones again: seed 7 on
        // day 3 with one try behind it gives 7 + 300 + 1 = 308. The try is counted here, whether
        // it's won or lost.
        var run = new TestPlayer(_game, new(chapter, Habits.Middling.Name, _seed + 100 * _life.Days.Count + _tries++)).Play(() => _runs.Begin(chapter));
        // A fault is no defeat: it ends the life instead of entering the numbers.
        if (run.Fault is not null) throw new ScriptException($"Day {_life.Days.Count}, chapter {chapter}: {run.Fault}");
        if (!run.Won)
        {
            _day.Lost++;
            return;
        }
        _life.Victories.Add(new(chapter, _life.Days.Count, strength, _tries));
        _tries = 0;
    }

    void Repeat(int chapter)
    {
        _runs.Begin(chapter);
        Frame.Run(Globals.CheatInstantWin);
        if (!_game.WaitUntil(static () => RunHands.IsOver, 60)) throw new ScriptException($"Chapter {chapter} isn't won");
        ReportKeepers(chapter);
    }

    /// <summary>Nobody saw them go, but quests count them.</summary>
    static void ReportKeepers(int chapter)
    {
        // Units, groups and loops multiply: 3 * 4 * 2 makes 24 reports, one for each Keeper. A
        // wave without spawn data adds nothing.
        foreach (var spawn in Database.AllCampaigns[chapter - 1].LevelDatas.SelectMany(static wave => Database.GetSpawnData(wave.SpawnId) ?? []))
            for (var left = spawn.Data.Group_Unit * spawn.Data.Group_count * spawn.GetLoopCount(); left > 0; left--) QuestSystemManager.Instance.TrackMonsterKilled(spawn.Data.Monster_ID, spawn.GetMonsterData().Class.Id);
    }

    // ---- dungeons ----

    /// <summary>Goes on to the next level where that is no harder than a chapter that could be won; else an earlier one is swept.</summary>
    void VisitDungeons()
    {
        Player.CheckAndRefreshEventDungeonData();
        // The trials share their tickets. Whichever has the fewest levels behind it comes first.
        foreach (var dungeon in Database.GetEventDungeonUnlockViewStates().Where(static dungeon => dungeon.IsUnlocked()).OrderBy(static dungeon => dungeon.Progress?.unlockedLevel ?? 0).ToList())
        {
            dungeon.Open();
            while (dungeon.GetRemainTickets() > 0)
            {
                var next = dungeon.GetLevel(dungeon.GetCurrentLevel())!;
                // The half is rounded down, so levels 4 and 5 are both measured by chapter 5.
                var isNew = !next.IsLevelCleared() && next.IsChapterUnlocked() && PowerFor(3 + next.item.Dungeon_Level / 2) >= Enough;
                // With nothing new to try and nothing cleared to sweep, it leaves before a ticket
                // is spent.
                if ((isNew ? next : dungeon.GetLevels().LastOrDefault(static level => level.IsLevelCleared())) is not { } level) break;
                dungeon.ReduceTicket();
                Frame.Run(() => level.ClaimRewards(CancellationToken.None));
                if (isNew) Player.CompleteEventDungeonLevel(level.item.Dungeon_ID, level.item.Dungeon_Level);
                Player.ReportDungeonResult(level.item.Dungeon_ID, level.item.Dungeon_Level, isWon: true);
                _home.CloseAll();
                // One ticket for this trial, then the next in the order has its turn at what they
                // share.
                if (dungeon.IsElementalTrial()) break;
            }
        }
    }

    // ---- at home ----

    /// <summary>All that a day brings, and what can be made of it.</summary>
    /// <param name="isHurried">No time for adverts.</param>
    void LookRound(bool isHurried = false)
    {
        _visits.MeetNews();
        if (HomeHands.IsOpen("7 Days Login")) _home.Visit(nameof(UINameType.Page_RewardWeekPopup), "Take");
        if (HomeHands.IsOpen("Daily Gift")) _home.Visit(nameof(UINameType.Page_DailyGift), isHurried ? ["Open"] : ["Open", "Watch"]);
        if (HomeHands.IsOpen("Mine")) _home.Visit(nameof(UINameType.Page_PatrolPanel), "Take");
        if (!isHurried && HomeHands.IsOpen("Mine") && Next >= GlobalConfigs.QuickMineChapterUnlock) PatrolQuickly();
        if (HomeHands.IsOpen("Shop")) TakeFreePacks();
        TakeAndUse();
    }

    /// <summary>
    /// Collects before it spends, so that mail and chapter rewards can go into upgrades on the same
    /// visit.
    /// </summary>
    void TakeAndUse()
    {
        if (HomeHands.IsOpen("Mail")) _home.Visit(nameof(UINameType.Page_MailBox), "TakeAll");
        _home.Visit(ChapterRewardPopup.ScreenName, "Claim");
        // Some buttons are found only by who looks.
        if (HomeHands.IsOpen("Equipment")) _home.Visit(nameof(UINameType.Sheet_Inventory));
        if (HomeHands.IsOpen("Armory"))
            foreach (var gear in Spending.OwnGears.ToList()) GearUpgrading.ClaimAll(gear);
        _home.CloseAll();
        // What was drawn is there a moment later, and spending it may fulfil quests.
        for (var i = 0; i < 2; i++)
        {
            Spending.UseEverything();
            _home.CloseAll();
            TakeQuests();
        }
    }

    /// <summary>Two adverts and one for energy, as long as that leaves enough for the runs.</summary>
    void PatrolQuickly()
    {
        // These are the player's own limits; what the game still allows today is asked besides.
        const int adverts = 2, energy = 1;
        // Has to come first, as the counts asked for below must be today's.
        Player.CheckAndResetQuickAFKRewardCounts();
        while (Player.GetQuickAFKRewardByWatchAdsCount() < adverts && Player.GetRemainQuickAFKByWatchAdsToday() > 0 && Player.HasQuickAFKRewards())
        {
            AFKRewardManager.Instance.ClaimQuickAFKRewardByAds();
            _home.CloseAll();
        }
        var cost = GlobalConfigs.QuickHuntEnergyCost;
        // Keeps 5 for each of the three runs: if the patrol costs 10, at least 25 must be there.
        if (Player.GetQuickAFKRewardBySpendEnergyCount() >= energy || !Player.HasResource(cost.Id, cost.Value + 5 * RunsADay)) return;
        Player.ReceiveResource(cost.Id, -cost.Value, "patrol_quick");
        AFKRewardManager.Instance.ClaimQuickAFKRewardByEnergy();
        _home.CloseAll();
    }

    void TakeFreePacks()
    {
        foreach (var pack in Database.AllShopPacks.Values.Where(static pack => pack is { IsIap: false, IngameCurrencyCost.Count: 0, Category: ShopCategory.TimedPack }))
        {
            // Refreshes the count before the question whether the pack can still be had today.
            pack.CheckResetClaimCountNextDay();
            if (pack.IsUnlocked() && pack.CanPurchasedToday()) pack.Claim();
        }
        _home.CloseAll();
    }

    void TakeQuests()
    {
        foreach (var config in SevenDayQuestBridge.SevenDayQuestDataProvider.GetRunningEventConfigs())
        {
            if (SevenDayQuestManager.GetInstance(config.EventId) is not { IsClosed: false } week || !(week.AnyClaimable() || week.AnyQuestProgressClaimable())) continue;
            _home.CloseAll();
            SevenDayQuestQuestUI? page = null;
            // The page is only handed to the callback, so it's kept from there for the switch
            // between days.
            if (!_game.WaitUntil(() => UINagivator.Instance!.Push<SevenDayQuestQuestUI>(UINameType.Page_SevenDayQuest, 0, opened => (page = opened).Initialize(config.EventId)), 5)) throw new ScriptException("The week doesn't open");
            _game.Wait(.6);
            // A copy, since taking rewards changes which days still have some.
            foreach (var day in week.GetClaimableDaysOfQuest().Distinct().ToList())
            {
                page!.SwitchToDay(day);
                _game.Wait(.3);
                _home.Press("Take");
            }
            // The shelf fills a moment later.
            _game.Wait(2);
            _home.Press("Take");
            _home.CloseAll();
        }
        if (!HomeHands.IsOpen("Battle Pass") || !(BattlePassService.CanClaimAnyStage() || BattlePassService.CanClaimAnyQuest())) return;
        _home.CloseAll();
        if (!_game.WaitUntil(static () => UINagivator.Instance!.Push(BattlePassPopup.ScreenName), 5)) throw new ScriptException("The pass doesn't open");
        _game.Wait(.6);
        // Quests come before levels, so a level that they complete can be claimed on the same
        // visit.
        BattlePassPopup.Instance!.SelectQuestObject();
        _game.Wait(.6);
        _home.Press("Take");
        BattlePassPopup.Instance!.SelectLevelObject();
        _game.Wait(.6);
        _home.Press("ClaimAll");
        _home.CloseAll();
    }

    void Note()
    {
        // A day on which the game reported errors is no measure, so the first of them ends the
        // life.
        if (_game.Errors.Count > 0) throw new ScriptException(_game.Errors[0]);
        (_day.Chapter, _day.Strength) = (Next, StrengthNow);
        // Levels are noted one higher than they are stored: 0 becomes 1.
        _day.Uniform = Spending.Parts.Average(part => Player.GetEquipmentLevel((int)part) + 1);
        _day.Hero = Player.GetEquipmentLevel((int)EquipmentPart.Character) + 1;
        _day.Flows.AddRange(_flows.Where(static flow => flow.Value != 0).Select(static flow => new Flow(flow.Key.Currency, flow.Key.Source, flow.Value)));
        _day.Left = Player.GetAllOwnedResources().ToDictionary(static owned => owned.ResourceId, static owned => owned.Value);
        // Comes after the sums are copied; left in place, they would be counted again tomorrow.
        _flows.Clear();
    }
}
