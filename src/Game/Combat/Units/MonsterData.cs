namespace Game;

/// <summary>A monster of the monster table. Never changes.</summary>
public partial class MonsterData
{
    public int Id { get; init; }
    public string Name { get; init; } = "";
    public string ModelPath { get; init; } = "";
    public string MonsterType { get; init; } = "";
    public MonsterClassData Class { get; init; } = new();
    public Elemental Elemental { get; init; }

    public float StepLong { get; init; }
    public float StepSpeed { get; init; }
    public float StepCD { get; init; }
    public float Speed { get; init; } = 10;
    /// <summary>Name of the rhythm in which it walks; empty for a steady pace.</summary>
    public string MovementCurve { get; init; } = "";
    /// <summary>Every monster draws its reach between the two.</summary>
    public float AttackRangeMin { get; init; }
    public float AttackRangeMax { get; init; }

    public int ActiveSkillId { get; init; }
    /// <summary>Skill ids, separated by commas.</summary>
    public string PassiveSkillIds { get; init; } = "";
    /// <summary>0: walks and attacks. Otherwise the id of the behaviour that drives it.</summary>
    public int BehaviourId { get; init; }

    public bool HasBossBar { get; init; }
    public float Scale { get; init; } = 1;
    public int DamageTextFontSize { get; init; }
    public float HpBarScale { get; init; } = 1;
    public Vector2 HpBarOffset { get; init; } = new(0, 3.8f);
    public Vector2 ColliderOffset { get; init; } = new(0, 1.5f);
    public Vector2 ColliderSize { get; init; } = new(2, 3);
    public Vector2 FloatingTextOffset { get; init; } = new(.2f, .75f);
    public string SpawnVfxName { get; init; } = "";
    public float SpawnVfxDuration { get; init; }
    /// <summary>Names of sounds, one of which is heard at its death.</summary>
    public IReadOnlyList<string> DeathSfxs { get; init; } = [];

    /// <summary>Resistances are shares: 0.3 takes away 30 %.</summary>
    public float KnockbackResistance { get; init; }
    public float KnockbackResistanceCooldown { get; init; }
    public float StunResistance { get; init; }
    public float StunResistanceCooldown { get; init; }
    public float FireDamageResistance { get; init; }
    public float IceDamageResistance { get; init; }
    public float ElectricDamageResistance { get; init; }
    public float PlantDamageResistance { get; init; }

    /// <summary>Its share of the wave's gold.</summary>
    public float GoldDropWeight { get; init; }

    /// <summary>Maximum health at a level, rounded down.</summary>
    public int GetMaxHp(int level, float spawnHpScale) => (int)MathF.Floor(Database.AllMonsterLevels[level].Hp * Class.HpScale * spawnHpScale);
}
