/*
 * Plays one profile through many games, each cut off at a random step, and checks that the next
 * game finds what the last one left. PlayAndKill starts a game on the remains of the one before,
 * compares disk and resumed run with what was noted at the kill, plays on until the exception
 * thrown by Live ends it, then notes the new state and saves new remains. What was noted lives in
 * _remains, _last, _power and _before, so the calls build on each other and should stop at the
 * first fault. The same seed repeats the same choices of _random. Dispose deletes all remains.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Game;
using Game.Combat;
using Game.Data;
using Mislaid.Shots;
using Toybox;

namespace Mislaid.KillRuns;

/// <summary>One player whose game ends without a last word, again and again.</summary>
sealed class RunKiller(int seed) : IDisposable
{
    // The first chapter is never saved.
    const int FirstChapter = 2, LastChapter = 6;
    /// <summary>
    /// Counted in steps of the game, one for each Stepped.
    /// </summary>
    const int LongestLife = 4 * 60 * 60;
    const double Patience = 30;
    /// <summary>
    /// Counters from here on count as equal when two states are compared.
    /// </summary>
    const int NoLimit = 1_000_000;

    /// <summary>
    /// Fields must be included, or data held in public fields would be missing and the tuples in
    /// Summary would come out empty. Properties without a setter are left out.
    /// </summary>
    static readonly JsonSerializerOptions Json = new() { IncludeFields = true, IgnoreReadOnlyProperties = true };

    readonly Random _random = new(seed);
    readonly string _folder = Directory.CreateTempSubdirectory("mislaid-kill-").FullName;
    /// <summary>
    /// Null until the first kill: the first game starts without remains and has nothing to check.
    /// </summary>
    string? _remains;
    // What the profile owned when the run began.
    Dictionary<int, int> _before = [];
    /// <summary>What the bag was worth, if it lay still.</summary>
    float? _power;
    /// <summary>The last safe point, and what was going on when the game ended.</summary>
    CombatSaveData _last = new();

    /// <summary>
    /// Set at each kill and kept into the next call, so a fault found while starting again is told
    /// with the moment of the kill that led to it.
    /// </summary>
    public string Moment { get; private set; } = "at the start";
    public int Continued { get; private set; }
    public int Won { get; private set; }

    /// <returns>What is wrong, or null.</returns>
    public string? PlayAndKill(int kill)
    {
        // Each kill gets a seed of its own: seed 1 and kill 7 give 1007.
        using var game = new HeadlessGame(_remains, seed: seed * 1000 + kill);
        if (!game.WaitUntil(static () => Globals.IsHomeNow() && !LoadingScreen.Visible, Patience)) return "The home didn't come.";
        // Whoever falls goes on: the runs shall be long.
        Globals.AutoNextWaveIfDefeated = true;
        // Has to come before the run goes on or a new one begins, as both may change what is
        // compared.
        if ((_remains is null ? null : CheckDisk()) is { } lost) return lost;
        if (CombatSaveManager.HasSave)
        {
            Continued++;
            if (!CombatSaveManager.Continue()) return "The run can't be continued.";
            if (!game.WaitUntil(static () => Globals.IsGameplayNow() && !LoadingScreen.InLoading, Patience)) return "The run didn't come back.";
            game.Wait(.5);
            // One percent is allowed: a bag worth 200 may come back as 199.
            if (_power is { } power && MathF.Abs(power - Power) > .01f * power) return $"The bag was worth {power} and is worth {Power} now.";
            if (Compare(_last, Scenes.Find<RunSnapshot>()!.CreateSaveData()) is { } changed) return changed;
        }
        else Begin();

        // The cube favours short lives: a draw of .5 gives 14400 * .125 = 1800 steps, so about
        // half of the games end within that time.
        var life = (int)(LongestLife * MathF.Pow(_random.NextSingle(), 3));
        void Live()
        {
            if (life-- <= 0) throw new KilledException();
        }
        // Play never returns by itself. The exception comes up through whatever it was doing at
        // that step, which is what makes the end sudden.
        try
        {
            game.Stepped += Live;
            Play(game);
        }
        catch (KilledException) { }
        // Must come before the wait below, or the next step would throw again, this time outside
        // the try.
        game.Stepped -= Live;
        Moment = Describe();
        _power = null;
        // What lies still has been kept, whatever was done a moment ago.
        if (RunHands.IsPacking) game.Wait(1);
        // After the wait the saved state must already equal the live one. A difference means that
        // something done while packing was not kept.
        if (RunHands.IsPacking && Compare(Globals.PlayerInfo.CombatSaveData, Scenes.Find<RunSnapshot>()!.CreateSaveData()) is { } forgotten) return forgotten;
        // Help for a few seconds ends with the game.
        if (RunHands.IsPacking && Globals.GetPlayerUnit(1)!.Object.Require<StatusManager>().GetAll().All(static status => status.Duration == float.MaxValue)) _power = Power;
        // From here on the state for the next call is set. An error that the game has logged is
        // returned only after that.
        _last = Globals.PlayerInfo.CombatSaveData;
        _remains = Path.Combine(_folder, $"{kill}");
        game.SaveRemains(_remains);
        return game.Errors is [var error, ..] ? error : null;
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    void Begin()
    {
        CombatSaveManager.ClearSave();
        // Next leaves out its upper bound, hence the + 1. The - 1 turns chapters 2 to 6 into the
        // indexes 1 to 5.
        var chapter = Database.AllCampaigns[_random.Next(FirstChapter, LastChapter + 1) - 1];
        // Beginners can't fall.
        while (Globals.PlayerInfo.GetMainCampaignProgress() < chapter.Index) Globals.PlayerInfo.IncreaseMainCampaignProgress();
        // A run forgets the last one's finds in its first wave, which may be left out here.
        (Globals.TotalWaveRewardeds, Globals.WinWaveRewards) = ([], []);
        Globals.SetCampaign(chapter, _random.Next(chapter.LevelCount), isContinuing: false);
        Globals.ProgressResource = Globals.PlayerInfo.GetMainCampaignProgressEntity();
        AdditiveSceneLoader.LoadScene(GameplayScene.Name, LoadingSceneSettings.Default);
        // CheckDisk measures gains from here, so this must be renewed with each run, or what an
        // earlier run gave would count for this one.
        _before = Owned();
    }

    void Play(HeadlessGame game)
    {
        var (player, hands) = (new RunPlayer(game), new RunHands(game));
        // Only the exception from Live leaves this loop. A won run is followed by a new one within
        // the same life. Rerolls grow likelier with gold: never at 0, every second time at 30,
        // always from 60 on.
        while (true)
        {
            if (Scenes.Find<VictoryPhase>() is { } victory)
            {
                Won++;
                game.Wait(_random.NextDouble() * 5);
                victory.GoHome();
                game.WaitUntil(static () => Globals.IsHomeNow() && !LoadingScreen.Visible, Patience);
                Begin();
            }
            else if (RunHands.IsPacking && Globals.PlayerInfo.CombatGold.Value > _random.Next(60)) hands.Reroll();
            player.Play();
        }
    }

    /// <summary>The safe point is there, and what the run has given is owned exactly once.</summary>
    string? CheckDisk()
    {
        var data = Globals.PlayerInfo.CombatSaveData;
        if (Text(data) != Text(_last)) return $"The disk holds another safe point.\n{Text(_last)}\n{Text(data)}";
        // Without a saved run there are no rewards to compare.
        if (data.CampaignId == 0) return null;
        var owned = Owned();
        foreach (var given in data.Rewarded.GroupBy(static reward => reward.Id))
        {
            // The run's gold is left out, and so is any resource that the profile doesn't list.
            if (given.Key == ResourceId.CombatGold || !owned.TryGetValue(given.Key, out var now)) continue;
            // A resource not owned before counts from 0. With 40 before and 65 now the gain is 25,
            // and rewards of 10 and 15 fit. A smaller gain means a loss, a larger one a double
            // gift.
            var gained = now - _before.GetValueOrDefault(given.Key);
            if (gained != given.Sum(static reward => reward.Value)) return $"The run gave {given.Sum(static reward => reward.Value)} of {given.Key}, the player has {gained} more.";
        }
        return null;
    }

    static string? Compare(CombatSaveData saved, CombatSaveData now)
    {
        // What the wave itself gives at its first visit comes on top.
        var isVisited = saved.LastFirstSpawnGearWave >= saved.WaveReached;
        // Both sides are summed up by the visit state of the saved one, so the same fields are
        // left out of each.
        var (before, after) = (Summary(saved, isVisited), Summary(now, isVisited));
        // Traits may have been dealt since.
        if (saved.BuffsDealt.Count == 0)
            foreach (var dealt in (string[])[nameof(saved.BuffsDealt), nameof(saved.BuffsDealtRarity)]) before.Remove(dealt);
        // Only the fields of the saved side are walked through, which is why removing a field from
        // that side alone is enough to ignore it.
        var changed = before.Where(field => !JsonNode.DeepEquals(field.Value, after[field.Key])).Select(field => $"\n{field.Key} was {field.Value?.ToJsonString()}\nand is now {after[field.Key]?.ToJsonString()}").ToList();
        return changed.Count == 0 ? null : $"Not the same run.{string.Concat(changed)}";
    }

    static JsonObject Summary(CombatSaveData data, bool isVisited)
    {
        var all = JsonSerializer.SerializeToNode(data, Json)!.AsObject();
        // Sorted as text, so that the order of the gears in the list makes no difference.
        all[nameof(data.GearDatas)] = JsonSerializer.SerializeToNode(data.GearDatas!.Where(gear => isVisited || gear.Location != (int)GearState.InCounter).Select(Text).Order());
        all[nameof(data.BagSlotUnlockeds)] = JsonSerializer.SerializeToNode(data.BagSlotUnlockeds!.Select(Text).Order());
        // Cooldowns run on, and without a limit nobody counts.
        all[nameof(data.PlayerSkillDatas)] = JsonSerializer.SerializeToNode(data.PlayerSkillDatas!.Select(static skill => (skill.SkillId, Math.Min(skill.WaveActivateCounter, NoLimit), Math.Min(skill.WholeMapActivateCounter, NoLimit))), Json);
        all[nameof(data.PlayerHp)] = MathF.Round(data.PlayerHp);
        // Before it is unlocked nobody looks after its charges.
        if (Scenes.Find<RecyleDropArea>() is null) all.Remove(nameof(data.RecycleFreererollRemainCharges));
        if (!isVisited)
            foreach (var given in (string[])[nameof(data.Gold), nameof(data.FreeRerollCount), nameof(data.LastFirstSpawnGearWave), nameof(data.ReceivedRewardWaveReached), nameof(data.WaveRewards), nameof(data.NewGearThisWave)]) all.Remove(given);
        return all;
    }

    /// <summary>
    /// Needs a loaded run with a bag, so it is read only after the run came back or while packing.
    /// </summary>
    static float Power => Globals.GetBag(1)!.ContentDropArea.BagGeneralStats!.PlayerCp;

    /// <summary>
    /// The first state that fits is told, so loading hides a victory, and a fight hides a gear in
    /// the hand.
    /// </summary>
    static string Describe() => !Globals.IsGameplayNow() ? "between two scenes"
        : $"chapter {Globals.Campaign!.Index}, wave {Globals.Wave + 1}, {(LoadingScreen.InLoading ? "loading" : Scenes.Find<VictoryPhase>() is not null ? "won" : Globals.GamePhase == GamePhase.Fight ? "fighting" : Gear.DraggingGear is not null ? "a gear in the hand" : $"{Scenes.Find<RewardPhase>()?.CurrentPhase}")}";

    /// <summary>
    /// Copies the numbers, so that later gains don't change what _before holds.
    /// </summary>
    static Dictionary<int, int> Owned() => Globals.PlayerInfo.PlayerDataResources.OwnedResources.ToDictionary(static resource => resource.ResourceId, static resource => resource.Value);
    static string Text<T>(T value) => JsonSerializer.Serialize(value, Json);

    /// <summary>
    /// A type of its own, so that the catch in PlayAndKill takes nothing but the planned end and
    /// other exceptions still come through.
    /// </summary>
    sealed class KilledException : Exception;
}
