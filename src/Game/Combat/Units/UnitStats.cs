namespace Game.Combat;

/// <summary>The stats of those who fight. Their factors begin at 1: at 0 they would be harmless, and deaf to all help.</summary>
public class UnitStats : SimpleStatHolder
{
    static readonly StatDefault[] Factors =
    [
        new(StatName.Attack, 1), new(StatName.AttackSpeed, 1), new(StatName.HealingProficiency, 1), new(StatName.ShieldingProficiency, 1), new(StatName.MoveSpeed, 1),
    ];

    public UnitStats() => InitList = Factors;
}
