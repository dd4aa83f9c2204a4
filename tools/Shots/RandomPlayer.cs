/*
 * Plays the game headless with random actions drawn from a seed, and throws a ScriptException as
 * soon as a rule is broken. Play starts a game, then pairs each Act, one random deed, with a Check
 * that compares what is owned with counts kept from the profile's own change events. Kill keeps
 * the files of the running game, drops it and calls Start, which loads them into a new
 * HeadlessGame and compares the profile with what was seen before. Start ends in Follow, which
 * fills the counts anew and subscribes to the new profile, so it has to come after loading and
 * preparation.
 */
using System.Globalization;
using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;
using Game;
using Game.Combat;
using Game.Data;
using Game.EventDungeon;
using Mislaid.Desktop.Services;
using Toybox;

namespace Mislaid.Shots;

/// <summary>
/// Taps whatever can be tapped, buys, claims, lets days pass, wins runs, and has the program killed in the middle. Nothing may
/// fail, no screen may keep the player, nothing may be owned that wasn't gained, and a kill takes back and gives nothing.
/// </summary>
public sealed partial class RandomPlayer(int seed) : IDisposable
{
    // So many actions may pass in front of the same screen before it has to let go.
    const int Patience = 70, RunPatience = 14;
    /// <summary>
    /// The limit for waits on the profile, the home and a won run. The first two end the play with
    /// a fault when it runs out; after a won run the player just goes on.
    /// </summary>
    const double Loading = 60;

    static readonly SaveLoadManagerMethodJson Json = new();
    /// <summary>
    /// Yes stands here three times in six, so half of the draws let an advert or a purchase
    /// succeed.
    /// </summary>
    static readonly ServiceAnswer[] Answers = [ServiceAnswer.Yes, ServiceAnswer.Yes, ServiceAnswer.Yes, ServiceAnswer.No, ServiceAnswer.Refuse, ServiceAnswer.Fail];

    /// <summary>
    /// Goes on through kills instead of starting over, so one seed gives one sequence of draws for
    /// the whole play.
    /// </summary>
    readonly Random _chance = new(seed);
    readonly string _folder = Directory.CreateTempSubdirectory("mislaid-random-").FullName;
    readonly Dictionary<string, int> _taps = [];
    /// <summary>
    /// The last 12 deeds, oldest first, for the text of a fault.
    /// </summary>
    readonly Queue<string> _last = new();
    /// <summary>How the profile looked at the end of each frame.</summary>
    readonly HashSet<string> _states = [];
    /// <summary>
    /// What should be owned by id: set by Follow, moved only by the profile's events, and compared
    /// with the real holdings in Check.
    /// </summary>
    readonly Dictionary<int, int> _resources = [], _items = [];
    /// <summary>
    /// Sums of changes, with gains and losses apart: +50 and -30 of one resource from one source
    /// make two entries. Kills don't clear it.
    /// </summary>
    readonly Dictionary<(string Source, int Resource, int Sign), int> _flow = [];
    HeadlessGame _game = null!;
    Purchases _purchases = null!;
    /// <summary>
    /// How far the clock has run ahead in all, from skipped hours and from the time earlier games
    /// ran. Each new game gets the whole of it.
    /// </summary>
    TimeSpan _offset;
    /// <summary>
    /// The folder the latest kill left behind, or null before the first one.
    /// </summary>
    string? _remains;
    /// <summary>The profile as it was when it was saved last.</summary>
    Dictionary<string, string>? _saved;
    object? _front;
    /// <summary>
    /// How many checks in a row have met the same front. LeaveRun sets it back as well, to grant a
    /// new spell of patience.
    /// </summary>
    int _sameFront;

    /// <summary>
    /// Ends in a semicolon so that more steps can follow directly; Script drops the empty step this
    /// leaves at the end.
    /// </summary>
    const string Goods = "player give 101 200000; player give 103 5000; player give 113 20; player give 114 20; player give 302 5; player give 106 500; player give 107 500; player give 108 500; player give 109 500; player give 221 100; player give 222 60; player give 601 30; player give 603 30; player give 604 30; ";
    const string Finds = "player give 510302; player give 510101; player give 510101; player give 510101; player give 530304; player give 530202; player give 530202; player give 530202; player give 520405; player give 520102; player give 540302; player give 540102; player give 540102; player give 510103; player give 530101; ";

    /// <summary>Beginners, players on their way, and those who have won everything.</summary>
    public static readonly string[] Stages = ["player reach 2", "player reach 4", $"player reach 7; {Goods}{Finds}", $"player reach 99; {Goods}{Goods}{Finds}{Finds}"];

    /// <summary>Done at the start, once the home stands.</summary>
    public string Preparation { get; init; } = "";

    /// <summary>
    /// Also names the folder of each kill and is added to the seed of the next game.
    /// </summary>
    public int Kills { get; private set; }

    /// <summary>Every element that was tapped, and how often.</summary>
    public IReadOnlyDictionary<string, int> Taps => _taps;

    /// <summary>What came and went, by its source.</summary>
    public IReadOnlyDictionary<(string Source, int Resource, int Sign), int> Flow => _flow;

    public void Play(int actions)
    {
        Start(isFirst: true);
        for (var i = 0; i < actions; i++)
        {
            // With a check after each single deed, the last one named in a fault is the one that
            // led to it.
            Act();
            Check();
        }
    }

    public void Dispose()
    {
        // Null if Play was never called.
        _game?.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    // ---- what is done ----

    void Act()
    {
        // Out of 1000 draws about 60 press Escape, 50 drag, 6 skip hours, 4 wait long, 4 touch the
        // network, 10 change the answers and 6 kill. The other 860 tap.
        switch (_chance.Next(1000))
        {
            case < 60: Do("Escape", () => _game.Key("Escape")); break;
            case < 110: Scroll(); break;
            case < 116: Later(_chance.Next(1, 40)); break;
            case < 120: Do("a long wait", () => _game.Wait(_chance.Next(5, 70))); break;
            // Offline always turns online again; online is lost in one draw of three.
            case < 124: Do("the network", () => _game.IsOnline = !_game.IsOnline || _chance.Next(3) > 0); break;
            case < 134: Answer(); break;
            case < 140: Kill(); break;
            default: TapSomething(); break;
        }
        // The worst moment for it.
        if (_purchases.HasPaid && _chance.Next(8) == 0) Kill();
        // Cleared after each deed, so that a payment raises the odds of a kill only right after
        // it.
        _purchases.HasPaid = false;
        // Nervous fingers don't wait for anything to come to rest.
        _game.Wait(_chance.Next(4) == 0 ? .02 : _chance.NextDouble() * .9);
    }

    void Do(string what, Action act)
    {
        // Noted before it is done, so that a fault thrown inside the deed already names it.
        _last.Enqueue(what);
        if (_last.Count > 12) _last.Dequeue();
        act();
    }

    /// <summary>
    /// Each element draws a number between 0 and one more than its taps so far, and the lowest
    /// wins. One never tapped draws below 1, one tapped nine times anywhere below 10, so new ones
    /// are favoured and old ones still get a turn.
    /// </summary>
    void TapSomething()
    {
        if (Tappable() is not { Count: > 0 } elements) return;
        // What was tapped least comes first.
        var element = elements.MinBy(element => (1 + _taps.GetValueOrDefault(NameOf(element))) * _chance.NextDouble())!;
        var name = NameOf(element);
        _taps[name] = _taps.GetValueOrDefault(name) + 1;
        // Elements measure from the bottom, the pointer from the top: at a height of 1920, a
        // middle at 1800 is tapped at 120. The place is fixed beforehand, so repeated taps land
        // there even if the element has gone.
        var at = new Vector2(element.Middle.X, Height - element.Middle.Y);
        Do(name, () =>
        {
            for (var times = _chance.Next(6) == 0 ? 3 : 1; times > 0; times--) _game.Tap(at.X, at.Y);
            if (Ui.IsTyping) _game.Type(_chance.Next(2) == 0 ? "Ünï <b>7" : "");
        });
    }

    void Scroll()
    {
        // Keeps 300 away from the top and bottom edge; at a height of 1920 that leaves 300 to
        // 1619. A height below 600 would make the draw throw.
        var (from, to) = (new Vector2(_chance.Next(1080), _chance.Next(300, (int)Height - 300)), new Vector2(_chance.Next(1080), _chance.Next(300, (int)Height - 300)));
        Do($"a drag from {from:0} to {to:0}", () => _game.Drag(from, to, .2));
    }

    void Later(int hours) => Do($"{hours} hours later", () =>
    {
        // Both are needed: the sum is for games started later, the call below for the one running
        // now.
        _offset += TimeSpan.FromHours(hours);
        NetworkTime.AddOffset(TimeSpan.FromHours(hours));
    });

    void Answer()
    {
        var (adverts, store) = (Answers[_chance.Next(Answers.Length)], Answers[_chance.Next(Answers.Length)]);
        Do($"adverts {adverts}, store {store}", () => _game.Services.Settings = _game.Services.Settings with { Adverts = new(adverts, _chance.Next(3)), Store = new(store, _chance.Next(3)) });
    }

    // ---- a program that ends without a last word ----

    void Kill()
    {
        var isSaved = _chance.Next(2) == 0;
        Do(isSaved ? "a kill in a pause" : "a kill", () =>
        {
            // Before the profile is loaded there is nothing to compare, so the game lives on,
            // though the deed is already noted.
            if (!LoadingScreen.AlreadLoadSaveFile) return;
            // Null makes Start skip the exact comparison, which only holds when nothing changed
            // during the save.
            _saved = null;
            if (isSaved)
            {
                SaveManager.Instance.ContinueSaveLocal();
                // Taken before the three frames in which the save may happen. If the records
                // differ afterwards, nobody can tell which of the two was written.
                var before = Records();
                _game.Step(3);
                // Who just then wins a run or gets a reward is saved with or without it.
                if (Records() is var after && after.SequenceEqual(before)) _saved = after;
            }
            _remains = Path.Combine(_folder, $"{++Kills}");
            // Has to happen while the game still exists, and the counter has to rise first to give
            // a fresh folder.
            _game.SaveRemains(_remains);
            // The clock goes on.
            _offset += TimeSpan.FromSeconds(_game.Engine.Clock.UnscaledNow);
            _game.Dispose();
            Start(isFirst: false);
        });
    }

    void Start(bool isFirst)
    {
        _game = new(_remains, seed: seed + Kills, halfArt: true) { FrameTime = 1 / 30d };
        // Every other player is taught.
        (FeatureUI.AllOpen, FTUECanvasManager.IsSilent) = (false, seed % 2 == 0);
        NetworkTime.AddOffset(_offset);
        _game.Services.Settings = _game.Services.Settings with { Adverts = new(ServiceAnswer.Yes), Store = new(ServiceAnswer.Yes), AdvertSeconds = 1 };
        Demand(_game.WaitUntil(static () => LoadingScreen.AlreadLoadSaveFile, Loading), "The profile doesn't load");
        // Taken before the home appears, since Follow isn't watching yet and the next kill may
        // lead back to exactly this.
        var loaded = Describe();
        if (_saved is not null)
            foreach (var (name, text) in Records())
                Demand(text == _saved[name], $"{name} was not kept: {Difference(_saved[name], text)}");
        // Each profile found after a kill must equal one seen at the end of some frame since the
        // start before. Older or mixed ones count as faults.
        if (!isFirst && !_states.Contains(Describe())) throw new ScriptException($"After the kill there is what never was. {Story}\nNow: {Describe()}\nThen: {_states.Last()}");
        Demand(_game.WaitUntil(static () => Globals.IsHomeNow() && !LoadingScreen.InLoading, Loading), "The home doesn't come");
        if (isFirst && Preparation != "")
        {
            new Script(_game).Play(Preparation);
            // Asks for a save at once, so that an early kill doesn't lose the preparation.
            SaveManager.Instance.ContinueSaveLocal();
            _game.Step(3);
        }
        (_front, _sameFront) = (null, 0);
        // Only now, as the check above still needed the states of the game before.
        _states.Clear();
        _states.Add(loaded);
        Follow();
    }

    // ---- what must hold ----

    void Follow()
    {
        // The events belong to the profile of this game, so each start has to subscribe again.
        var player = Globals.PlayerInfo;
        _resources.Clear();
        _items.Clear();
        // What is there now is the starting value, so gifts of the preparation don't appear as
        // gains.
        foreach (var owned in player.GetAllOwnedResources()) _resources[owned.ResourceId] = owned.Value;
        foreach (var item in player.GetAllOwnedItems()) Count(_items, item.ItemId, 1);
        player.OnResourceChangedEvent += (owned, change) => Count(_resources, owned.ResourceId, change);
        player.OnReceivedItemEvent += item => Count(_items, item.ItemId, 1);
        player.OnRemoveItemEvent += item => Count(_items, item.ItemId, -1);
        player.OnResourceChangedWithPlacementEvent += (owned, change, source) => Count(_flow, (source, owned.ResourceId, Math.Sign(change)), change);
        _purchases = new();
        // Runs with each step of the game, also within long waits, so states between two deeds are
        // known when a kill comes.
        _game.Stepped += () =>
        {
            if (_purchases.Check() is { } fault) throw new ScriptException($"{fault}. {Story}");
            _states.Add(Describe());
        };
        _states.Add(Describe());

        static void Count<T>(Dictionary<T, int> counts, T id, int change) where T : notnull => counts[id] = counts.GetValueOrDefault(id) + change;
    }

    void Check()
    {
        // The text is worked out even when there are no errors, hence the fallback to an empty
        // one.
        Demand(_game.Errors.Count == 0, _game.Errors.FirstOrDefault() ?? "");
        var player = Globals.PlayerInfo;
        foreach (var owned in player.GetAllOwnedResources().Where(static owned => !IsUncounted(owned.ResourceId)))
        {
            // Whoever is asked for the first time has what beginners have.
            var known = _resources.TryGetValue(owned.ResourceId, out var counted) ? counted : _resources[owned.ResourceId] = owned.Value;
            Demand(owned.Value >= 0 && owned.Value == known, $"{owned.Value} of {owned.ResourceId} are there, {known} were gained");
        }
        foreach (var (id, count) in player.GetAllOwnedItems().CountBy(static item => item.ItemId)) Demand(_items.GetValueOrDefault(id) == count, $"{count} times item {id}");
        // The loop above sees only ids still owned. If two of A and one of B were gained and B
        // vanished without an event, A still matches, but 2 items stand against 3.
        Demand(player.GetAllOwnedItems().Count == _items.Values.Sum(), "Items have gone");
        // A new front starts at 0 and is counted to 1 below, so a screen is forced away at its
        // 71st check.
        if (HomeVisits.Front()?.Thing is var front && front != _front) (_front, _sameFront) = (front, 0);
        _sameFront++;
        if (!Globals.IsHomeNow()) LeaveRun();
        else if (front is not null && _sameFront > Patience) LeaveScreen(front);
    }

    /// <summary>Dungeons fill up their tickets by themselves, and a run has gold of its own.</summary>
    static bool IsUncounted(int id) => id == ResourceId.CombatGold || Database.GetEventDungeonUnlockViewStates().Any(dungeon => dungeon.item.Ticket_ID == id);

    /// <summary>
    /// Tries Escape first, then each element once, and is content as soon as the front is another.
    /// These taps don't pass through Do, so a fault doesn't list them.
    /// </summary>
    void LeaveScreen(object front)
    {
        _game.Wait(2);
        _game.Key("Escape");
        _game.Wait(1);
        if (HomeVisits.Front()?.Thing != front) return;
        foreach (var element in Tappable())
        {
            // The list was made before the first tap, and earlier taps may have removed or hidden
            // some of it.
            if (!element.Exists() || !element.ActiveInHierarchy) continue;
            _game.Tap(element.Middle.X, Height - element.Middle.Y);
            _game.Wait(1);
            if (HomeVisits.Front()?.Thing != front) return;
        }
        throw new ScriptException($"{(front as SceneObject)?.Name ?? "A tour"} doesn't let go. {Story}");
    }

    /// <summary>Runs have players of their own: here they are won, or left.</summary>
    void LeaveRun()
    {
        if (LoadingScreen.InLoading || _sameFront < RunPatience) return;
        // Only while packing can a run be won, and then in two draws of three; otherwise the
        // player goes home.
        if (Globals.IsGameplayNow() && !RunHands.IsOver && !RunHands.IsDown && RunHands.IsPacking && _chance.Next(3) > 0)
        {
            Do("a won run", static () => Frame.Run(Globals.CheatInstantWin));
            _game.WaitUntil(static () => RunHands.IsOver, Loading);
            // Gives the page that follows its own 14 checks of random taps before the way home is
            // forced.
            _sameFront = 0;
            return;
        }
        // Asks again and again until the loader accepts, as it may be busy.
        Do("the way home", () => _game.WaitUntil(static () => AdditiveSceneLoader.LoadScene("Home", LoadingSceneSettings.Default), 5));
        Demand(_game.WaitUntil(static () => Globals.IsHomeNow() && !LoadingScreen.InLoading, Loading), "The home doesn't come back");
        _sameFront = 0;
    }

    void Demand(bool holds, string fault)
    {
        if (!holds) throw new ScriptException($"{fault}. {Story}");
    }

    static float Height => Engine.Current.Screen.Height;

    string Story => $"Seed {seed}, after: {string.Join("; ", _last)}";

    /// <summary>What is owned, and how much was claimed and learnt for it.</summary>
    static string Describe()
    {
        var player = Globals.PlayerInfo;
        // Zeros are left out so that a spent resource looks like one never owned, and sorting
        // makes the text independent of the order of entries.
        var owned = player.GetAllOwnedResources().Where(static owned => owned.Value != 0 && owned.ResourceId is not (ResourceId.Energy or ResourceId.CombatGold) && !IsUncounted(owned.ResourceId)).OrderBy(static owned => owned.ResourceId);
        // The ids of all items are added up as long, because about 4210 items with an id like
        // 510101 already exceed an int.
        return string.Create(CultureInfo.InvariantCulture, $"{string.Join(' ', owned.Select(static owned => $"{owned.ResourceId}x{owned.Value}"))} | {player.GetAllOwnedItems().Sum(static item => (long)item.ItemId)} | {player.PlayerData.ClaimedCampaignRewards.Count} {player.GetDailyLoginDay()} {player.PlayerDataShop.ShopPackHistory.Sum(static pack => pack.TotalClaimCount)} | {player.PlayerDataGears.GearLevels.Sum(static gear => gear.Level)} {player.PlayerDataInventory.EquipmentLevels.Sum(static part => part.Value)} {player.GetTalent0Progress()} {player.GetTalent1Progress()}");
    }

    /// <summary>
    /// Each name must be a public field of PlayerInfo. Cutting out the last entry of a list leaves
    /// its comma behind, as in [A,], which the final replacement turns into [A].
    /// </summary>
    static Dictionary<string, string> Records() => SaveManager.AllDataFields.ToDictionary(static name => name, static name => Uncertain().Replace(Encoding.UTF8.GetString(Json.Save(typeof(PlayerInfo).GetField(name)!.GetValue(Globals.PlayerInfo)!)), "").Replace(",]", "]"));

    // The gold of a run is the run's, what nobody owns may have no entry, nor dungeons at their first level, and some values are worked out anew at each start.
    [GeneratedRegex("""{"ResourceId":(102,"Value":[0-9]+|82[0-9],"Value":1|[0-9]+,"Value":0)},?|"(LatestRefillTime|lastLoginUtc|RecycleTier|BenchTier|prePoint)":[0-9]+""")]
    private static partial Regex Uncertain();

    static string Difference(string before, string after)
    {
        // Starts 60 characters before the first difference: at 200 the excerpt runs from 140 to
        // 300, at 20 from 0 to 160. Zip ends with the shorter text, so the start lies within both.
        var at = Math.Max(0, before.Zip(after).TakeWhile(static pair => pair.First == pair.Second).Count() - 60);
        return $"...{before[at..Math.Min(before.Length, at + 160)]} became ...{after[at..Math.Min(after.Length, at + 160)]}";
    }

    // ---- what can be tapped ----

    static List<UiObject> Tappable() =>
        [.. Sight.Shown().Where(static element => (element is IClickHandler || element.Get<IClickHandler>() is not null) && element.IsInteractable && Sight.Reaches(element.Middle, element))];

    /// <summary>
    /// The nearest screen above gives the first half of the name, or "Home" without one. Elements
    /// of one name on one screen share their count of taps.
    /// </summary>
    static string NameOf(UiObject element)
    {
        var screen = "Home";
        for (var at = element.Parent; at is not null; at = at.Parent)
            if (at is GameScreen) { screen = at.Name; break; }
        return $"{screen}/{element.Name}";
    }
}
