/*
 * Drives one run in a headless game and fills a RunRecord. Play starts the run and then calls GoOn
 * until it is over; each call closes popups, packs and fights a wave, takes a trait, or waits for
 * one of these to come up. Habits set how well, how fast and how eagerly the player acts, and a
 * seeded random source settles what is left open. Game time is read from the clock, while thinking
 * and moving gears cost no game time and are summed apart in _thought. A failure ends the run and
 * is noted as its fault.
 */
using Game;
using Game.Combat;
using Game.Constant;
using Game.Data;
using Game.Testing;
using Mislaid.Shots;
using Toybox;

namespace Mislaid.Balance;

/// <summary>Plays one run from the first shelf to the last page as somebody with these habits would, and notes what it was like.</summary>
sealed class TestPlayer(HeadlessGame game, Job job)
{
    // What people need, in seconds: to move a gear, to look at an offer, to choose a trait.
    const double Move = 1.1, Look = 1.8, Choose = 3.5;
    // Whoever fights longer than this has found a fight without an end.
    const double Patience = 120;
    /// <summary>
    /// Gears of families above LastGearOfChoice stay out of a wave's figures. Between two looks at
    /// a fight the game takes StepsAtATime steps.
    /// </summary>
    const int LastGearOfChoice = 16, StepsAtATime = 10;

    readonly RunHands _hands = new(game);
    readonly Habits _habits = Habits.Of(job.Player);
    readonly Build? _build = Build.Find(job.Player);
    /// <summary>
    /// The hands, the traits and BagPlan draw from this one source, so one draw more or less
    /// changes what follows in a run of the same seed.
    /// </summary>
    readonly Random _chance = new(job.Seed);
    readonly RunRecord _run = new() { Chapter = job.Chapter, Dungeon = job.Dungeon, Player = job.Player, Seed = job.Seed };
    /// <summary>
    /// In seconds, and added to the record only when the run ends.
    /// </summary>
    double _thought;

    static BagContentDropArea Bag => Globals.GetBag(1)!.ContentDropArea;
    static List<Gear> Shelf => CounterDropArea.Instance!.GetAllGears();
    static int Gold => Globals.PlayerInfo.CombatGold.Value;
    static Health Hero => Globals.GetPlayerUnit(1)!.Unit.health;

    /// <summary>With the strength that the chapter expects, or the one that opened the dungeon's level.</summary>
    public RunRecord Play() => Play(() =>
    {
        var player = Globals.PlayerInfo;
        // Without an opener the sum is null and the chapter itself counts. With opener 6 the
        // progress is raised to 7, while the strength below is that of chapter 6 plus Ahead.
        var opener = Database.GetEventDungeonViewState(job.Dungeon, job.Chapter)?.item.Unlock_Chapter_ID;
        while (player.GetMainCampaignProgress() < (opener + 1 ?? job.Chapter)) player.IncreaseMainCampaignProgress();
        var strength = ChapterStrength.Of(Math.Clamp((opener ?? job.Chapter) + job.Ahead, 1, Database.AllCampaigns.Count));
        (strength with { Attack = strength.Attack * (float)_habits.Attack }).GiveTo(player);
        if (job.Dungeon == 0) _hands.Begin(job.Chapter);
        else _hands.BeginDungeon(job.Dungeon, job.Chapter);
    });

    /// <summary>
    /// Exceptions don't leave this method: they become the fault, Won stays false, and what was
    /// noted until then is returned.
    /// </summary>
    public RunRecord Play(Action begin)
    {
        try
        {
            begin();
            while (!RunHands.IsOver) GoOn();
            _run.Won = Scenes.Find<DefeatPhase>() is null;
        }
        catch (Exception fault) { _run.Fault = $"{fault.Message} {fault.StackTrace?.Split('\n').FirstOrDefault()?.Trim()}"; }
        // An exception goes before the errors that the game has logged, and of those only the
        // first is kept.
        if (game.Errors.Count > 0) _run.Fault ??= game.Errors[0];
        // Until here Minutes holds seconds: 600 played and 120 of thought make 12 minutes.
        _run.Minutes = (_run.Minutes + _thought) / 60;
        return _run;
    }

    /// <summary>
    /// One step of the run. Popups go first, since they may lie over the shelf or the traits.
    /// </summary>
    void GoOn()
    {
        if (RunHands.IsPopupOpen) _hands.ClosePopups();
        else if (RunHands.IsPacking)
        {
            Pack();
            Fight();
        }
        else if (RunHands.Traits is { Count: > 0 } traits)
        {
            var bag = Bag.Gears.ConvertAll(static gear => gear.GearData);
            // Judgement blends a blind draw with the trait's worth. At .5, a draw of .6 and a
            // worth of .2 without a build give .5 * .6 + .5 * .2 * 3 = .6.
            var best = traits.MaxBy(trait => (1 - _habits.Judgement) * _chance.NextDouble() + _habits.Judgement * Worth.Of(trait.BuffData, bag) * 3 * (_build?.Liking(trait.BuffData) ?? 1))!;
            var refuses = _chance.NextDouble() < _habits.Refuses;
            // One entry for each choice, refused or not, because TraitWorth compares runs by the
            // place in this list.
            _run.Traits.Add(refuses ? TraitWorth.Nothing : best.BuffData.LocalizedName);
            // A refused card is emptied and then taken like any other, so the game goes on in its
            // usual way.
            if (refuses) best.Initialize(new(), Globals.GetPlayerUnit(1)!.Unit);
            _hands.Take(best);
            _thought += Choose * _habits.Pace;
        }
        else
        {
            var before = Time.UnscaledNow;
            if (!game.WaitUntil(static () => RunHands.IsOver || RunHands.IsPacking || RunHands.IsPopupOpen || RunHands.Traits.Count > 0, 30)) throw new ScriptException($"Nothing happens any more in wave {Globals.Wave + 1}");
            _run.Minutes += Time.UnscaledNow - before;
        }
    }

    // ---- packing ----

    void Pack()
    {
        // Spending brings new gears or cells, so merging and arranging start again after it. Those
        // rounds search with at most 250 tries; a player of 1000 tries makes the long search once,
        // when nothing more is bought.
        _hands.ClosePopups();
        AwaitShelf();
        CheckOffer();
        do
        {
            Merge();
            Arrange(Math.Min(_habits.Tries, 250));
        }
        while (Spend());
        if (_habits.Tries > 250) Arrange(_habits.Tries);
    }

    /// <summary>
    /// Goes on after three seconds even if the shelf isn't ready; the look is charged either way.
    /// </summary>
    void AwaitShelf()
    {
        game.WaitUntil(static () => Shelf.Count > 0 && Shelf.TrueForAll(static gear => gear.Draggable.Interactable && gear.Object.Scale.X > .5f) && CounterDropArea.Instance!.DoneRefreshPosition, 3);
        _thought += Look * _habits.Pace;
    }

    /// <summary>
    /// Helpless is counted only within unarmed offers: no weapon on the shelf, and none left
    /// anywhere else.
    /// </summary>
    void CheckOffer()
    {
        if (Shelf.Exists(static gear => gear.IsWeapon())) return;
        _run.Unarmed++;
        if (!Gear.AllGears.Any(static gear => !gear.IsDestroyed && gear.IsWeapon())) _run.Helpless++;
    }

    void Merge()
    {
        // Each merge changes shelf and bag, so the pair is looked up anew. The count keeps a merge
        // without effect from looping forever.
        for (var left = 30; left > 0 && FindPair() is var (gear, into); left--)
        {
            if (!_hands.Merge(gear, into)) return;
            _thought += Move * _habits.Pace;
            _hands.ClosePopups();
        }
    }

    (Gear, Gear)? FindPair()
    {
        // Equal gears share an Id, and one without MergeTo can't go higher. A partner in the bag
        // is preferred; two on the shelf are merged only by those who also merge within the bag.
        var bag = Bag.Gears;
        foreach (var gear in _habits.MergesInBag ? [.. Shelf, .. bag] : Shelf)
            if (gear.MergeTo is not null && bag.Find(other => other != gear && other.Id == gear.Id) is { } equal) return (gear, equal);
        if (!_habits.MergesInBag) return null;
        foreach (var gear in Shelf)
            if (gear.MergeTo is not null && Shelf.Find(other => other != gear && other.Id == gear.Id) is { } equal) return (gear, equal);
        return null;
    }

    /// <summary>
    /// BagPlan decides where gears should lie, and only those that lie elsewhere are moved, so an
    /// unchanged bag costs no time.
    /// </summary>
    void Arrange(int tries)
    {
        var plan = new BagPlan(Bag, Shelf, gear => _build?.Liking(gear) ?? 1, _chance);
        plan.Fill();
        plan.Improve(tries);
        var placed = plan.Placed;
        var open = placed.FindAll(static place => !Lies(place.Gear, place.Cells));
        // What the plan leaves out goes first, which frees its cells for the others.
        foreach (var gear in Bag.Gears)
            if (!placed.Exists(place => place.Gear == gear)) PutAside(gear);
        // First those whose place is free; where none is, somebody has to step aside.
        for (var left = 60; left > 0 && open.Count > 0; left--)
        {
            // On the shelf equal ones may have merged.
            open.RemoveAll(static place => place.Gear.IsDestroyed);
            var next = open.FindIndex(static place => Array.TrueForAll(place.Cells, cell => !Bag.TryGetGearAt(cell, out var other) || other == place.Gear));
            if (next < 0)
            {
                // The gear put aside stays in the open list and gets its place later. If A and B
                // are to swap, A steps aside, B moves, then A follows. With none of them in the
                // bag nothing can be freed, and the loop ends.
                if (open.Find(static place => place.Gear.InBag).Gear is not { } inTheWay) break;
                PutAside(inTheWay);
                continue;
            }
            _hands.Put(open[next].Gear, open[next].Cells);
            _thought += Move * _habits.Pace;
            open.RemoveAt(next);
        }

        void PutAside(Gear gear)
        {
            if (gear.IsDestroyed) return;
            _hands.PutOnShelf(gear);
            _thought += Move * _habits.Pace / 2;
        }
    }

    /// <summary>
    /// The first cell is the anchor. It must match too, as the gear could cover that cell with
    /// another part of itself.
    /// </summary>
    static bool Lies(Gear gear, Vector2Int[] cells) => gear.InBag && Bag.TryGetGearAt(cells[0], out var item) && item == gear && Bag.GearPlacementPoints[gear][0] == cells[0];

    /// <summary>More room first, then other gears, as long as there is gold and patience.</summary>
    bool Spend()
    {
        // True means that something was bought and Pack has to go round again.
        if (_chance.NextDouble() > _habits.Spends) return false;
        var (chest, cells) = (Scenes.Find<RewardPhaseGearChest>()!, Scenes.Find<BagNewSlotManager>()!);
        var reroll = chest.FreeReroll > 0 ? 0 : chest.RerollPrice;
        // Gears left on the shelf call for room, and so does a small bag: at wave 5, fewer than 21
        // cells.
        var wantsRoom = Shelf.Count > 0 || Bag.GetUnlockedPositions().Count < 12 + 1.8 * Globals.Wave;
        // A free reroll is used before any cell is bought. At a reroll price of 10 a cell may cost
        // up to 22. BuySlot stands last because it spends the gold.
        if (wantsRoom && reroll > 0 && !cells.IsMax() && cells.GetLowestSlotPrice() <= Gold && cells.GetLowestSlotPrice() <= 2.2 * reroll && cells.BuySlot())
        {
            game.Wait(.8);
            _thought += Move * _habits.Pace;
            return true;
        }
        if (Gold < reroll) return false;
        _hands.Reroll();
        game.Wait(.5);
        _run.Rerolls++;
        AwaitShelf();
        _hands.ClosePopups();
        CheckOffer();
        return true;
    }

    // ---- the fight ----

    void Fight()
    {
        var wave = new WaveRecord { Wanted = Globals.Level.RecommendCp, Promised = Bag.BagGeneralStats is BagGeneralStats stats ? stats.PlayerCp : 0, Gold = Gold, Cells = Bag.GetUnlockedPositions().Count };
        var gears = Bag.Gears;
        // The log is a running total, so the wave's damage is the difference from this value.
        var before = gears.ToDictionary(static gear => gear, static gear => gear.Object.Require<GearLog>().Value);
        var (start, lost) = (Time.UnscaledNow, 0f);
        _run.Waves.Add(wave);
        _hands.GoToBattle();
        // The event is static: a handler left behind would go on counting in later fights, hence
        // the finally.
        Health.onTakeDamage += Count;
        try
        {
            // Set when combat is first seen, so the way there isn't part of Fight.
            double? from = null;
            while (Globals.GamePhase == GamePhase.Fight)
            {
                if (FightPhase.Instance?.InCombat == true) from ??= Time.UnscaledNow;
                if (RunHands.IsDown)
                {
                    wave.Fell = true;
                    GetUp();
                }
                if (RunHands.IsOver) break;
                if (_habits.TapsAlarm) TapAlarms();
                game.Step(StepsAtATime);
                // Each look that finds a wounded boss alive adds a whole stride: 10 steps of 1/30
                // second are a third of a second.
                if (ListUnits.GetByTeam(Team.TeamB).Units.Exists(static unit => unit.health is { CurrentHP: > 0 } health && health.CurrentHP < health.MaxHP && unit.Object.Get<EnemyController>() is { IsBoss: true })) wave.Boss += StepsAtATime * game.FrameTime;
                if (Time.UnscaledNow - start > Patience) throw new ScriptException($"Wave {Globals.Wave + 1} doesn't end: {string.Join(", ", ListUnits.GetByTeam(Team.TeamB).Units.Select(static unit => $"{unit.Object.Name} {unit.health.CurrentHP:0}/{unit.health.MaxHP:0}+{unit.health.CurrentShield:0} at {unit.Object.WorldPosition.X:0.0}"))}; {string.Join(", ", Bag.Gears.Select(static gear => gear.Name))}");
            }
            wave.Fight = Time.UnscaledNow - (from ?? start);
        }
        finally { Health.onTakeDamage -= Count; }
        _run.Minutes += Time.UnscaledNow - start;
        (wave.Health, wave.Lost) = (Hero.CurrentHP / Hero.MaxHP, lost / Hero.MaxHP);
        // A death that ended the run before IsDown was seen counts as a fall too.
        wave.Fell |= wave.Health <= 0;
        // Gears of one family are added up, except for the level, where the highest stands. Two
        // gears of 3 cells and power 2 give a room of 6 and a weight of 12.
        foreach (var gear in gears.Where(static gear => gear.Exists() && gear.GroupId is > 0 and <= LastGearOfChoice))
        {
            var done = gear.IsWeapon() ? gear.Object.Require<GearLog>().Value - before[gear] : 0;
            var room = gear.PlacementPoints.Length;
            wave.Damage[gear.GroupId] = wave.Damage.GetValueOrDefault(gear.GroupId) + done;
            wave.Room[gear.GroupId] = wave.Room.GetValueOrDefault(gear.GroupId) + room;
            wave.Weight[gear.GroupId] = wave.Weight.GetValueOrDefault(gear.GroupId) + room * gear.GearData.GearPower;
            wave.Levels[gear.GroupId] = Math.Max(wave.Levels.GetValueOrDefault(gear.GroupId), gear.Level);
        }
        wave.Done = wave.Damage.Values.Sum() / wave.Fight;

        // Damage after a fall is left out, so Lost tells of the first life only.
        void Count(Health who, float amount)
        {
            if (who.IsPlayer && !wave.Fell) lost += amount;
        }
    }

    /// <summary>
    /// Marks the run as revived, for which TraitWorth gives neither health nor a win.
    /// </summary>
    void GetUp()
    {
        _run.Revived = true;
        _hands.ClosePopups();
        game.Tap("Revive");
        if (!game.WaitUntil(static () => !RunHands.IsDown, 20)) throw new ScriptException("She doesn't get up");
    }

    /// <summary>
    /// Skills are saved for four enemies or more, or for a boss wave.
    /// </summary>
    void TapAlarms()
    {
        if (ListUnits.GetByTeam(Team.TeamB).Units.Count < 4 && !Globals.Level.BossWave) return;
        foreach (var button in Scenes.Find<ActiveSkillUIManager>()?.Buttons ?? [])
            if (button.ActiveInHierarchy && button.Require<ActiveSkillButton>().IsReady()) _hands.Tap(button);
    }
}
