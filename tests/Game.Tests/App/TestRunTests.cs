/*
 * Checks the tester's tools: the order in which scenarios, rounds and waves are played, the report
 * at the end, and the files for profiles and scenarios. ToolGlobal holds the list and the current
 * place in static state; Next moves on to a wave, GetSaveData reads it, and ReturnMenu says that
 * the list is done. Reset must come before a new pass.
 */
using Game.Testing;
using Mislaid.Shots;

namespace Game.Tests.App;

public class TestRunTests
{
    [Fact]
    public void Every_wave_of_every_round_comes_once_and_a_second_run_begins_anew()
    {
        using var game = new TestGame();
        static TestProfileData Waves(params int[] waves) => new() { SaveDatas = [.. waves.Select(wave => new TestProfileData.Sub { CombatSaveData = new() { CampaignId = 11, WaveReached = wave } })] };
        ToolGlobal.ScenarioDatas = [new() { Loop = 2, OverrideProfile = Waves(0, 1) }, new() { Loop = 1, OverrideProfile = Waves(5) }];
        for (var run = 0; run < 2; run++)
        {
            ToolGlobal.Reset();
            var seen = new List<int>();
            for (ToolGlobal.Next(); !ToolGlobal.ReturnMenu; ToolGlobal.Next()) seen.Add(ToolGlobal.GetSaveData().WaveReached);
            // The first scenario plays its waves 0 and 1 in two rounds, the second its wave 5
            // once.
            Assert.Equal([0, 1, 0, 1, 5], seen);
        }
    }

    /// <summary>
    /// One strength wins the waves and the other loses them. Both must report the same four, so a
    /// defeat doesn't cut a round short.
    /// </summary>
    [Theory, InlineData(1_000_000, true), InlineData(1, false)]
    public void A_profile_that_ends_before_its_chapter_is_played_in_every_round_and_reported(int strength, bool survives)
    {
        TesterMode.IsOn = true;
        try
        {
            using var game = new HeadlessGame(halfArt: true);
            new Script(game).Play($"wait 2; scene {ToolMenu.SceneName}; wait 3");
            TestProfileData start = new() { SaveDatas = [.. ToolMenu.GetListCombatDataOfCampaign().Where(static wave => wave.CombatSaveData.CampaignId == Database.AllCampaigns[1].Id).Take(2)] };
            ToolGlobal.ScenarioDatas = [new() { Atk = strength, Hp = strength, Loop = 2, OverrideProfile = start }];
            ToolGlobal.Next();
            ToolGlobal.Play();
            Assert.True(game.WaitUntil(static () => Directory.Exists(TestFolders.Reports) && Directory.GetFiles(TestFolders.Reports).Length > 0, 400));
            // Rounds are counted from 0, waves from 1.
            Assert.Equal([(0, 1), (0, 2), (1, 1), (1, 2)], ToolGlobal.Bot!.Report.Reports.Select(static wave => (wave.Loop, wave.Wave)));
            Assert.All(ToolGlobal.Bot.Report.Reports, wave => Assert.Equal(survives, wave.PlayerCurrentHp > 0));
            Assert.True(game.WaitUntil(static () => Scenes.Active.Name == ToolMenu.SceneName));
        }
        finally { TesterMode.IsOn = false; }
    }

    [Fact]
    public void Recorded_waves_keep_their_files_apart_and_names_from_outside_stay_in_their_folder()
    {
        using var game = new TestGame();
        var profile = new TestProfileData { SaveDatas = [new() { CombatSaveData = new() { CampaignId = 11, WaveReached = 3, GearDatas = [] } }] };
        // Saves the same profile three times; a taken name gets the next free number instead of
        // being overwritten.
        string[] names = [.. Enumerable.Range(0, 3).Select(_ => Path.GetFileName(TestFolders.SaveTestProfile(profile)!))];
        Assert.Equal(["Profile.json", "Profile (1).json", "Profile (2).json"], names);
        Assert.Equal(3, TestFolders.LoadTestProfile("Profile (1)")!.SaveDatas[0].CombatSaveData.WaveReached);

        // The file really exists one folder up, so null below means that the path was refused and
        // not that nothing was there.
        File.Copy(Path.Combine(TestFolders.Profiles, names[0]), Path.Combine(TestFolders.Base, "outside.json"));
        Assert.Null(TestFolders.LoadTestProfile("../outside"));
        File.WriteAllText(Path.Combine(TestFolders.Profiles, "broken.json"), "{\"SaveDatas\":[{");
        Assert.Null(TestFolders.LoadTestProfile("broken"));
        Assert.Null(TestFolders.LoadTestProfile("missing"));
        game.Errors.Clear();
    }

    [Fact]
    public void A_broken_row_ends_the_scenarios_before_it()
    {
        using var game = new TestGame();
        // The first line is a heading. Row b has "x" where a whole number belongs, and reading
        // stops there: row c is well formed but isn't returned either.
        var read = ToolMenu.ReadScenarios(["head", "a,1.5,200,2,first", "b,1,2,x,second", "c,1,2,3,third"]);
        Assert.Equal(("a", 1.5f, 200f, 2, "first"), (read.Single().ProfilePath, read[0].Atk, read[0].Hp, read[0].Loop, read[0].DataPath));
        game.Errors.Clear();
    }
}
