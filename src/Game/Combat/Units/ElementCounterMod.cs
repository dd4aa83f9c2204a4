namespace Game;

/// <summary>What an attacking element (row) does to a defending one (column). Above 0 a hit is effective.</summary>
public class ElementCounterMod(float[][] modTable)
{
    readonly float[][] _modTable = modTable;

    public float GetMod(Elemental attacker, Elemental defender) => _modTable[(int)attacker][(int)defender];
    public float[] GetMod(Elemental attacker) => _modTable[(int)attacker];
}
