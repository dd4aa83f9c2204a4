namespace Game;

/// <summary>A trait of the trait shop at one of its levels. The rows of a group are the levels of one trait.</summary>
public partial class BuffData
{
    public int Id { get; init; }
    public IReadOnlyList<SkillData> SkillDatas { get; init; } = [];
    public string IconName { get; init; } = "";
    public string Name { get; init; } = "";
    public string Description { get; init; } = "";
    public int Price { get; init; }
    /// <summary>From 0.</summary>
    public int Level { get; init; }
    public int Weight { get; init; }
    public int GroupId { get; init; }
    public Rarity Rarity { get; init; }
    /// <summary>Name of a sound, or null.</summary>
    public string? SelectedSfx { get; init; }
    public bool DisplayOnAcquired { get; init; }
    public int DisplayOrder { get; init; }
    public int LevelIDUnlock { get; init; }
    /// <summary>0: unlocked from the beginning.</summary>
    public int CampaignIDUnlock { get; init; }
    public float DpsMod { get; init; }
    public string[] BuffGearTags { get; init; } = [];
    public string SynergyText { get; init; } = "";
    public bool InMainCampaign { get; init; } = true;
    public bool InDungeon { get; init; } = true;

    public string LocalizedName => Texts.Get(Name);
    public string LocalizedDescription => Texts.Get(Description);
    public string LocalizedSynergyText => Texts.Get(SynergyText);

    public float GetSortingOrder() => DisplayOrder;
}
