/*
 * Calls Register on each effect class in turn, which tells EffectFactory the words for it and how
 * to build it from a row. The attribute on the assembly names this class as a feature. A new
 * effect needs its line in this list as well.
 */
[assembly: Feature<EffectFeature>]

namespace Game.Combat.SkillSystem;

/// <summary>All that skills can do to somebody. Each registers the words by which rows name it.</summary>
sealed class EffectFeature : IFeature
{
    public static void Register()
    {
        EDamage.Register();
        EBlast.Register();
        EPoision.Register();
        EDamageByMaxHp.Register();
        EDamageByTargetMaxHp.Register();
        EAoe.Register();
        EHeal.Register();
        EShield.Register();
        EStatBuff.Register();
        EStatConvert.Register();
        EBuffDpsMod.Register();
        ESwapSkill.Register();
        EUpgrade.Register();
        EAddTag.Register();
        EMark.Register();
        ECastSkill.Register();
        EChangeModel.Register();
        EFreeze.Register();
        EKnockback.Register();
        EGold.Register();
        EFreeGearRoll.Register();
        EInvisible.Register();
        ENothing.Register();
    }
}
