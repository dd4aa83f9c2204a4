namespace Game.Data;

/// <summary>A row of CharacterSpecialUpgradeConfig: its fields are the columns.</summary>
public sealed class ExcelCharacterSpecialUpgradeData
{
    public int ID;
    public int EQM_ID;
    public int Level_Unlock;
    public int Skill_ID;
}
