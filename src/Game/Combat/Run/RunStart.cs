namespace Game.Combat;

/// <summary>Who starts first in the scene of a run.</summary>
static class RunStart
{
    public const int Pools = -40, Passives = -30, Shops = -20, Bag = -10;
}
