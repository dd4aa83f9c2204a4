/*
 * Holds the rows for monsters, their behaviours, and the shared class, level, element and stat
 * tables against rules that the fights rely on. Check runs three steps over the tables in game,
 * and none passes a result to the next. A rule usually gets a column to blame, a test for the row
 * and the sentence to show when the test fails. Rules on a whole table pass a finished bool
 * instead. AttacksByItself and Keyword are small helpers for single rules.
 */
namespace Mislaid.ContentCheck.Rules;

/// <summary>The Keepers, and the numbers that all fights share.</summary>
sealed class MonsterRules(GameContent game)
{
    /// <summary>
    /// In capitals because Keyword turns a condition into capitals before it is looked up here.
    /// </summary>
    static readonly string[] Conditions = ["PLAYERINRANGE", "PLAYERINRANGEX", "LESSHP", "GREATERHP"];
    /// <summary>
    /// Compared with Action exactly as it is written in the row, so "cast" in small letters is
    /// refused.
    /// </summary>
    static readonly string[] Actions = ["CAST", "PHASE", "MOVETOENEMY", "MOVEBY"];
    static readonly StatName[] FactorsOfThePlayer = [StatName.Attack, StatName.MaxHealth, StatName.AttackSpeed, StatName.HealingProficiency, StatName.ShieldingProficiency];

    public void Check()
    {
        CheckMonsters();
        CheckBehaviours();
        CheckNumbers();
    }

    /// <summary>
    /// SkillPassive_ID may list several ids, and Split keeps blanks: "12, 13" gives "12" and " 13".
    /// </summary>
    void CheckMonsters()
    {
        var monsters = game.Monsters;
        monsters.MustName(monster => monster.Asset, game.Sprites);
        monsters.MustName(monster => monster.Name, game.Titles);
        monsters.MayName(monster => monster.SkillPassive_ID.Split(','), game.Skills.Ids);
        monsters.MayName(monster => monster.Behaviour_ID, game.Behaviours.Ids);
        // The folder is put only before a curve that is given, or an empty cell would turn into
        // the bare folder path.
        monsters.MustName(monster => monster.MovementCurve == "" ? "" : "ScriptableObjects/MonsterMovementCurves/" + monster.MovementCurve, game.Templates);
        monsters.MayName(monster => monster.SpawnVfx, game.Templates);

        // With Behaviour_ID 0 no behaviour row casts for the Keeper, so its active skill has to do
        // the fighting alone.
        monsters.Where(monster => monster.Behaviour_ID == 0).Must(monster => monster.SkillActive_ID, AttacksByItself,
            "must be a skill that casts by itself (no ManualCast) at \"player\" or \"enemy.default\", or the Keeper never fights");
        // Equal bounds pass: 5 and 5 are fine, while a maximum of 3 with a minimum of 4 is
        // reported.
        monsters.Must(monster => monster.AttackRangeMax, monster => monster.AttackRangeMax > 0 && monster.AttackRangeMax >= monster.AttackRangeMin,
            "must be above 0 and not below AttackRangeMin, or the Keeper never comes near enough");
        monsters.Must(monsters.Any(monster => monster.HasBossBar), "needs a boss: a row with HasBossBar");
    }

    void CheckBehaviours()
    {
        var behaviours = game.Behaviours;
        // The check runs from the behaviours back to the monsters, so rows that no monster uses
        // are found. The number is made into text because names are looked up as text.
        behaviours.MustName(row => row.Id, new(id => game.Monsters.Any(monster => $"{monster.Behaviour_ID}" == id), "the Behaviour_ID of a row in MonsterConfig"));
        behaviours.Must(row => row.Action, row => Actions.Contains(row.Action), $"must be one of {string.Join(", ", Actions)}");
        // Rows without a condition are left out, since the next two rules would refuse their empty
        // cells.
        var conditional = behaviours.Where(row => row.Condition != "");
        conditional.Must(row => row.Condition, row => Conditions.Contains(Keyword(row.Condition)), $"must be one of {string.Join(", ", Conditions)}, if wanted with \"NOT \" before it");
        // The invariant culture makes "0.5" read the same on machines that write decimals with a
        // comma.
        conditional.Must(row => row.ConditionParams, row => float.TryParse(row.ConditionParams, CultureInfo.InvariantCulture, out _), "must be a number: the distance, or the share of the HP");
        // The count includes the row itself, so 1 means unique. If two rows of one Id both have
        // Piority 2, each counts 2 and both are reported.
        behaviours.Must(row => row.Piority, row => behaviours.Count(other => other.Id == row.Id && other.Piority == row.Piority) == 1,
            "must differ from the others of its Id, or chance decides which comes first");
        behaviours.Where(row => row.Action == "CAST").MustName(row => row.ActionParams, game.Skills.Ids);
        // Only rows of the same Id count: "2" needs a row of this Id whose Phase is 2, whatever
        // phases other Ids have.
        behaviours.Where(row => row.Action == "PHASE").Must(row => row.ActionParams, row => behaviours.Any(other => other.Id == row.Id && $"{other.Phase}" == row.ActionParams),
            "must be a phase that has rows, or the Keeper stands still from then on");
    }

    void CheckNumbers()
    {
        game.MonsterClasses.Must(kind => kind.Step_Speed_Modifier, kind => kind.Step_Speed_Modifier > 0, "must be above 0: the speed is divided by it");
        game.MonsterClasses.Must(kind => kind.HP_Scale, kind => kind.HP_Scale > 0, "must be above 0: it is a factor, and without HP nobody can fight");
        game.MonsterClasses.Must(kind => kind.Atk_Scale, kind => kind.Atk_Scale > 0, "must be above 0: it is a factor");
        game.MonsterClasses.Must(kind => kind.Atk_Interval_scale, kind => kind.Atk_Interval_scale > 0, "must be above 0: it is a factor");
        game.MonsterLevels.Must(level => level.HP, level => level.HP > 0, "must be above 0");
        game.MonsterLevels.Must(level => level.Atk_interval, level => level.Atk_interval > 0, "must be above 0, or the Keeper hits in every frame");

        // SequenceEqual compares names, order and number, so two swapped rows fail just as a
        // missing one does.
        game.Elements.Must(game.Elements.Select(row => row.Type).SequenceEqual(Enum.GetNames<Elemental>()),
            $"must have exactly the rows {string.Join(", ", Enum.GetNames<Elemental>())}: they are read by their place");

        game.Stats.MustName(stat => stat.Name, game.Titles);
        // Range takes a start and a count, so this asks for the ids from 0 up to the one before
        // StatName.Last, and not for Last itself.
        game.Stats.MustHave("equipment and talents may raise it", Enumerable.Range(0, (int)StatName.Last));
        game.Stats.Where(stat => FactorsOfThePlayer.Contains((StatName)stat.ID)).Must(stat => stat.Default_value, stat => stat.Default_value > 0, "must be above 0: it is a factor of all that the player does");
        game.Stats.Must(game.Stats.Any(stat => stat.CP_Modifier > 0), "needs a CP_Modifier somewhere, or the combat power is always 0");
    }

    /// <summary>
    /// If no skill has the id, the pattern doesn't match and the rule fails as well. The two target
    /// texts must match letter by letter.
    /// </summary>
    bool AttacksByItself(ExcelMonsterData monster) =>
        game.Skills.FirstOrDefault(skill => skill.ID == monster.SkillActive_ID) is { ManualCast: false, Target_type: "player" or "enemy.default" };

    /// <summary>
    /// Capitals come first so that "not " is found however it is written: "Not LessHp" becomes
    /// "LESSHP".
    /// </summary>
    static string Keyword(string condition) => condition.ToUpperInvariant().Replace("NOT ", "");
}
