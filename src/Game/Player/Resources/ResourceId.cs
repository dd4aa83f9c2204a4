namespace Game;

/// <summary>The resources that the game itself names. All others are the tables' own.</summary>
public static class ResourceId
{
    public const int Gold = 101;
    /// <summary>Gold of the current run.</summary>
    public const int CombatGold = 102;
    public const int Gems = 103;
    public const int SilverKey = 113;
    public const int GoldKey = 114;
    public const int Exp = 300;
    public const int Energy = 301;
    public const int AdsTicket = 302;
    public const int BattlePassPoint = 703;
}
