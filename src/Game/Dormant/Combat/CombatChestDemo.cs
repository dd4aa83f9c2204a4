namespace Game.Combat;

/// <summary>A chest that sometimes holds one item more.</summary>
public static class CombatChestDemo
{
    const int Usual = 3;

    public static int GetNumberItems() => Usual + (Helper.Roll100((int)(Globals.PlayerInfo.GetStat(StatName.ExtraItemRate)?.Value ?? 0)) ? 1 : 0);
}
