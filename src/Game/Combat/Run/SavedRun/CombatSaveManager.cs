#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

/// <summary>Keeps the run that can be continued.</summary>
public static class CombatSaveManager
{
    public static bool HasSave => throw new NotImplementedException();

    public static CombatSaveData? Load() => throw new NotImplementedException();
    public static void Save() => throw new NotImplementedException();
    public static void ClearSave() => throw new NotImplementedException();
    public static void SaveCampaignProgress(int campaignId, int waveReached) => throw new NotImplementedException();
}
