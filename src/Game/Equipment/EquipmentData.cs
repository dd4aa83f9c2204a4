namespace Game.EquipmentSystem;

/// <summary>A piece of equipment, or a hero, at one rank of its family. Its id is also a resource id.</summary>
public class EquipmentData : ResourceEntityHasVisual
{
    /// <summary>The family: its members are one ladder of ranks.</summary>
    public int GroupId { get; init; }
    public EquipmentPart Type { get; init; }
    /// <summary>The step inside the rarity.</summary>
    public int RarityLevel { get; init; }
    public int MaxLevel { get; init; }
    /// <summary>The skill that this rank adds to those of the lower ones.</summary>
    public SkillData? PassiveSkill { get; init; }
    public int UpgradeId { get; init; }
    public int AscendId { get; init; }
    public string AscendSkillDescription { get; init; } = "";
    /// <summary>Codes of the items that a fusion needs.</summary>
    public int[] FusionIds { get; init; } = [];
    public bool Fuseable { get; init; }
    public int FuseMaterialRequireCount { get; init; }
    public float Power { get; init; }
    /// <summary>1 for an S-tier item.</summary>
    public int Tier { get; init; }
    public bool IsMaterial { get; init; }
    public RewardPack RevertItems { get; init; } = new(0);
    public string TrackingName { get; init; } = "";

    public string LocalizedAscendSkillDescription => Texts.Get(AscendSkillDescription);
}
