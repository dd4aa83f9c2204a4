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

    static LockConditionData Read(string text) => text.Split(' ') is [var join, var kind, var number]
        ? new() { conditionOperator = Enum.Parse<ConditionOperator>(join), lockCondition = Enum.Parse<LockCondition>(kind), intValue = int.Parse(number) }
        : throw new FormatException(text);
}
