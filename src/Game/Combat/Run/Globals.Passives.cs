namespace Game;

// Skills that go along into every run.
public static partial class Globals
{
    /// <summary>What equipment, talents and dungeon levels give to the player's unit.</summary>
    public static List<PlayerSkillData> PlayerPassives { get; } = [];

    /// <param name="source">Who takes it back with <see cref="RemovePlayerBuffs"/>.</param>
    public static void AddPlayerBuff(SkillData skillData, object? source) => PlayerPassives.Add(new(source, skillData));

    public static void RemovePlayerBuffs(object source) => PlayerPassives.RemoveAll(passive => source.Equals(passive.Source));
}
