using System.Text.RegularExpressions;
using Mislaid.Shots;

namespace Game.Tests.Dailies;

/// <summary>
/// A player takes everything that sixty days bring: late in the evening, and once more after midnight on a screen that stayed
/// open. There are journeys, changes to and from summer time, a clock that was wrong, and weeks without the game.
/// </summary>
public sealed partial class SixtyDaysTests : IDisposable
{
    const int FreePack = 1101, WeeklyPack = 1112, MonthlyPack = 1121;

    static readonly string[] Screens = ["Page_RewardWeekPopup", "Page_DailyGift", "Page_PatrolPanel", "Page_MailBox", "Page_SevenDayQuest", "Sheet_Shop"];
    static readonly string[] Taking = ["Take", "Open", "TakeAll"];

    readonly string? _zone = Environment.GetEnvironmentVariable("TZ");
    readonly List<(string Source, int Id, int Amount)> _received = [];
    readonly List<(DateTime Day, int Pack)> _bought = [];
    readonly List<(DateTime Cycle, int Gift)> _gifts = [];
    readonly HashSet<DateTime> _shopDays = [];
    readonly HeadlessGame _game;
    double _slept;
    DateTime? _today;

    public SixtyDaysTests()
    {
        LiveIn("America/New_York");
        _game = new(halfArt: true) { FrameTime = .1 };
        var clock = _game.Engine.Clock;
        clock.RealSource = () => clock.UnscaledNow + _slept;
        SetClock(new(2027, 3, 8, 12, 0, 0));
        new Script(_game).Play("wait 4; player reach 10; player give 103 9000; load Home; wait 3");
        // Much is new for somebody who has come so far at once.
        new RunHands(_game).ClosePopups();
        Globals.DontSave = true;
    }

    DateTime Today => _today ?? NetworkTime.Today;
    static PlayerInfo Player => Globals.PlayerInfo;

    public void Dispose()
    {
        LiveIn(_zone);
        _game.Dispose();
    }

    [Fact]
    public void Everything_comes_once_and_in_its_time()
    {
        Player.OnResourceChangedWithPlacementEvent += (resource, change, source) => _received.Add((source, resource.ResourceId, change));
        Player.OnDailyGiftClaimedEvent += (gift, _) => _gifts.Add((Player.GetDailyGiftCycleStartTime(), gift));
        foreach (var id in new[] { FreePack, WeeklyPack, MonthlyPack }) Database.AllShopPacks[id].OnClaimed.Subscribe(pack => _bought.Add((Today, pack.Id)));

        for (var day = new DateTime(2027, 3, 8); day < new DateTime(2027, 5, 7); day = day.AddDays(1))
        {
            if (day == new DateTime(2027, 3, 25)) LiveIn("Australia/Sydney");
            if (day == new DateTime(2027, 4, 17)) LiveIn("America/New_York");
            // A week away, and two.
            if (day.DayOfYear is >= 75 and < 82 or >= 98 and < 112) continue;
            if (day == new DateTime(2027, 4, 2)) PlayWithWrongClock(day.AddHours(12));
            PlayEvening(day);
        }

        Assert.Equal([(101, 1000), (103, 100), (113, 3), (114, 1), (651, 1)], Received("daily_login"));
        Assert.Equal(7, Player.GetDailyLoginDay());
        Assert.False(FeatureUI.Find("7 Days Login")!.Element.Active);

        Assert.Equal(_shopDays.Order(), Bought(FreePack));
        Assert.Equal(_shopDays.Select(static day => day.AddDays(-((int)day.DayOfWeek + 6) % 7)).Distinct().Order(), Bought(WeeklyPack).Select(static day => day.AddDays(-((int)day.DayOfWeek + 6) % 7)));
        Assert.Equal(_shopDays.Select(static day => day.Month).Distinct().Order(), Bought(MonthlyPack).Select(static day => day.Month));

        Assert.Equal(_gifts.Distinct(), _gifts);
        Assert.Equal(2 * _gifts.DistinctBy(static gift => gift.Cycle).Count(), _gifts.Count);

        var fullPockets = (int)AFKRewardManager.Instance.GetMaxAfkDuration().TotalMinutes / 5 * AFKRewardManager.Instance.CurrentPatrolData!.GoldPerTick;
        Assert.Equal(Enumerable.Repeat(fullPockets, 60 - 7 - 14 + 1), _received.Where(static gain => gain is { Source: "patrol_afk", Id: ResourceId.Gold }).Select(static gain => gain.Amount));

        // Who only comes to work gets the first gift of each week: in the first one, twice in Sofa Week, and in two Long Walks, the first of which was left to the mail.
        Assert.Equal([(103, 125)], Received("sevenday_quest_progress"));
        Assert.Equal([(103, 25)], Player.GetMail(13)!.Rewards.Select(static reward => (reward.Id, reward.Value)));
        Assert.True(Player.GetMail(13)!.Claimed && Player.GetMail(11) is null && Player.GetMail(12) is null);
        var letters = Player.GetAllMails().Where(static mail => mail.Claimed).SelectMany(static mail => mail.Rewards).Where(static reward => !Database.IsResourceItem(reward.Id));
        Assert.Equal(letters.GroupBy(static reward => reward.Id).Select(static same => (same.Key, same.Sum(static reward => reward.Value))).Order(), Received("mailbox"));
        Assert.Empty(_game.Errors);
    }

    (int Id, int Amount)[] Received(string source) => [.. _received.Where(gain => gain.Source == source).GroupBy(static gain => gain.Id).Select(static same => (same.Key, same.Sum(static gain => gain.Amount))).Order()];
    IEnumerable<DateTime> Bought(int pack) => _bought.Where(sale => sale.Pack == pack).Select(static sale => sale.Day).Order();

    /// <summary>Each evening another screen stays open over midnight.</summary>
    void PlayEvening(DateTime day)
    {
        SleepUntil(day.AddHours(23.98));
        if (day.DayOfYear % 7 == 0) new Script(_game).Play("load Home; wait 1");
        var last = Screens[day.DayOfYear % Screens.Length];
        foreach (var screen in Screens.Where(screen => screen != last).Append(last)) Visit(screen);
        SleepUntil(day.AddDays(1).AddMinutes(1));
        // Screens look at the clock once a second.
        _game.Wait(1.2);
        TakeAll(last);
        CloseAll();
    }

    /// <summary>It is two days ahead. What was had then was had today.</summary>
    void PlayWithWrongClock(DateTime now)
    {
        SleepUntil(now);
        _today = now.Date;
        SetClock(now.AddDays(2));
        foreach (var screen in Screens) Visit(screen);
        SetClock(now.AddMinutes(5));
        _today = null;
    }

    void Visit(string screen)
    {
        CloseAll();
        Assert.True(_game.WaitUntil(() => UINagivator.Instance!.Push(screen)), screen);
        _game.Wait(.4);
        TakeAll(screen);
    }

    void TakeAll(string screen)
    {
        // It also stands open behind the others, but nobody buys there then.
        if (screen == "Sheet_Shop") _shopDays.Add(Today);
        // More often than needed: nothing may come again.
        for (var i = 0; i < 4; i++)
        {
            foreach (var button in All(Scenes.Active.Root).OfType<Button>().Where(button => button.IsInteractable && (Taking.Contains(button.Name) || (screen == "Sheet_Shop" && IsWanted(button)))).ToArray())
            {
                if (!button.Exists()) continue;
                button.Click();
                _game.Step();
            }
            _game.Wait(.3);
            for (var popups = 0; popups < 9 && RewardReceivedPopup.VisibleCount > 0; popups++)
            {
                UINagivator.Instance!.PopAllModals();
                _game.Wait(.3);
            }
        }
        foreach (var text in All(Scenes.Active.Root).OfType<Label>()) Assert.DoesNotMatch(NegativeTime(), text.ShownText);
    }

    static bool IsWanted(Button button) => button.Name == "Buy" && button.Parent!.Name is "Pack1101" or "Pack1112" or "Pack1121";

    static IEnumerable<SceneObject> All(SceneObject root) => root.Active ? root.Children.ToArray().SelectMany(All).Prepend(root) : [];

    [GeneratedRegex(@"-\d+ ?[dhmsDHMS:]")]
    private static partial Regex NegativeTime();

    void CloseAll()
    {
        for (var i = 0; i < 100 && !UINagivator.Instance!.IsClear; i++)
        {
            UINagivator.Instance.PopAllModals();
            UINagivator.Instance.PopAllPages();
            _game.Step();
        }
    }

    /// <summary>The game sleeps, too; then the network tells it the time.</summary>
    void SleepUntil(DateTime wall)
    {
        _slept += Math.Max(0, (TimeZoneInfo.ConvertTimeToUtc(wall) - TimeZoneInfo.ConvertTimeToUtc(DateTime.SpecifyKind(NetworkTime.TimeNow, DateTimeKind.Unspecified))).TotalSeconds);
        SetClock(wall);
    }

    void SetClock(DateTime wall)
    {
        NetworkTime.AddOffset(wall - DateTime.SpecifyKind(NetworkTime.TimeNow, DateTimeKind.Unspecified));
        _game.Step(3);
    }

    static void LiveIn(string? zone)
    {
        Environment.SetEnvironmentVariable("TZ", zone);
        TimeZoneInfo.ClearCachedData();
    }
}
