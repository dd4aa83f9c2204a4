namespace Game;

// Skills that go along into every run.
public static partial class Globals
{
    /// <summary>What equipment, talents and dungeon levels give to the player's unit.</summary>
    public static List<PlayerSkillData> PlayerPassives { get; } = [];

    /// <param name="source">Who takes it back one day.</param>
    public static void AddPlayerBuff(SkillData skillData, object? source) => PlayerPassives.Add(new(source, skillData));
}
