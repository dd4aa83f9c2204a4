#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat.SkillSystem;

/// <summary>Makes effects by the key of their row. Every effect registers its own.</summary>
public static partial class EffectFactory
{
    public static void Register(string key, Func<EffectCreationParams, IEffect> create, int durationParameter = -1) => throw new NotImplementedException();
    public static IEffect? CreateEffect(EffectCreationParams param) => throw new NotImplementedException();
    public static bool IsDamage(string type) => throw new NotImplementedException();
    public static bool IsHeal(string type) => throw new NotImplementedException();
    public static bool IsShield(string type) => throw new NotImplementedException();
}
