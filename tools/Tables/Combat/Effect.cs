namespace Mislaid.Tables.Combat;

/// <summary>
/// One effect each, as the cell EffectDatas wants it: type, tag, chance, hit visual, parameters.
/// Damage is given in attacks of the one who hits.
/// </summary>
internal static class Effect
{
    public static string Damage(double attacks, Elemental element = Elemental.Physical, double lifesteal = 0, double chance = 1) =>
        Of("DMG", chance, Visuals.Hit(element), attacks.Cell(), lifesteal.Cell(), element.ToString());

    public static string Poison(double attacks, Elemental element, double seconds, double delay = 0, double interval = 0.5) =>
        Of("POISON", 1, "", attacks.Cell(), "0", element.ToString(), delay.Cell(), interval.Cell(), seconds.Cell());

    /// <summary>Those round whom it hits get a share of it.</summary>
    public static string Blast(double attacks, Elemental element, double radius, double share) =>
        Of("BLAST", 1, Visuals.Hit(element), attacks.Cell(), "0", element.ToString(), radius.Cell(), share.Cell());

    public static string DamageByOwnHealth(double share) => Of("DAMAGEBYMAXHP", 1, Visuals.Hit(Elemental.Physical), share.Cell(), "0", nameof(Elemental.Physical));

    public static string DamageByTargetHealth(double share, Elemental element) => Of("DAMAGEBYTARGETMAXHP", 1, Visuals.Hit(element), share.Cell(), "0", element.ToString());

    /// <summary>Repeats the effect before it, at this strength, on everybody round the target.</summary>
    public static string Around(double scale, double radius) => Of("AOE", 1, "", scale.Cell(), "Circle", radius.Cell(), radius.Cell());

    /// <summary>A share of the caster's health for each point of the gear's power, and one that no power changes.</summary>
    public static string Heal(double perPower, double flat = 0) => Of("HEAL", 1, Visuals.Heal, perPower.Cell(), flat.Cell());

    public static string Shield(double perPower, double flat = 0) => Of("SHIELD", 1, Visuals.Shield, perPower.Cell(), flat.Cell());

    /// <summary>No shield is larger than the health that is left, so this one is just as large.</summary>
    public static string FullShield() => Of("INSTANTSHIELD", 1, Visuals.Shield, "99999999");

    /// <summary>Without seconds it lasts until the skill takes it back; a lasting one outlives its skill.</summary>
    public static string Buff(StatName stat, ModificationType change, double value, double seconds = 0, bool lasting = false, string tag = "") =>
        $"STATBUFF,{tag},1,,{(int)stat},{(int)change},{value.Cell()},{seconds.Cell()},{(lasting ? "true" : "false")}";

    /// <summary>Of a Keeper, against every element: its <see cref="StatName.Defense"/> counts for nothing.</summary>
    public static string Resistance(ModificationType change, double value, double seconds = 0) =>
        Join([.. Enum.GetValues<Elemental>().Select(element => Buff(StatName.PhysicalDamageResistance + (int)element, change, value, seconds))]);

    /// <summary>As much as there is of one stat is added to the other.</summary>
    public static string Feed(StatName from, StatName to) => $"STATCONVERT,buff,1,,{(int)from},{(int)to},false,1,false,{(int)ModificationType.Flat}";

    /// <summary>For the Bag's numbers, which don't see everything that helps.</summary>
    public static string Estimate(double share) => Of("BUFFDPSMOD", 1, "", share.Cell());

    public static string Swap(int from, int to) => Of("SWAPSKILL", 1, "", $"{from}", $"{to}");

    public static string AddTag(string tag) => Of("ADDTAG", 1, "", tag);

    public static string Disguise(int keeper, double seconds) => Of("CHANGEMODEL", 1, "", $"keeper-{keeper}", seconds.Cell());

    public static string Vanish(double seconds) => Of("INVISIBLE", 1, "", seconds.Cell());

    /// <summary>Does nothing, and is seen doing it.</summary>
    public static string Sign(string visual) => Of("NOTHING", 1, visual);

    /// <summary>A picture on the gear for as long as the skill helps it.</summary>
    public static string Mark(string sprite) => Of("MARK", 1, "", sprite);

    public static string Slow(double share, double seconds) => Of("SLOW", 1, "", (-share).Cell(), seconds.Cell());

    public static string Freeze(double seconds, double chance = 1) => Of("FREEZE", chance, "", seconds.Cell());

    public static string Push(double distance) => Of("KNOCKBACK", 1, "", distance.Cell(), "6");

    public static string Gold(int amount) => Of("GOLDGAIN", 1, "", $"{amount}");

    public static string FreeReroll(int amount) => Of("FREEREROLL", 1, "", $"{amount}");

    public static string Upgrade(double chance) => Of("UPGRADE", chance, "");

    /// <summary>The cast skill is taken away after the seconds.</summary>
    public static string Cast(int skill, double chance, double seconds) => Of("CASTSKILL", chance, "", $"{skill}", seconds.Cell(), "true");

    public static string Join(params string[] effects) => string.Join(";", effects.Where(effect => effect != ""));

    static string Of(string type, double chance, string visual, params string[] parameters) =>
        string.Join(",", [type, "", chance.Cell(), visual, .. parameters]);
}
