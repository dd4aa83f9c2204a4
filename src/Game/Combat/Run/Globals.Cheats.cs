namespace Game;

// The short way through a run, for testers. No screen of the game leads here.
public static partial class Globals
{
    /// <summary>All waves that are left give what they give, and the run is won.</summary>
    public static async Task CheatInstantWin()
    {
        var rewardPhase = Scenes.Active.Root.GetInChildren<RewardPhase>(includeInactive: true)!;
        if (GamePhase == GamePhase.Fight)
        {
            // Nobody is told: the next phase never comes.
            _gamePhase = GamePhase.Prepare;
            FightPhase.Instance!.BreakOff();
            TrackChunk2End();
        }
        else await Frame.Until(() => rewardPhase.CurrentPhase is not (RewardPhase.Phase.None or RewardPhase.Phase.Enter));
        ClaimWinWaveRewardPack();
        for (; !IsLastLevel; ClaimWinWaveRewardPack())
        {
            Wave++;
            await rewardPhase.CheatReceiveLevelReward(Level);
        }
        await FightPhase.Instance!.ShowVictory();
    }
}
