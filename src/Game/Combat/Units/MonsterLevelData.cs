/*
 * Carries one level's base values, which MonsterData multiplies by its class's scales.
 */
namespace Game;

public class MonsterLevelData
{
    public int Level { get; init; }
    public float Hp { get; init; }
    public float Atk { get; init; }
    public float Res { get; init; }
    public float AtkInterval { get; init; }
}
