/*
 * Runs whole save cycles against real files: a test changes the profile, lets SaveManager write,
 * ends the game with Restart or Kill, and looks at what the next start has read. A change that
 * must outlast a Kill is first brought to disk by quitting, by stepping the game or by waiting for
 * Finish. Interrupted writes and damage are staged by putting files or folders into the save
 * folder by hand. Since the profile is loaded again at each start, the tests go through
 * game.Profile afterwards instead of keeping a reference.
 */
namespace Game.Tests.Player.Saves;

public class SaveTests
{
    [Fact]
    public void A_purchase_just_before_the_window_closes_is_kept()
    {
        using var game = new TestGame();
        new SceneObject("AutoSaveWhenPause") { new SaveWhenExitGame() }.SetParent(Scenes.Persistent.Root);
        // With the 20 gems already there, this makes the 500 expected below.
        game.Profile.ReceiveResource(ResourceId.Gems, 480, "shop");

        // Quitting is the only chance to write here, as no time passes between the purchase and
        // the end.
        game.Running.Engine.Quit();
        game.Kill();

        Assert.Equal(500, game.Profile.GetResource(ResourceId.Gems).Value);
        // A leftover .tmp would mean that a record was written but never moved to its place.
        Assert.Empty(Directory.GetFiles(game.SaveFolder, "*.tmp"));
    }

    [Fact]
    public void Every_minute_the_changed_records_are_written_and_only_they()
    {
        using var game = new TestGame();
        new SceneObject("AutoSaveWhenPause") { new SaveWhenExitGame() }.SetParent(Scenes.Persistent.Root);
        game.Profile.UnlockBuff(7);
        // 590 steps of .1 are 59 seconds, just short of the minute. The 20 steps further down
        // bring it to 61.
        game.Step(590, .1);
        Assert.False(File.Exists(game.FileOf("PlayerData")));

        game.Step(20, .1);
        // The files are written apart from the steps, so their presence can be checked only after
        // Finish.
        game.Wait(SaveManager.Instance.Finish());

        Assert.True(File.Exists(game.FileOf("PlayerData")));
        Assert.False(File.Exists(game.FileOf("PlayerDataMail")));
    }

    [Fact]
    public void A_write_that_fails_is_said_and_made_good()
    {
        using var game = new TestGame();
        Directory.CreateDirectory(game.SaveFolder);
        // This makes a folder with the name of the record's file and something inside it, so the
        // file can't be put in its place.
        Directory.CreateDirectory(game.FileOf("PlayerDataMail") + "/in the way");
        game.Profile.AddMail(1, []);
        SaveManager.Instance.ContinueSaveLocal();
        game.Step(2);
        Assert.StartsWith("[LOCALSAVE] The profile couldn't be saved", Assert.Single(game.Errors));

        Directory.Delete(game.FileOf("PlayerDataMail"), recursive: true);
        // The mail isn't touched again after the failure, so the record must have stayed marked as
        // unsaved for this restart to write it.
        game.Restart();

        Assert.True(game.Profile.HasMail(1));
    }

    /// <summary>
    /// A save gathers its files in a folder whose name tells how far it got. Unfinished files are
    /// dropped, which leaves purchase 1 as a whole. Finished ones are moved to their places even if
    /// a kill came between two moves, which gives purchase 2 as a whole.
    /// </summary>
    [Theory, InlineData("Unfinished", 1), InlineData("Finished", 2)]
    public void What_was_paid_and_what_was_bought_are_kept_together_or_not_at_all(string stage, int expected)
    {
        using var game = new TestGame();
        Buy(game.Profile, 1);
        game.Wait(SaveManager.Instance.Finish());
        // The kill came while files were written, or when the first of them had its place already.
        var method = new SaveLoadManagerMethodJsonEncrypted(new());
        var later = new PlayerInfo();
        Buy(later, 2);
        var folder = Directory.CreateDirectory(Path.Combine(game.SaveFolder, stage)).FullName;
        File.WriteAllBytes(Path.Combine(folder, "PlayerDataInventory.dat"), method.Save(later.PlayerDataInventory));
        Directory.CreateDirectory(Path.Combine(folder, "@backup"));
        // In this case the resources have already left the folder and only the inventory is still
        // waiting in it. Dropping the folder now would pair the gold of 2 with the item of 1.
        if (stage == "Finished") File.WriteAllBytes(game.FileOf("PlayerDataResources"), method.Save(later.PlayerDataResources));

        game.Kill();

        Assert.Equal((expected, expected), (game.Profile.GetOwnedResourceValue(ResourceId.Gold), game.Profile.PlayerDataInventory.OwnedIds.Single()));
        // The folder must be gone in both cases, or a later start would apply its old files over
        // newer ones.
        Assert.False(Directory.Exists(folder));
    }

    [Fact]
    public void A_flush_that_comes_during_another_follows_it()
    {
        using var game = new TestGame();
        for (var number = 1; number <= 2; number++)
        {
            Buy(game.Profile, number);
            // No step lies between the two flushes, so the second comes while the first is still
            // under way. It must neither be lost nor mix its records with those of the first.
            SaveManager.Instance.ContinueSaveLocal();
        }
        game.Step(4);
        game.Kill();
        Assert.Equal((2, 2), (game.Profile.GetOwnedResourceValue(ResourceId.Gold), game.Profile.PlayerDataInventory.OwnedIds.Single()));
    }

    [Fact]
    public void The_player_hears_once_that_nothing_is_saved_and_it_goes_on_trying()
    {
        using var game = new TestGame();
        Features.Register();
        UISystemLoader.Initialize();
        UISystemLoader.ReloadConfig(new([new(nameof(UINameType.Modal_Infopage), nameof(UINameType.Modal_Infopage), UIType.Modal)]));
        Scenes.Register("Home", static () => new SceneObject("Home") { new Canvas("Canvas") { new UINagivator { SaveOnDestroy = false } } });
        Scenes.Open("Home");
        new SceneObject("AutoSaveWhenPause") { new SaveWhenExitGame() }.SetParent(Scenes.Persistent.Root);
        Directory.CreateDirectory(Path.GetDirectoryName(game.SaveFolder)!);
        // A file with the name of the save folder keeps the folder from being made, so every write
        // fails until it is deleted.
        File.WriteAllText(game.SaveFolder, "in the way");
        // Only errors from here on count, not those of the setup.
        game.Running.Errors.Clear();

        game.Profile.UnlockBuff(7);
        // 70 seconds contain one automatic save, and so one failure and one popup.
        game.Step(700, .1);
        var modals = UINagivator.Instance!.ModalContainer;
        Assert.Equal("POPUP/NotSaved", Assert.Single(modals.Modals).Require<ModalInfoPage>().PageTitleLocalizationKey);
        UINagivator.Instance.PopModal();
        // Another 130 seconds contain at least two more failed attempts, which must bring neither
        // a new popup nor a second error.
        game.Step(1300, .1);
        Assert.Empty(modals.Modals);
        Assert.Single(game.Errors, static error => error.StartsWith("[LOCALSAVE]"));

        File.Delete(game.SaveFolder);
        // Nothing has changed since the buff was unlocked, so it gets to disk only if the failed
        // record is still being retried.
        game.Step(700, .1);
        game.Kill();
        // The configuration is static and would otherwise reach into later tests.
        UISystemLoader.ReloadConfig(new([]));
        Assert.True(game.Profile.IsBuffUnlocked(7));
    }

    [Fact]
    public void Copies_that_fall_due_during_a_save_are_of_the_next_one()
    {
        using var game = new TestGame();
        Buy(game.Profile, 1);
        SaveManager.Instance.ContinueSaveLocal();
        game.Profile.UnlockBuff(7);
        // The save under way holds the profile without buff 7. Copies made from it would lack the
        // buff, so they have to wait for the save that follows.
        SaveManager.Instance.SaveWithCopies();
        game.Wait(SaveManager.Instance.Finish());
        // An empty file is a damaged one, which forces the next start to use the copy.
        File.WriteAllBytes(game.FileOf("PlayerData"), []);
        game.Kill();
        Assert.Equal([7], game.Profile.PlayerData.UnlockedBuffIds);
    }

    [Fact]
    public void Numbers_beyond_all_calendars_dont_stop_a_start()
    {
        using var game = new TestGame();
        // These values fit their fields but no DateTime or TimeSpan, so plain date arithmetic on
        // them would throw.
        game.Profile.PlayerData.Subscriptions = [new() { Id = 1, LatestSubscriptionTime = long.MaxValue, LatestDailyClaimTime = long.MinValue, DurationInMinutes = 1e300 }];
        game.Profile.PlayerData.LatestCheckinDay = long.MaxValue;
        game.Profile.PlayerData.MainCampaginProgress.Value = -1;
        game.Profile.PlayerDataResources.RefillDatas.ForEach(refill => refill.LatestRefillTime = long.MaxValue);
        // Saving and restarting sends the numbers through the file, so loading has to bear them
        // too.
        game.Profile.SaveAll();
        game.Restart();
        game.Profile.CheckIn();
        game.Profile.FetchSubscriptions();
        game.Profile.GetCurrencyRefillRemainTime(ResourceId.Energy);
        // The endless subscription still counts as active, and a campaign progress of -1 is read
        // as 1.
        Assert.Equal((true, 1), (game.Profile.IsSubscribed(1), game.Profile.GetMainCampaignProgress()));
        game.Step(100);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_record_is_written_as_it_was_at_the_flush()
    {
        using var game = new TestGame();
        var resources = game.Profile.PlayerDataResources.OwnedResources;
        // 29,000 entries make the record large enough that its writing is likely to be still going
        // on when the list is changed below.
        for (var id = 1000; id < 30_000; id++) resources.Add(new(id, 1));
        game.Profile.SaveResources();
        SaveManager.Instance.ContinueSaveLocal();
        // Changing the live list right after the flush must not reach the file, so the flush has
        // to fix the contents before it returns.
        resources.Clear();
        resources.Add(new(ResourceId.Gems, 1));

        game.Wait(SaveManager.Instance.Finish());
        game.Kill();

        Assert.Equal(1, game.Profile.GetOwnedResourceValue(29_999));
    }

    [Fact]
    public void A_damaged_record_costs_only_itself_and_is_set_aside()
    {
        using var game = new TestGame();
        game.Profile.UnlockBuff(7);
        game.Profile.AddMail(1, []);
        game.Profile.SetQuestProgress(3, 4);
        game.Profile.SaveShop();
        game.Wait(SaveManager.Instance.Finish());
        var method = new SaveLoadManagerMethodJsonEncrypted(new());
        // Three kinds of damage: 3 bytes that aren't even one block, a properly locked text that
        // breaks off in the middle, and an empty file.
        File.WriteAllBytes(game.FileOf("PlayerData"), [1, 2, 3]);
        File.WriteAllBytes(game.FileOf("PlayerDataQuest"), method.Encrypt("{\"Quests\":[{\"QuestId\":3},"u8.ToArray()));
        File.WriteAllBytes(game.FileOf("PlayerDataShop"), []);

        game.Kill();

        Assert.False(game.Profile.IsBuffUnlocked(7));
        Assert.Null(game.Profile.FindExisting(3));
        Assert.True(game.Profile.HasMail(1));
        // The damaged file is kept byte for byte under a new name, so nothing is lost that might
        // still be recovered.
        Assert.Equal([1, 2, 3], File.ReadAllBytes(game.FileOf("PlayerData") + ".damaged"));
        Assert.Equal(3, Directory.GetFiles(game.SaveFolder, "*.damaged").Length);
        // Error texts end up in logs, so they mustn't carry the key or the salt.
        Assert.DoesNotContain(game.Errors, error => error.Contains(new SaveSettings().EncryptionKey) || error.Contains(new SaveSettings().SaltText));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_damaged_record_comes_back_as_the_last_start_has_read_it(bool hasGone)
    {
        using var game = new TestGame();
        game.Profile.UnlockBuff(7);
        // This restart writes buff 7 and reads it back, and that good reading is what is kept as
        // the copy. Buff 8 comes later and isn't in it.
        game.Restart();
        game.Profile.UnlockBuff(8);
        game.Wait(SaveManager.Instance.Finish());
        // The file is either missing or cut to 64 bytes, which are four whole blocks, so its
        // length alone doesn't give the damage away.
        if (hasGone) File.Delete(game.FileOf("PlayerData"));
        else File.WriteAllBytes(game.FileOf("PlayerData"), File.ReadAllBytes(game.FileOf("PlayerData"))[..64]);

        // The second round shows that the recovered record is itself kept, and not just used for
        // one start.
        for (var start = 0; start < 2; start++)
        {
            game.Kill();
            Assert.Equal([7], game.Profile.PlayerData.UnlockedBuffIds);
        }
        Assert.Equal(!hasGone, File.Exists(game.FileOf("PlayerData") + ".damaged"));
    }

    [Fact]
    public void One_wrong_bit_anywhere_makes_a_record_a_damaged_one()
    {
        var method = new SaveLoadManagerMethodJsonEncrypted(new());
        var file = method.Save(new PlayerData { UnlockedBuffIds = [7] });
        // Flips the lowest bit of the first byte in each block of 16, one at a time. A second XOR
        // restores it, so the errors don't add up, and the last line proves that the file is whole
        // again.
        for (var at = 0; at < file.Length; at += 16)
        {
            file[at] ^= 1;
            Assert.ThrowsAny<Exception>(() => method.Deserialize(typeof(PlayerData), file));
            file[at] ^= 1;
        }
        Assert.Equal([7], ((PlayerData)method.Deserialize(typeof(PlayerData), file)!).UnlockedBuffIds);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void What_a_kill_left_aside_is_taken_over_if_it_is_whole(bool whole)
    {
        using var game = new TestGame();
        game.Profile.UnlockBuff(7);
        game.Wait(SaveManager.Instance.Finish());
        var newer = new SaveLoadManagerMethodJsonEncrypted(new()).Save(new PlayerData { UnlockedBuffIds = [8] });
        var aside = Path.Combine(game.SaveFolder, "PlayerData.tmp");
        // Half the length is rounded down to whole blocks, as 760 & ~15 is 752. The remainder
        // still has a valid length, so only its contents show that it is cut off.
        File.WriteAllBytes(aside, whole ? newer : newer[..(newer.Length / 2 & ~15)]);

        game.Kill();
        Assert.Equal([whole ? 8 : 7], game.Profile.PlayerData.UnlockedBuffIds);
        // By the second start the aside file is gone, so the value must now come from the record's
        // own file.
        game.Kill();
        Assert.Equal([whole ? 8 : 7], game.Profile.PlayerData.UnlockedBuffIds);
        Assert.False(File.Exists(aside));
    }

    [Fact]
    public void A_run_that_ended_before_the_flush_doesnt_come_back()
    {
        using var game = new TestGame();
        game.Profile.CombatSaveData = new() { CampaignId = 11 };
        game.Profile.SaveCombatSaveData();
        // The save is only queued at this point, so removing the run has to take back the queued
        // record as well.
        game.Profile.RemoveCombatSaveData();

        game.Restart();

        Assert.Equal(0, game.Profile.CombatSaveData.CampaignId);
    }

    /// <summary>
    /// Reads the constants of PlayerDataFileName by reflection, so a record name added there but
    /// not to AllDataFields fails. Both sides are sorted because order doesn't matter.
    /// </summary>
    [Fact]
    public void No_record_is_left_out() =>
        Assert.Equal(typeof(PlayerDataFileName).GetFields().Select(static name => (string)name.GetRawConstantValue()!).Order(), SaveManager.AllDataFields.Order());

    [Fact]
    public void Testers_leave_no_trace()
    {
        using var game = new TestGame();
        Globals.DontSave = true;
        game.Profile.UnlockBuff(7);
        game.Wait(SaveManager.Instance.Finish());
        // The flag is static and has to be reset for other tests. The restart below then writes
        // the buff, so a change made under the flag stays pending instead of being forgotten.
        Globals.DontSave = false;
        Assert.False(Directory.Exists(game.SaveFolder));

        game.Restart();
        Assert.True(game.Profile.IsBuffUnlocked(7));
    }

    /// <summary>
    /// Gives the gold and the item the same number, so a save that is torn between the two records
    /// shows as an unequal pair. The lists are replaced and not added to, as the tests expect a
    /// single item.
    /// </summary>
    static void Buy(PlayerInfo profile, int number)
    {
        profile.PlayerDataResources.OwnedResources = [new(ResourceId.Gold, number)];
        profile.PlayerDataInventory.OwnedIds = [number];
        profile.SaveResources();
        profile.SaveItems();
    }
}
