namespace Mislaid.Tables.Combat;

/// <summary>The keys of the few visual effects that tables name, and of the sprites that no icon shows as they are.</summary>
internal static class Visuals
{
    public const string Heal = "Vfx_Heal";
    public const string Shield = "Vfx_Shield";

    /// <summary>Somebody has lost the thread.</summary>
    public const string Puzzled = "Vfx_Puzzled";

    /// <summary>Somebody in the Bag was picked out.</summary>
    public const string Praised = "Vfx_Praised";

    public const string Alarm = "Vfx_Alarm";

    public const string Stomp = "Vfx_Stomp";

    public const string RedArc = "red-arc";
    public const string Pillow = "pillow";

    /// <summary>These have recipes of their own in skills.json.</summary>
    public static readonly string[] Drawn = [RedArc, Pillow];

    /// <summary>Where a gear of this level comes out of a merge.</summary>
    public static string Merge(int level) => $"Vfx_Merge_{level}";
    /// <summary>A gear that helps from inside the Bag looks out.</summary>
    public static string Appear(string art) => $"Vfx_Appear_{art}";
    public static string Cast(Elemental element) => $"Vfx_Cast_{element}";
    public static string Hit(Elemental element) => $"Vfx_Hit_{element}";
}
