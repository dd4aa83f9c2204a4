namespace Mislaid.Tables.Combat;

/// <summary>The keys of the few visual effects that tables name, and of the one sprite that no icon shows as it is.</summary>
internal static class Visuals
{
    public const string Heal = "Vfx_Heal";
    public const string Shield = "Vfx_Shield";

    public const string Alarm = "Vfx_Alarm";

    public const string RedArc = "red-arc";

    /// <summary>Where a gear of this level comes out of a merge.</summary>
    public static string Merge(int level) => $"Vfx_Merge_{level}";
    /// <summary>A gear that helps from inside the Bag looks out.</summary>
    public static string Appear(string art) => $"Vfx_Appear_{art}";
    public static string Cast(Elemental element) => $"Vfx_Cast_{element}";
    public static string Hit(Elemental element) => $"Vfx_Hit_{element}";
}
