/*
 * Measures from self to the first unit of TeamA; without one the answer is false, even when
 * negated.
 */
namespace Game.Combat;

/// <param name="onlyX">The distance along the lane alone.</param>
public sealed class PlayerInRangeCondition(SceneObject self, float requireDistance, bool onlyX) : MonsterBehaviourCondition
{
    public override bool IsConditionOk()
    {
        var players = ListUnits.GetByTeam(Team.TeamA).Units;
        if (players.Count == 0) return false;
        var way = players[0].Object.WorldPosition - self.WorldPosition;
        // The comparison binds before !=, so IsNegative turns it round: 3 away with 5 required
        // gives true, negated false.
        return (onlyX ? MathF.Abs(way.X) : way.Length()) <= requireDistance != IsNegative;
    }
}
