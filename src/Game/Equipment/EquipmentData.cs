namespace Game.EquipmentSystem;

/// <summary>A piece of equipment, or a hero, at one rank of its family. Its id is also a resource id.</summary>
public class EquipmentData : ResourceEntityHasVisual
{
    EquipmentData[]? _group;
    SkillData[]? _passives;
    EquipmentData? _next;
    EquipmentUpgradeData? _upgradeData;
    bool _nextFound;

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

    /// <summary>The rank: what is higher here is the better item.</summary>
    public int CompareRarity => (int)Rarity * 100 + RarityLevel;

    /// <summary>The whole family, this one included, from the lowest rank up.</summary>
    public IReadOnlyList<EquipmentData> Group => _group ??= [.. Database.AllEquipments.Values.Where(other => other.GroupId == GroupId).OrderBy(other => other.CompareRarity)];

    /// <summary>What fusing or ascending makes of it; null at the highest rank.</summary>
    public EquipmentData? Next
    {
        get
        {
            if (_nextFound) return _next;
            _nextFound = true;
            return _next = Group.FirstOrDefault(other => other.CompareRarity > CompareRarity);
        }
    }

    /// <summary>The skills of its own rank and of all lower ones.</summary>
    public IReadOnlyList<SkillData> Passives => _passives ??= [.. Group.Where(other => other.CompareRarity <= CompareRarity).Select(other => other.PassiveSkill).OfType<SkillData>()];

    public EquipmentUpgradeData? UpgradeData => _upgradeData ??= Database.GetEquipmentUpgradeData(UpgradeId);
    /// <summary>Where its levels end.</summary>
    public int HighestLevel => Math.Min(UpgradeData?.Last().Level ?? 1, MaxLevel);
    public bool IsRevertable => RevertItems.Rewards.Count > 0;

    /// <summary>For whoever sees it for the first time: where it is worn, and what it gives at the first level.</summary>
    public string Summary => Texts.Compose(() => string.Join('\n', new[]
    {
        Type.GetPartName(),
        UpgradeData?.Get(0)?.StatModifiers is [{ Value: > 0 } stat, ..] ? string.Create(Globals.Numbers, $"+{GetBaseStatMod() * stat.Value:0.#} {stat.Stat.NameLocalized}") : "",
        LocalizedAscendSkillDescription,
    }.Where(static line => line != "")));

    public string LocalizedAscendSkillDescription => Texts.Get(AscendSkillDescription);

    /// <summary>By what all stats of the item are multiplied.</summary>
    public float GetBaseStatMod() => Tier == 1 ? GlobalConfigs.EquipmentSTierStatScale : 1;
}
