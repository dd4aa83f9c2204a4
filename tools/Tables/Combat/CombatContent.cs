namespace Mislaid.Tables.Combat;

/// <summary>Everything that fights, and every run it fights in.</summary>
public static class CombatContent
{
    public static void AddTo(ContentFiles files)
    {
        Rules.AddTo(files);
    }
}
