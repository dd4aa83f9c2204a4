namespace Game.Data;

/// <summary>A row of PlayerExpConfig: its fields are the columns.</summary>
public sealed class ExelPlayerExpData
{
    public int Level;
    public int Exp;
}
