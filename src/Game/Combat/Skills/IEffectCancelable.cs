namespace Game.Combat.SkillSystem;

/// <summary>An effect that leaves something behind and can take it back.</summary>
public interface IEffectCancelable
{
    void Cancel();
}
