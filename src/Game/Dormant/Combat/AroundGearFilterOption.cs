namespace Game.Combat.SkillSystem;

/// <summary>Which neighbours of a gear's cells count.</summary>
public record struct AroundGearFilterOption(bool IncludeDiagonal, bool IncludeUp, bool IncludeDown, bool IncludeLeft, bool IncludeRight)
{
    public static readonly AroundGearFilterOption Default = new(false, true, true, true, true);

    /// <summary>Some of "up,down,left,right"; an empty text means all four.</summary>
    public static AroundGearFilterOption FromStr(string? text)
    {
        if (string.IsNullOrEmpty(text)) return Default;
        var directions = text.Split(',');
        return new(false, directions.Contains("up"), directions.Contains("down"), directions.Contains("left"), directions.Contains("right"));
    }
}
