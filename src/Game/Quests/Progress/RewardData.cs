/*
 * Names one reward of a milestone by its Id, with its Value.
 */
namespace Game.ProgressPointSystem;

public class RewardData
{
    public int Id { get; init; }
    public int Value { get; init; }
}
