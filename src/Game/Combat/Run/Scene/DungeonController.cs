namespace Game.Combat;

/// <summary>Makes sure that there is a run to be played: the chosen one, else the saved one, else the one that is set here.</summary>
public class DungeonController : Component
{
    public int overrideCampaignId { get; init; } = Database.AllCampaigns[0].Id;
    /// <summary>From 0.</summary>
    public int overrideWave { get; init; }
    /// <summary>Without it the scene always begins anew.</summary>
    public bool loadSave { get; init; } = true;

    public virtual void CheatInstantLose() { }

    protected override void OnCreate()
    {
        // Whoever watches a fight touches nothing.
        Engine.Current.Platform.KeepsScreenAwake = true;
        Database.Initialize();
        if (Globals.GetCurrentCampaign() is not null) return;
        if (!loadSave) CombatSaveManager.ClearSave();
        var saved = CombatSaveManager.HasSave ? CombatSaveManager.Load() : null;
        var campaign = Database.AllCampaigns.Single(campaign => campaign.Id == (saved?.CampaignId ?? overrideCampaignId));
        Globals.SetCampaign(campaign, saved?.WaveReached ?? 0, isContinuing: false);
        while (Globals.Wave < overrideWave && !Globals.IsLastLevel) Globals.IncreaseWave();
        Globals.ProgressResource = Globals.PlayerInfo.GetMainCampaignProgressEntity();
    }

    protected override void OnDestroy()
    {
        Engine.Current.Platform.KeepsScreenAwake = false;
        Globals.ClearAllBuff();
    }
}
