namespace Game;

/// <summary>A skill that a hero gains at a level.</summary>
public class SpecialUpgradeData
{
    public int Id { get; init; }
    public int EquipmentId { get; init; }
    public int LevelUnlock { get; init; }
    public int SkillId { get; init; }
    public List<ResourceRequireData> UpgradeRequires { get; init; } = [];

    public SkillData SkillData => Database.GetSkillData(SkillId);
}
