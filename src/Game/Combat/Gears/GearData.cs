namespace Game;

/// <summary>A gear type at one merge level. Shared by all gears of that type; only the merge table adds to it after it is made.</summary>
public partial class GearData
{
    public int Id { get; init; }
    public bool IsActive { get; init; }
    /// <summary>Key of the template from which every gear is made.</summary>
    public string Template { get; init; } = "Templates/Gear";
    public string Name { get; init; } = "";
    public string Description { get; init; } = "";
    public Rarity Rarity { get; init; }
    public Elemental Elemental { get; init; }
    /// <summary>First the rarity as the table writes it, then the tags in lower case.</summary>
    public string[] Tags { get; init; } = [];
    public GearGridData GridData { get; init; } = new();

    public SkillData? ActiveSkillData { get; init; }
    public SkillData[] PassiveSkillData { get; init; } = [];
    public float GearPower { get; init; }
    /// <summary>Thrown rather than swung or shot.</summary>
    public bool IsThrowType { get; init; }
    public bool IdleAimTarget { get; init; }
    public bool HasRecoil { get; init; }

    public GearData? MergeTo { get; internal set; }
    public GearData? MergeFrom { get; internal set; }
    /// <summary>From 1. A gear outside every merge line stays at 1.</summary>
    public int MergeLevel { get; internal set; } = 1;
    /// <summary>The merge line; 0 when it is in none.</summary>
    public int GroupId { get; internal set; }
    /// <summary>How many owned gears of the line count for its weights.</summary>
    public int MaxWeightCount { get; internal set; }
    /// <summary>What owning this gear adds to the chances of merge lines in the gear chest.</summary>
    public IReadOnlyList<WeightData> WeightData { get; internal set; } = [];

    public int SpawnTime { get; init; }
    public bool ShowInAdReward { get; init; }
    /// <summary>Id of the chapter's level that unlocks it.</summary>
    public int UnlockedFromChapter { get; init; }
    /// <summary>1: a new profile owns it.</summary>
    public int UnlockedFromPlayerLevel { get; init; }
    public int AppearCondition { get; init; }
    public int LayoutPoint { get; init; }
    public int SellGold { get; init; }
    public float RecycleValue { get; init; }

    public int UpgradeID { get; init; }
    public int UpgradeLevel { get; init; }
    /// <summary>The family that earns mastery together.</summary>
    public int DeclaredGroupId { get; init; }
    public int MasteryPoint { get; init; }

    public string IconName { get; init; } = "";
    public string SpriteFloatName { get; init; } = "";
    public string AtkSpriteName { get; init; } = "";
    public string SkillIconName { get; init; } = "";
    public string UiIconPath { get; init; } = "";
    public string VideoPreviewPath { get; init; } = "";
    public string MergeAppearVfxName { get; init; } = "";
    public string SynercyDescription { get; init; } = "";
    public string SynercyPreview { get; init; } = "";
    public string Display_Skill5Icon { get; init; } = "";
    public string Display_Skill5SkillID { get; init; } = "";
    public int SupportUiOrder { get; init; }
    public Vector2 DraggingOffset { get; init; }
    public Vector2 IconTopPosition { get; init; }
    public Vector2Int MarkPosition { get; init; }
    public float IconAngleOnInfoPopup { get; init; }

    /// <summary>Names of sounds, or null.</summary>
    public string? PressSfx { get; init; }
    public string? FlyingGearLandSfx { get; init; }
    public string? PlaceSfx { get; init; }
    public string? MergeAppearSfx { get; init; }

    public string LocalizedName => Texts.Get(Name);
    public string LocalizedDescription => Texts.Get(Description);
    public string LocalizedSynercyDescription => Texts.Get(SynercyDescription);

    public bool HasActiveSkill => ActiveSkillData != null;
    public int MasteryId => DeclaredGroupId;
    public int ProgressLevel => UpgradeLevel;

    public bool IsWeapon() => Tags.Contains("weapon");

    /// <summary>Puts the merge level into a text that names it.</summary>
    public string FormatStringWithData(string text) => text.Replace("[gear_level]", MergeLevel.ToString(CultureInfo.InvariantCulture));
}
