namespace Game.Combat;

/// <summary>What is told when the first chapter is won.</summary>
public sealed class FightPhaseEndWaveScenario(BossRedIntroduction bossRedIntroduction) : Component
{
    public async Task Play()
    {
        if (Globals.IsLastLevel && Globals.GetCurrentCampaign()!.Id == Database.AllCampaigns[0].Id) await bossRedIntroduction.Play();
    }
}
