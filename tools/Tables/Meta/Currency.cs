namespace Mislaid.Tables.Meta;

/// <summary>The currencies that other tables speak of by name. <see cref="Currencies"/> tells what each is.</summary>
public static class Currency
{
    public const int Gold = 101;
    public const int PocketChange = 102;
    public const int Gems = 103;
    public const int ToolPattern = 106;
    public const int CoatPattern = 107;
    public const int HatPattern = 108;
    public const int CharmPattern = 109;
    public const int SilverKey = 113;
    public const int GoldKey = 114;
    public const int Badge = 221;
    public const int Experience = 300;
    public const int Energy = 301;
    public const int AdvertTicket = 302;
    public const int SofaTicket = 401;
    public const int TowerTicket = 402;
    public const int TrialTicket = 403;
    public const int EpicParcel = 651;
    public const int LegendParcel = 652;
    public const int MythicParcel = 653;
    public const int PassPoints = 703;

    /// <summary>The keepsake with which a hero (1 to 4) ascends.</summary>
    public static int Keepsake(int hero) => 221 + hero;

    /// <summary>The card of a gear family, 1 to 16.</summary>
    public static int GearCard(int family) => 600 + family;

    /// <summary>A trial's material of tier 1 to 3.</summary>
    public static int Material(Element element, int tier) => 500 + 3 * (int)element + tier;
}
