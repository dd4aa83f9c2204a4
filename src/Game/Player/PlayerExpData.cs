namespace Game;

/// <summary>The experience that each player level takes. The table has a row for level 0, but nobody is below 1.</summary>
public class PlayerExpData(int[] levelExps)
{
    readonly int[] _levelExps = levelExps;

    public int LevelMax { get; } = levelExps.Length - 1;

    public int GetLevel(int exp)
    {
        for (var level = 1; level <= LevelMax; level++)
            if (_levelExps[level] > exp) return level - 1;
        return Math.Max(LevelMax, 0);
    }

    public int GetExpTarget(int level) => _levelExps[Math.Clamp(level, 0, LevelMax)];
}
