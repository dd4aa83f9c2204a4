/*
 * Turns a row's condition text into an object that the controller asks before it chooses the row.
 * A leading NOT becomes IsNegative, and the word after it picks the condition. Upper and lower
 * case count the same.
 */
namespace Game.Combat;

/// <summary>Reads conditions as "LESSHP" or "NOT LESSHP". What it doesn't know is always true.</summary>
public static class MonsterBehaviourConditionFactory
{
    public static MonsterBehaviourCondition Create(MonsterBehaviourController controller, string condition, string conditionParams)
    {
        var words = condition.Split(' ');
        var isNegative = words[0].Equals("NOT", StringComparison.OrdinalIgnoreCase);
        // "NOT LessHp" gives LESSHP from the second word, "LessHp" from the first.
        var keyword = words[isNegative ? 1 : 0].ToUpperInvariant();
        return keyword switch
        {
            "PLAYERINRANGE" or "PLAYERINRANGEX" => new PlayerInRangeCondition(controller.Object, Number(), keyword[^1] == 'X') { IsNegative = isNegative },
            "LESSHP" => new LessHpCondition(controller.Object.Require<Health>(), Number()) { IsNegative = isNegative },
            "GREATERHP" => new GreaterHpCondition(controller.Object.Require<Health>(), Number()) { IsNegative = isNegative },
            _ => new EmptyCondition(),
        };

        // Called only by the branches that need a number, so the parameters of an unknown
        // condition are never parsed.
        float Number() => float.Parse(conditionParams, CultureInfo.InvariantCulture);
    }
}
