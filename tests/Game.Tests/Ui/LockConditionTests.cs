/*
 * Checks how lists of lock conditions decide whether a feature is open, in three places: the plain
 * resolver, the controller that reports changes, and the home's FeatureUI. Read turns the short
 * texts of the test data into conditions for all three. The resolver folds from left to right and
 * starts from true, so a leading Or is true whatever follows it, and in "And 5, Or wave 10, And 4"
 * the last And has the final word. FeatureUI differs: its first condition stands for itself, and
 * being in chapter 3 doesn't yet meet WinChapterLevel 3.
 */
namespace Game.Tests.Ui;

public class LockConditionTests
{
    /// <summary>Conditions are written as operator, kind and number; the player is in chapter 3 and has reached wave 10.</summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("And WinChapterLevel 3", true)]
    [InlineData("And WinChapterLevel 4", false)]
    [InlineData("And WaveReachedInCurrentCampaign 11", false)]
    [InlineData("And WinChapterLevel 5, Or WaveReachedInCurrentCampaign 10", true)]
    [InlineData("And WinChapterLevel 5, Or WaveReachedInCurrentCampaign 10, And WinChapterLevel 4", false)]
    [InlineData("Or WinChapterLevel 9", true)]
    [InlineData("And PlayerLevel 1", false)]
    [InlineData("Or PlayerLevel 1", true)]
    public void Conditions_fold_from_left_to_right(string conditions, bool unlocked) =>
        Assert.Equal(unlocked, FeatureLockConditionResolver.Resolve([.. conditions.Split(", ", StringSplitOptions.RemoveEmptyEntries).Select(Read)], chapter: 3, wave: 10));

    [Theory]
    [InlineData("And WinChapterLevel 2", "locked unlocked")]
    [InlineData("And WaveReachedInCurrentCampaign 4", "locked unlocked")]
    [InlineData("And WinChapterLevel 2, Or WaveReachedInCurrentCampaign 4", "locked unlocked unlocked")]
    public void A_controller_looks_again_when_what_it_asks_about_changes(string conditions, string expected)
    {
        using var game = new TestGame();
        List<string> heard = [];
        var controller = new FeatureUnlockController([.. conditions.Split(", ").Select(Read)]);
        controller.OnLockedEvent += () => heard.Add("locked");
        controller.OnUnlockedEvent += () => heard.Add("unlocked");
        Scenes.Persistent.Add(new SceneObject { controller });
        // The first look happens at the start and finds the feature locked in all three cases.
        game.Step(2);
        // Reaching wave 4 wakes the controllers that ask about waves; the one that asks about
        // chapters alone stays silent.
        game.Profile.SetWaveReachInCurrentMainCampaign(4);
        game.Step(2);
        // With both kinds in the list the feature is already open, yet "unlocked" is told again:
        // each look reports its result, not just a change.
        game.Profile.IncreaseMainCampaignProgress();
        controller.Object.Destroy();
        game.Step(2);
        // The controller is gone, so this further progress must add nothing to what was heard.
        game.Profile.IncreaseMainCampaignProgress();
        Assert.Equal(expected, string.Join(' ', heard));
    }

    /// <summary>The buttons of the home have rules of their own: a chapter must be won, and the first operator doesn't count.</summary>
    [Theory]
    [InlineData("And WinChapterLevel 2", true)]
    [InlineData("And WinChapterLevel 3", false)]
    [InlineData("And WinChapterLevel 3, Or WaveReachedInCurrentCampaign 10", true)]
    [InlineData("And WinChapterLevel 2, Or WinChapterLevel 9, And WinChapterLevel 9", false)]
    [InlineData("Or PlayerLevel 1", false)]
    [InlineData("And HasCurrentCampaignSave 0", true)]
    public void A_feature_opens_in_chapter_3_at_wave_10(string conditions, bool opens)
    {
        using var game = new TestGame();
        // Two steps forward lead to the third chapter, AllCampaigns[2], whose wave is then set to
        // 10.
        game.Profile.IncreaseMainCampaignProgress();
        game.Profile.IncreaseMainCampaignProgress();
        game.Profile.UpdateMainCampaignProgress(Database.AllCampaigns[2].Id, 10);
        var feature = new FeatureUI { featureName = "Kettle", checkOnStart = false };
        feature.SetLockConditions([.. conditions.Split(", ").Select(Read)]);
        Assert.Equal(opens, feature.IsConditionUnlockOk(out _, out _));
    }

    /// <summary>
    /// Takes exactly three words: "And WinChapterLevel 3" gives the operator, the kind and the
    /// number 3. Anything else throws, so a typing error in the test data can't pass as a
    /// condition.
    /// </summary>
    static LockConditionData Read(string text) => text.Split(' ') is [var join, var kind, var number]
        ? new() { conditionOperator = Enum.Parse<ConditionOperator>(join), lockCondition = Enum.Parse<LockCondition>(kind), intValue = int.Parse(number) }
        : throw new FormatException(text);
}
