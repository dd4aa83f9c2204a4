namespace Mislaid.Tables.Combat;

/// <summary>The keys of the few visual effects that tables name, and of the one sprite that no icon shows as it is.</summary>
internal static class Visuals
{
    public const string Heal = "Vfx_Heal";
    public const string Shield = "Vfx_Shield";
    public const string Merge = "Vfx_Merge";

    public const string RedArc = "red-arc";

    public static string Hit(Elemental element) => $"Vfx_Hit_{element}";
}
