namespace Game.Combat;

public partial class GearStatusVFX
{
    /// <summary>Counts what has befallen the gear instead of its buffs.</summary>
    public void FetchVFXbaseOnStatus()
    {
        Log.Info($"Fetching VFX based on status {Object.Name}");
        VFXLevel = Object.Require<StatusManager>().StatusCount;
    }

    /// <summary>When the frame is over and all that came in it is counted.</summary>
    public async Task LatePlaySynergyVFX(int value)
    {
        await Frame.End();
        PlaySynergyEffect(value > 0);
    }
}
