namespace Game;

// What the run tells the statistics. Each wave has two chunks: the shopping, then the fight.
public static partial class Globals
{
    /// <summary>The run's level counts: it is the first time that the player tries it.</summary>
    public static bool ShouldTrackLevel { get; private set; }

    public static string TrackingModeName => IsEventDungeonCampaign ? $"{TrackingServices.DUNGEON}_{EventDungeonCampaign!.Id}" : TrackingServices.MAIN_CAMPAIGN;
    public static int TrackingLevel => IsEventDungeonCampaign ? EventDungeonLevel : Campaign!.Index;

    public static int GetChunk1Number() => Wave * 2 + 1;
    public static int GetChunk2Number() => Wave * 2 + 2;

    /// <param name="chunk">Below 0 for none.</param>
    public static string GetModeContext(int chunk)
    {
        if (chunk < 0) return "";
        var mode = IsEventDungeonCampaign ? $"{TrackingServices.MODE_CONTEXT_DUNGEON}_{EventDungeonCampaign!.Id}" : TrackingServices.MODE_CONTEXT_MAIN;
        return WendleServices.WendleServices.GetEvtModeContext(mode, TrackingLevel, chunk);
    }

    public static void TrackFTUEStep(string stepKey)
    {
        Log.Info($"[FTUE Tracking] Step: {stepKey}");
        TrackingServices.SendTutorialStep(stepKey);
    }

    public static void TrackHandUsage() => TrackingServices.IncrementHandUsage();
    public static void ResetChunk() => TrackingServices.ResetChunk();
}
