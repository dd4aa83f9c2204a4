namespace Game;

/// <summary>Decides whether a part of the interface is open to the player.</summary>
public static class FeatureLockConditionResolver
{
    public static bool Resolve(IReadOnlyList<LockConditionData> conditions) =>
        Resolve(conditions, Globals.PlayerInfo.GetMainCampaignProgress(), Globals.PlayerInfo.GetWaveReachedInCurrentMainCampagin());

    /// <param name="chapter">The one that the player has come to.</param>
    /// <param name="wave">The highest one reached in it.</param>
    public static bool Resolve(IReadOnlyList<LockConditionData> conditions, int chapter, int wave)
    {
        // From left to right, beginning with "open": so a first condition joined by "or" never locks.
        var unlocked = true;
        foreach (var condition in conditions)
        {
            var holds = condition.lockCondition switch
            {
                LockCondition.WinChapterLevel => chapter >= condition.intValue,
                LockCondition.WaveReachedInCurrentCampaign => wave >= condition.intValue,
                _ => false,
            };
            unlocked = condition.conditionOperator == ConditionOperator.Or ? unlocked || holds : unlocked && holds;
        }
        return unlocked;
    }

    public static bool CheckChapterProgressCondition(int chapter) => Globals.PlayerInfo.GetMainCampaignProgress() >= chapter;
    public static bool CheckWaveReachedInCurrentCampaign(int wave) => Globals.PlayerInfo.GetWaveReachedInCurrentMainCampagin() >= wave;
}
