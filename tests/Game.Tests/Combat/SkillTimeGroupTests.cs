/*
 * Checks that casting a skill makes the others of its group wait, while skills with group 0 stay
 * independent.
 */
using Game.Combat.SkillSystem;

namespace Game.Tests.Combat;

public class SkillTimeGroupTests
{
    [Fact]
    public void Only_skills_of_one_group_wait_for_each_other()
    {
        var groups = new SkillTimeGroups();
        var (cast, sibling, other, single) = (In(1), In(1), In(2), In(0));
        groups.SetNextTimeCanActive(cast, now: 10);
        groups.SetNextTimeCanActive(single, now: 10);
        // 12.0 is the cast at 10 plus the interval of 2; even the cast skill of group 0 keeps 0.
        Assert.Equal([12.0, 0, 0], new[] { sibling, other, single }.Select(groups.GetNextTimeCanActive));
        groups.ClearActiveTimes();
        Assert.Equal(0, groups.GetNextTimeCanActive(sibling));
    }

    static SkillData In(int group) => new() { TimeGroupId = group, TimeBetweenInGroup = new(2, 2) };
}
