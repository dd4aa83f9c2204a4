namespace Game.Combat.SkillSystem;

/// <summary>The player's unit, if it is near enough.</summary>
public class MonsterAttackerFilter(SceneObject owner, Stat range) : IFilter
{
    public List<SceneObject> Find() =>
        Globals.GetPlayerUnit(1) is { } player && player.Exists() && MathF.Abs(player.Object.WorldPosition.X - owner.WorldPosition.X) <= range.Value ? [player.Object] : [];
}
