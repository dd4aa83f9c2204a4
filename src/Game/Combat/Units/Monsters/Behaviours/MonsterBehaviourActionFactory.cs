/*
 * Turns the action word and parameter text of a behaviour row into an object that the controller
 * can execute again and again. MonsterBehaviourController.SetBehaviour calls Create once for each
 * row, before any of them runs. The controller's object must already carry a Unit.
 */
namespace Game.Combat;

/// <summary>The words of the behaviour table: CAST a skill, go to a PHASE, MOVETOENEMY, MOVEBY "x;y", MOVETO "x;y".</summary>
public static class MonsterBehaviourActionFactory
{
    /// <summary>What it doesn't know does nothing, so that the monster goes on.</summary>
    public static MonsterBehaviourAction Create(MonsterBehaviourController controller, string action, string actionParams)
    {
        var owner = controller.Object.Require<Unit>();
        switch (action.ToUpperInvariant())
        {
            // A CAST whose skill id is unknown fails this guard and ends in the default branch,
            // with a logged error.
            case "CAST" when Database.AllSkills.TryGetValue(TypeConverter.ParseInt(actionParams), out var skill):
                var created = skill.CreateSkill(new(owner, null, null, HasUpdate: false));
                // The skill is activated while the script is being set up; the action later only
                // finds a target and casts. Its Discard destroys the skill's object.
                created.DoActivateOrCast();
                return new CastSkillAction(created);
            case "PHASE": return new ChangePhaseAction(controller, TypeConverter.ParseInt(actionParams));
            case "MOVETOENEMY": return new MoveToEnemyAction(owner, new PlayerFilter());
            case "MOVEBY": return new MoveByAction(controller.Object, Place(actionParams));
            case "MOVETO": return new MoveToAction(controller.Object, Place(actionParams));
            default:
                Log.Error($"[MonsterBehaviour] There is no action {action} {actionParams}");
                return new EmptyAction();
        }
    }

    static Vector2 Place(string text)
    {
        // "3;-1.5" becomes (3, -1.5), and "3" alone becomes (3, 0).
        var parts = text.Split(';');
        return new(TypeConverter.ParseFloat(parts[0]), parts.Length > 1 ? TypeConverter.ParseFloat(parts[1]) : 0);
    }

    /// <summary>The player, wherever they are.</summary>
    sealed class PlayerFilter : IFilter
    {
        readonly List<SceneObject> _found = [];

        public List<SceneObject> Find()
        {
            // One list serves all calls, so a result holds only until the next Find.
            _found.Clear();
            foreach (var player in ListUnits.GetByTeam(Team.TeamA).Units)
                if (player.Visible) _found.Add(player.Object);
            return _found;
        }
    }
}
