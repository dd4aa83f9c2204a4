namespace Game;

// The two tracks of talents. Learning one is done in steps by whoever sells it: pay, count, apply.
public partial class PlayerInfo
{
    /// <summary>A talent was learnt on track 0 or 1.</summary>
    public event Action<int>? OnTalentUpgraded;

    /// <summary>The order of the last normal talent learnt; -1 before the first.</summary>
    public int GetTalent0Progress() => PlayerData.TalentProgress0;
    /// <summary>The order of the last special talent learnt; -1 before the first.</summary>
    public int GetTalent1Progress() => PlayerData.TalentProgress1;

    public void IncreaseTalent0Progress()
    {
        var talent = FindCurrent<TalentDataNormal>();
        var progress = ++PlayerData.TalentProgress0;
        AnnounceTalent(0, progress);
        TrackingServices.SendTalentUpgraded(progress + 1, ParseTalentIdToJson(talent), ParseTalentUpgradeCostToJson(talent));
    }

    public void IncreaseTalent1Progress()
    {
        var talent = FindCurrent<TalentDataSpecial>();
        var progress = ++PlayerData.TalentProgress1;
        AnnounceTalent(1, progress);
        TrackingServices.SendSpecialTalentUpgraded(progress + 1, ParseTalentIdToJson(talent), ParseTalentUpgradeCostToJson(talent));
    }

    public void ApplyTalentNormalEffect(TalentDataNormal talent) => ApplyTalent(talent);
    public void ApplyTalentSpecialEffect(TalentDataSpecial talent) => ApplyTalent(talent);

    /// <summary>The next talent of some track can be learnt now.</summary>
    public bool HasTalentUpgrade() => FindCurrent<TalentDataNormal>() is { Upgradeable: true } || FindCurrent<TalentDataSpecial>() is { Upgradeable: true };

    public void SaveTalent() => SavePlayerData();

    public static string ParseTalentUpgradeCostToJson(TalentData? talent) =>
        talent is null ? "{}" : WendleServices.WendleServices.CostToJson(talent.UpgradeCosts, cost => (cost.Id, cost.Value));

    public static string ParseTalentIdToJson(TalentData? talent) => talent?.TrackingName ?? "unknown";

    // What quests count.
    partial void TrackTalentUpgraded(int track);
    partial void TrackTalentProgressReached(int track, int progress);

    void InitializeTalents()
    {
        foreach (var talent in Database.AllTalents)
            if (talent.IsUpgraded) ApplyTalent(talent);
    }

    static T? FindCurrent<T>() where T : TalentData => Database.AllTalents.OfType<T>().FirstOrDefault(talent => talent.IsCurrent);

    void AnnounceTalent(int track, int progress)
    {
        OnTalentUpgraded?.Invoke(track);
        TrackTalentUpgraded(track);
        TrackTalentProgressReached(track, progress);
        SaveTalent();
    }

    void ApplyTalent(TalentData talent)
    {
        foreach (var stat in talent.StatDatas) GetStat(stat.Id)?.AddModifier(new(stat.Value, ModificationType.Flat, talent));
        ApplySkillToStat(Database.AllSkills.GetValueOrDefault(talent.SkillId), talent);
        TriggerStatChanged();
    }
}
