namespace Mislaid.Tables.Combat.Gears;

/// <summary>
/// Five gears that merge into each other. Chapter 0 means owned from the start.
/// Likes are the families that come more often to a bag that holds this one.
/// </summary>
internal sealed record Family(int Id, int FirstGear, int Chapter, Shape Shape, string Tags, Sounds Sounds, int[] Likes, int Angle, params Member[] Members)
{
    public bool IsWeapon => Tags.StartsWith("weapon", StringComparison.Ordinal);

    // Skates run off by themselves.
    public bool IsThrown => Id == 14 || Tags.Contains("throwable", StringComparison.Ordinal);

    public Elemental Element => Enum.GetValues<Elemental>().FirstOrDefault(element => Tags.Split(',').Contains(element.ToString().ToLowerInvariant()));

    public int Gear(int level) => FirstGear + level - 1;

    public string Art(int level) => $"gear-{Id}-{level}";

    /// <summary>Slot 0 is the attack, 1 the synergy, further ones are extras.</summary>
    public int Skill(int level, int slot = 0) => 100000 + 1000 * Id + 100 * level + 10 * slot;
}

/// <summary>A gear's name, and the half sentence of character that ends its description.</summary>
internal sealed record Member(string Name, string Character);

/// <summary>The clips for taking a gear up, laying it down, and for a Keeper who is hit by it.</summary>
internal sealed record Sounds(string PickUp, string Place, string Hit = "Sound_Hit_Soft")
{
    public static readonly Sounds Metal = new("Sound_Gear_PickUp_Metal", "Sound_Gear_Place_Metal", "Sound_Hit_Metal");
    public static readonly Sounds Cloth = new("Sound_Gear_PickUp_Cloth", "Sound_Gear_Place_Cloth");
    public static readonly Sounds Soft = new("Sound_Gear_PickUp_Cloth", "Sound_Gear_Place_Soft");
    public static readonly Sounds Wood = new("Sound_Gear_PickUp", "Sound_Gear_Place_Wood", "Sound_Hit_Wood");
    public static readonly Sounds China = new("Sound_Gear_PickUp", "Sound_Gear_Place_China", "Sound_Hit_China");
    public static readonly Sounds Fruit = new("Sound_Gear_PickUp", "Sound_Gear_Place_Soft");
}
