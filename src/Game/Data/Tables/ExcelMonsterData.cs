/*
 * Carries one monster row from MonsterConfig into MonsterRawDatas, with sizes and offsets left as
 * text for whoever reads them.
 */
namespace Game.Data;

/// <summary>A row of MonsterConfig: its fields are the columns.</summary>
public sealed class ExcelMonsterData
{
    public int ID;
    public string Asset = "";
    public string Name = "";
    public string Mons_type = "";
    public int Class_ID;
    public float Step_long;
    public float Step_speed;
    public float Step_CD;
    /// <summary>
    /// Text among float columns: a bare 1.5 is refused here but accepted by Step_speed.
    /// </summary>
    public string Speed = "";
    public string MovementCurve = "";
    public float AttackRangeMin;
    public float AttackRangeMax;
    public int SkillActive_ID;
    public string SkillPassive_ID = "";
    public string Elemental = "";
    public int Behaviour_ID;
    /// <summary>
    /// No default is set, so a row without this column has a scale of 0, not 1.
    /// </summary>
    public float Scale;
    public int DamageTextFontSize;
    public bool HasBossBar;
    public string ColliderOffset = "";
    public string ColliderSize = "";
    public string HpBarSize = "";
    public string HpBarOffset = "";
    public string FloatingTextOffset = "";
    public string SpawnVfx = "";
    public float SpawnVfxDuration;
    /// <summary>
    /// This and the resistances below stay 0 when their cells are empty, and no range is checked
    /// while reading.
    /// </summary>
    public float KnockbackResistance;
    public float KnockbackResCD;
    public float StunResistance;
    public float StunResCD;
    public float FireDamageResistance;
    public float IceDamageResistance;
    public float ElectricDamageResistance;
    public float PlantDamageResistance;
    public float GoldDropWeight;
    public string DeathSfx = "";
}
