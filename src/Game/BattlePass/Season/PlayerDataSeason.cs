namespace Game.BattlePass;

/// <summary>The season in the profile, so that what was claimed and what came of it are saved together.</summary>
public class PlayerDataSeason
{
    public BattlePassPayload? BattlePass;
}
