/*
 * Holds one spawn row as a struct, so assigning it copies the fields.
 */
namespace Game.Data;

/// <summary>A row of SpawnConfig: its fields are the columns.</summary>
public struct ExcelSpawnData
{
    public int Spawn_Group_ID;
    public int Spawn_ID;
    public int Monster_ID;
    public string Portal_ID = "";
    public int Distribution_type;
    public int Group_Unit;
    public int Group_count;
    public float Group_interval;
    public int Monster_Level;
    public float Start_time;
    public float End_Time;
    public float Loop_Interval;
    public float AtkModifier;
    public float HpModifier;
    public float SpawnXOffsetPerUnit;
    public float SpawnRandomYFactor;

    /// <summary>
    /// Field initializers in a struct need a declared constructor; default values and new array
    /// elements skip it and leave Portal_ID null.
    /// </summary>
    public ExcelSpawnData() { }
}
