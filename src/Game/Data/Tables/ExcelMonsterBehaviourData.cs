/*
 * Carries one behaviour row into MonsterBehaviourRawDatas, as a struct copied on assignment.
 */
namespace Game.Data;

/// <summary>A row of MonsterBehaviourConfig: its fields are the columns.</summary>
public struct ExcelMonsterBehaviourData
{
    public int Id;
    public int Phase;
    /// <summary>
    /// This spelling is the key looked up in the text; renaming it alone would leave 0.
    /// </summary>
    public int Piority;
    public string Condition = "";
    public string ConditionParams = "";
    public string Action = "";
    public string ActionParams = "";
    public float InitialDelay;
    public float Cooldown;
    public float RecoveryTime;
    public string ActiveAnimation = "";
    public float SwingTime;

    public ExcelMonsterBehaviourData() { }
}
