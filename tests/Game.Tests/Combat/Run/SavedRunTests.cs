/*
 * Damages a saved run in one way after another and checks that the game either refuses it or loads
 * it without errors, and that the gems in the profile survive. All rows share one game: each takes
 * a new save, breaks it and calls Continue(). A run that was accepted must lead to a usable
 * screen, and the game then goes home before the next row.
 */
using Mislaid.Shots;

namespace Game.Tests.Combat.Run;

public class SavedRunTests
{
    [Fact]
    public void A_damaged_run_costs_only_the_run()
    {
        using var game = new HeadlessGame();
        Assert.True(game.WaitUntil(static () => Globals.IsHomeNow() && !LoadingScreen.Visible));
        // A value set by hand, so that a profile reset along with the run would show.
        Globals.PlayerInfo.GetResource(ResourceId.Gems).Value = 77;
        (string What, bool IsOffered, Action<CombatSaveData> Damage)[] damages =
        [
            ("nothing", true, static _ => { }),
            ("chapter", false, static run => run.CampaignId = 99),
            ("wave", false, static run => run.WaveReached = 500),
            ("negative wave", false, static run => run.WaveReached = -1),
            ("lists", true, static run => (run.SelectedBuffIds, run.PlayerSkillDatas, run.BagSlotUnlockeds, run.BagLayoutName) = (null, null, null, "Nowhere")),
            ("places", true, static run => run.GearDatas = [new() { Id = 1, Location = 2, Positions = [new([900, -5])] }, new() { Id = 1, Location = 7 }, new() { Id = -3, Location = 1 }, new() { Id = 1, Location = 2 }]),
            ("cells", true, static run => run.BagSlotUnlockeds = [new([int.MaxValue, int.MinValue]), new([0])]),
            ("numbers", true, static run => (run.PlayerHp, run.PlayerShield, run.Gold, run.RerollPriceIndex, run.RecycleValue, run.RecycleLevel, run.BenchCharges, run.LastFirstSpawnGearWave, run.BuffTakeAllCount) = (float.NaN, float.NegativeInfinity, int.MinValue, int.MaxValue, float.PositiveInfinity, int.MaxValue, -4, int.MinValue, int.MaxValue)),
            ("traits", true, static run => run.SelectedBuffIds = [new() { Id = -1 }, new() { Id = 5, Wave = -9 }]),
            ("offer", true, static run => (run.BuffsDealt, run.BuffsDealtRarity) = ([-1, 101], 99)),
        ];
        // IsOffered is false only for chapter 99 and the waves 500 and -1. With the other damages
        // Continue() must still accept the run.
        foreach (var (what, isOffered, damage) in damages)
        {
            // Built anew for each row, so no damage carries over; the row "nothing" proves that
            // this save is accepted as it stands.
            var run = new CombatSaveData { CampaignId = Database.AllCampaigns[1].Id, WaveReached = 2, ReceivedRewardWaveReached = 2, LastFirstSpawnGearWave = 2, PlayerHp = 500, GearDatas = [new() { Id = 1, Location = 1 }], SelectedBuffIds = [] };
            damage(run);
            Globals.PlayerInfo.CombatSaveData = run;
            Assert.True(CombatSaveManager.Continue() == isOffered, $"A run with a broken {what} was {(isOffered ? "not " : "")}offered");
            if (isOffered)
            {
                // Any of the three screens will do, as long as the loading ends in one of them
                // within 40 seconds.
                Assert.True(game.WaitUntil(static () => !LoadingScreen.Visible && (RunHands.IsPacking || RunHands.Traits.Count > 0 || Globals.IsHomeNow()), 40), $"Nothing came after a broken {what}");
                AdditiveSceneLoader.LoadScene("Home", LoadingSceneSettings.Default);
                Assert.True(game.WaitUntil(static () => Globals.IsHomeNow() && !LoadingScreen.Visible, 40), $"No way home after a broken {what}");
            }
            // Errors gather over all rows, so a check after each one names the damage that caused
            // the first.
            Assert.True(game.Errors.Count == 0, $"Broken {what}: {string.Join("; ", game.Errors)}");
            Assert.Equal(77, Globals.PlayerInfo.GetResource(ResourceId.Gems).Value);
        }
    }
}
