/*
 * Plays a run to a delicate moment, keeps what a killed game would leave on disk, and starts a
 * second game from it. Begin leads to the wanted wave, FellAll or WinAtOnce ends the fight, Kill
 * saves the remains into _folder, and ComeBack opens them. Profile, Gold and Globals are static
 * and belong to the game that is running, so what the first game knew is copied into locals, and
 * that game is disposed before the next one starts.
 */
using Mislaid.Shots;

namespace Game.Tests.Combat.Run;

/// <summary>The game ends without a last word, and the player comes back.</summary>
public sealed class KilledRunTests : IDisposable
{
    const int Chapter = 3;

    /// <summary>
    /// One folder for each test, since the class is created anew for each. It carries the state
    /// from one game to the next and goes with Dispose.
    /// </summary>
    readonly string _folder = Directory.CreateTempSubdirectory("mislaid-test-").FullName;

    static PlayerInfo Profile => Globals.PlayerInfo;
    static int Gold => Profile.GetOwnedResourceValue(ResourceId.Gold);

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void A_kill_after_a_won_wave_keeps_its_pay_and_doesnt_bring_the_wave_back()
    {
        int gold;
        using (var game = Begin(wave: 1))
        {
            var before = Gold;
            new RunPlayer(game).Pack();
            FellAll(game);
            Kill(game);
            // Read after the kill, so it is the amount the remains should hold.
            gold = Gold;
            Assert.True(gold > before);
        }
        using var next = ComeBack();
        var run = Profile.CombatSaveData;
        // Its milestone counts also for who doesn't go on with the run.
        Assert.Equal((1, 1, gold), (run.WaveReached, Profile.GetWaveReachedOfMainCampagin(run.CampaignId), Gold));
    }

    [Fact]
    public void A_kill_right_after_a_boss_keeps_what_falls_with_it_and_what_traits_pay()
    {
        const int wave = 2;
        int gold, rerolls;
        using (var game = Begin(wave))
        {
            var hero = Globals.GetPlayerUnit(1)!.Unit;
            // Activated directly instead of being picked, so that whatever pays after a wave takes
            // part in the comparison.
            foreach (var trait in Database.AllBuffs.Values.Where(static trait => trait.PaysAfterWaves)) trait.Activate(hero);
            // Without a weapon: they all stand until the boss falls.
            hero.health.GodMode = true;
            new RunHands(game).GoToBattle();
            var monsters = ListUnits.GetByTeam(Team.TeamB).Units;
            // More than one has to carry gold, so that others besides the boss have something to
            // drop when it falls.
            Assert.True(game.WaitUntil(() => monsters.Count(static unit => unit.Object.Require<EnemyController>().GoldDrop > 0) > 1, 60));
            // Makes an ordinary monster the boss, since this wave needn't have one of its own.
            BossManager.Instance!.AddBoss(monsters[0].Object.Require<EnemyController>());
            game.Step(2);
            monsters[0].health.SetDeadImmediatly(new() { Damage = 1, FloatingTextScale = 1 });
            game.Step();
            // Not through Kill, which would wait first: the remains are taken one step after the
            // blow, while the gold is still falling. The first game then plays on to the break,
            // and what it has earned by then is what the second must find.
            game.SaveRemains(_folder);
            Assert.True(game.WaitUntil(static () => Globals.GamePhase == GamePhase.Prepare, 20));
            (gold, rerolls) = (Profile.CombatGold.Value + MonsterDeath.GoldOnItsWay, Scenes.Find<RewardPhaseGearChest>()!.FreeReroll);
        }
        using var next = ComeBack();
        Assert.Equal((wave, gold, rerolls), (Profile.CombatSaveData.WaveReached, Profile.CombatSaveData.Gold, Profile.CombatSaveData.FreeRerollCount));
    }

    [Theory]
    [InlineData(1)] // never saved, and followed by a scene
    [InlineData(Chapter)]
    public void A_kill_right_after_the_last_blow_keeps_the_victory(int chapter)
    {
        int gold;
        using (var game = Begin(wave: null, chapter))
        {
            var (before, campaign) = (Gold, Globals.GetCurrentCampaign()!);
            new RunPlayer(game).Pack();
            FellAll(game);
            // The page isn't there yet, so the kill falls between the last blow and the victory.
            Assert.Null(Scenes.Find<VictoryPhase>());
            // There is no way to leave a run that is won, and to pay for it once more.
            game.Key("Escape");
            Kill(game);
            Assert.Null(Scenes.Find<PausePopup>());
            gold = Gold;
            // The campaign's reward must be in the purse already, before the page that shows it.
            Assert.True(gold - before >= Database.AllRewardPacks[campaign.RewardId].Rewards.Where(static reward => reward.Id == ResourceId.Gold).Sum(static reward => reward.Value));
            Assert.True(game.WaitUntil(static () => Scenes.Find<VictoryPhase>() is not null, 40));
            game.Wait(2);
            // The first game has gone on to the page, and the gold is still the same: showing the
            // victory must not pay a second time.
            Assert.Equal((chapter + 1, gold), (Profile.GetMainCampaignProgress(), Gold));
        }
        using var next = ComeBack();
        Assert.Equal((chapter + 1, gold, false), (Profile.GetMainCampaignProgress(), Gold, CombatSaveManager.HasSave));
    }

    [Fact]
    public void A_record_that_gets_damaged_after_a_victory_comes_back_with_it()
    {
        using (var game = Begin(wave: null, chapter: 1))
        {
            new RunPlayer(game).Pack();
            FellAll(game);
            Kill(game);
        }
        // Empties the one record outside the copies, as if writing it had broken off. Single fails
        // if there is none or more than one, so the test can't damage the wrong file unnoticed.
        File.WriteAllBytes(Directory.GetFiles(_folder, "PlayerData.dat", SearchOption.AllDirectories).Single(static file => !file.Contains("Copies")), []);
        using var next = ComeBack();
        Assert.Equal(2, Profile.GetMainCampaignProgress());
    }

    [Fact]
    public void The_last_blow_wins_a_dungeon_too()
    {
        const int sofa = 40101;
        int gold;
        using (var game = new HeadlessGame())
        {
            new Script(game).Play("wait 2; player reach 6; player strength 6");
            new RunHands(game).BeginDungeon(sofa, 1);
            // Only the last wave wins the dungeon. Begin can't be used here, because it starts a
            // campaign.
            new RunPlayer(game).PlayTo(Globals.LevelCount);
            var before = Gold;
            new RunPlayer(game).Pack();
            FellAll(game);
            Kill(game);
            gold = Gold;
            Assert.True(gold > before);
        }
        using var next = ComeBack();
        // Level 1 was played, so a kept victory shows as level 2.
        Assert.Equal((2, gold), (Database.GetEventDungeonUnlockViewState(sofa)!.GetCurrentLevel(), Gold));
    }

    [Fact]
    public void A_kill_after_an_advert_keeps_what_it_has_doubled()
    {
        int gold;
        using (var game = Begin(wave: null))
        {
            WinAtOnce(game);
            Assert.True(game.WaitUntil(static () => Scenes.Find<VictoryPhase>() is not null, 40));
            game.Wait(4);
            // Read only after the page has had its time, so that the rise which follows comes from
            // the advert and not from the victory's own pay.
            var before = Gold;
            new Script(game).Play("adverts Yes; tap Double");
            Assert.True(game.WaitUntil(() => Gold > before));
            gold = Gold;
            Kill(game);
        }
        using var next = ComeBack();
        Assert.Equal(gold, Gold);
    }

    [Fact]
    public void What_is_left_of_a_shield_protects_her_after_a_break_too()
    {
        float shield;
        using (var game = Begin(wave: 2))
        {
            var health = Globals.GetPlayerUnit(1)!.Unit.health;
            health.GainShield(new() { Amount = 400 });
            WinAtOnce(game);
            Kill(game);
            shield = health.CurrentShield;
            // Without this the test would also pass with a shield that was gone, as 0 equals 0.
            Assert.True(shield > 0);
        }
        using var next = ComeBack();
        Assert.True(CombatSaveManager.Continue());
        // Either may come first after a return, the traits or the packing, and by then the hero's
        // health has been restored.
        Assert.True(next.WaitUntil(static () => RunHands.Traits.Count > 0 || RunHands.IsPacking, 40));
        Assert.Equal(shield, Globals.GetPlayerUnit(1)!.Unit.health.CurrentShield);
    }

    [Fact]
    public void The_picks_that_are_left_are_offered_again()
    {
        // The shop before wave 6 gives two picks. It opens when wave 5 is won, and that is the
        // number the picks are booked under.
        const int withTwoPicks = 6;
        using (var game = Begin(withTwoPicks - 1))
        {
            WinAtOnce(game);
            Take(game);
            Kill(game);
        }
        using var next = ComeBack();
        Assert.True(CombatSaveManager.Continue());
        // The second pick is made in the second game. Had the first been forgotten, another would
        // be due and the packing wouldn't begin.
        Take(next);
        Assert.True(next.WaitUntil(static () => RunHands.IsPacking, 20));
        Assert.Equal(2, CombatSaveManager.Load()!.SelectedBuffIds!.Count(static taken => taken.Wave == withTwoPicks - 1));

        static void Take(HeadlessGame game)
        {
            Assert.True(game.WaitUntil(static () => RunHands.Traits.Count > 0, 40));
            new RunHands(game).Take(RunHands.Traits[0]);
            game.Wait(.3);
        }
    }

    [Fact]
    public void Traits_that_lie_open_stay_until_one_is_taken_or_others_are_paid_for()
    {
        List<int> offer;
        using (var game = Begin(wave: 2))
        {
            WinAtOnce(game);
            // While they are still being dealt.
            Assert.True(game.WaitUntil(static () => Scenes.Find<RewardPhaseTraitShop>() is { Dealt.Count: > 0 }, 40));
            // Dealt holds the ids that are fixed already, even while no card can be taken yet; the
            // check after the kill confirms that none could.
            offer = Scenes.Find<RewardPhaseTraitShop>()!.Dealt;
            Kill(game);
            Assert.Empty(RunHands.Traits);
        }
        using (var next = ComeBack())
        {
            Assert.True(CombatSaveManager.Continue());
            Assert.Equal(offer, Wait(next));
            new Script(next).Play("adverts Yes; wait 1; tap RerollTraits; wait .2");
            var others = Wait(next);
            // The paid offer shares no trait with the old one, so the last game can tell which of
            // the two was saved.
            Assert.Empty(others.Intersect(offer));
            offer = others;
            Kill(next);
        }
        using var last = ComeBack();
        Assert.True(CombatSaveManager.Continue());
        Assert.Equal(offer, Wait(last));

        static List<int> Wait(HeadlessGame game)
        {
            Assert.True(game.WaitUntil(static () => RunHands.Traits.Count > 0, 40));
            return RunHands.Traits.ConvertAll(static item => item.BuffData.Id);
        }
    }

    [Fact]
    public void Whom_a_shop_praises_is_not_drawn_again()
    {
        const int employeeOfTheWave = 4001;
        string praised;
        using (var game = Begin(wave: 4))
        {
            // Writes the trait into a save of the running game and loads that into the shop, so
            // the hero owns it without depending on what the shop deals.
            var run = Scenes.Find<RunSnapshot>()!.CreateSaveData();
            run.SelectedBuffIds = [new() { Wave = 1, Id = employeeOfTheWave }];
            Scenes.Find<RewardPhase>()!.TraitShop.LoadBuffFromSave(run);
            new RunPlayer(game).Pack();
            WinAtOnce(game);
            new RunPlayer(game).PlayTo(5);
            praised = Praised();
            // Guards the comparisons below, which would also hold if no gear were praised at all.
            Assert.NotEmpty(praised);
            Kill(game);
        }
        using var next = ComeBack();
        // A new draw could hit the same gear by chance, so the run is left and continued six times
        // from the same save.
        for (var i = 0; i < 6; i++)
        {
            Assert.True(CombatSaveManager.Continue());
            Assert.True(next.WaitUntil(static () => RunHands.IsPacking, 40));
            Assert.Equal(praised, Praised());
            AdditiveSceneLoader.LoadScene("Home", LoadingSceneSettings.Default);
            Assert.True(next.WaitUntil(static () => Globals.IsHomeNow() && !LoadingScreen.Visible, 40));
        }
        // The next shop draws anew.
        Assert.True(CombatSaveManager.Continue());
        Assert.True(next.WaitUntil(static () => RunHands.IsPacking, 40));
        WinAtOnce(next);
        // The draw is kept only as long as its break: once the next wave is won the save holds
        // none.
        Assert.All(CombatSaveManager.Load()!.PlayerSkillDatas!, static skill => Assert.Null(skill.Drawn));

        // The grid point tells two gears of the same id apart, and a mark that moves between them
        // changes the text.
        static string Praised() => string.Join(", ", Gear.AllGears.Where(static gear => gear.Look.Body.Find("Mark") is not null).Select(static gear => $"{gear.Id} at {gear.DraggingGridPoints[0]}"));
    }

    [Fact]
    public void A_gear_that_waited_on_the_bench_costs_nothing_more()
    {
        using (var game = Begin(wave: 2))
        {
            new RunPlayer(game).Pack();
            // The one charge pays for putting the gear on the bench; what is tested is that it
            // isn't asked for again.
            Globals.BenchSlot!.SetCharges(1);
            var bench = Scenes.Find<BenchDropArea>()!;
            new RunHands(game).Drag(Globals.GetBag(1)!.ContentDropArea.Gears[0], bench.Object.WorldPosition);
            Assert.False(bench.IsEmpty);
            WinAtOnce(game);
            new RunPlayer(game).PlayTo(3);
            game.Wait(1);
            Kill(game);
        }
        using var next = ComeBack();
        // With 0 the fight must begin although nothing is left to pay with, and with 2 nothing may
        // be taken off.
        foreach (var charges in (int[])[0, 2])
        {
            Assert.True(CombatSaveManager.Continue());
            Assert.True(next.WaitUntil(static () => RunHands.IsPacking, 40));
            Globals.BenchSlot!.SetCharges(charges);
            new RunHands(next).GoToBattle();
            Assert.Equal(charges, Globals.BenchSlot.Charges);
            AdditiveSceneLoader.LoadScene("Home", LoadingSceneSettings.Default);
            Assert.True(next.WaitUntil(static () => Globals.IsHomeNow() && !LoadingScreen.Visible, 40));
        }
    }

    /// <summary>Ends in the moment of the last blow that counts. What still flies at the hero comes too late.</summary>
    static void FellAll(HeadlessGame game)
    {
        new RunHands(game).GoToBattle();
        var (spawner, bosses, monsters, isBossHere) = (FightPhase.Instance!.Spawner, BossManager.Instance!, ListUnits.GetByTeam(Team.TeamB), false);
        Assert.True(game.WaitUntil(() => FightPhase.Instance!.InCombat, 20));
        // The condition does the killing itself, at each check, because monsters keep coming until
        // the spawner has sent its full number. In a boss wave nobody is touched before the boss
        // is there, and then only the bosses decide. In others the field has to be empty and the
        // spawner done.
        Assert.True(game.WaitUntil(() =>
        {
            // Nobody fells one before it has landed.
            isBossHere |= bosses.HasBoss;
            if (isBossHere || !Globals.Level.BossWave) monsters.KillAll();
            return isBossHere ? bosses.AllBossDefeated() : monsters.Units.Count == 0 && spawner.CurrentSpawnNumber >= spawner.TotalSpawnNumber;
        }, 60));
        game.Step();
        // Far more than she has: if the win didn't count from the last blow on, this would turn it
        // into a defeat.
        Globals.GetPlayerUnit(1)!.Unit.health.TakeDamage(new() { Damage = 9_999_999, FloatingTextScale = 1 });
        Assert.True(Globals.PlayerAlive);
    }

    static void WinAtOnce(HeadlessGame game)
    {
        // Goes further than FellAll: it ends the fight by command and returns only in the Prepare
        // phase, when the wave's pay and the break have begun.
        new RunHands(game).GoToBattle();
        Assert.True(game.WaitUntil(static () => FightPhase.Instance!.InCombat, 20));
        game.Wait(1);
        FightPhase.Instance!.SetEndImeddiately();
        Assert.True(game.WaitUntil(static () => Globals.GamePhase == GamePhase.Prepare, 20));
    }

    /// <param name="wave">Null for the last one.</param>
    static HeadlessGame Begin(int? wave, int chapter = Chapter)
    {
        var game = new HeadlessGame();
        // Reach and strength follow the chapter, so that the waves before the wanted one can be
        // won.
        new Script(game).Play($"wait 2; player reach {chapter}; player strength {chapter}");
        var number = wave ?? Database.AllCampaigns[chapter - 1].LevelCount;
        new RunHands(game).Begin(chapter, number);
        // Stops in the break before that wave, with its fight still to come. The caller owns the
        // game and has to dispose it.
        new RunPlayer(game).PlayTo(number);
        return game;
    }

    void Kill(HeadlessGame game)
    {
        // The game isn't stopped here and may be played on. Whatever it writes after this short
        // wait is missing from the remains.
        game.Wait(.2);
        game.SaveRemains(_folder);
    }

    HeadlessGame ComeBack()
    {
        var game = new HeadlessGame(_folder);
        // The record is read by the time the home page stands, so the tests may look at Profile
        // from here on. A run isn't resumed by itself; that takes CombatSaveManager.Continue.
        Assert.True(game.WaitUntil(static () => Globals.IsHomeNow() && !LoadingScreen.Visible));
        return game;
    }
}
