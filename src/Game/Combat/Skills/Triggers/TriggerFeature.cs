/*
 * Fills the table in SkillTriggers with the words that choose a skill's trigger.
 * SkillTriggers.Create looks up the first passive option there and calls the factory found, which
 * gets that one skill. A word that isn't registered yields no trigger. Engine.Changed empties the
 * table, so Register has to run again before triggers can be created after it.
 */
[assembly: Feature<TriggerFeature>]

namespace Game.Combat.SkillSystem;

/// <summary>The words by which skills name what sets them off.</summary>
sealed class TriggerFeature : IFeature
{
    /// <summary>
    /// Words must be in lower case, because Create lowers the option before looking it up and the
    /// table compares exactly. Registering a word twice keeps the later factory.
    /// </summary>
    public static void Register()
    {
        SkillTriggers.Register("dealdamage", static skill => new DealDamageComponent(skill));
        SkillTriggers.Register("behealed", static skill => new BeHealedComponent(skill));
        SkillTriggers.Register("beshielded", static skill => new BeShieldedComponent(skill));
        SkillTriggers.Register("losthp", static skill => new LostHpComponent(skill));
        SkillTriggers.Register("ondeath", static skill => new OnDeathComponent(skill));
        SkillTriggers.Register("onkill", static skill => new OnKillComponent(skill));
        SkillTriggers.Register("startwave", static skill => new PlayerActionComponent(skill, PlayerActionEventType.StartWave));
        // This word answers to WinWave, whereas EndWaveRemoveEffect listens to EndWave.
        SkillTriggers.Register("endwave", static skill => new PlayerActionComponent(skill, PlayerActionEventType.WinWave));
        SkillTriggers.Register("reroll", static skill => new PlayerActionComponent(skill, PlayerActionEventType.Reroll));
        SkillTriggers.Register("gearmerged", static skill => new PlayerActionComponent(skill, PlayerActionEventType.GearMerged));
        SkillTriggers.Register("entershop", static skill => new EnterShopComponent(skill));
        SkillTriggers.Register("whilecombat", static skill => new WhileCombatComponent(skill));
        SkillTriggers.Register("whilecurrenthppercent", static skill => new WhileCurrentHpPercent(skill));
        SkillTriggers.Register("inbag", static skill => new InBagComponent(skill));
        // The gear triggers from here to "activeifnewgear" read their own options from index 1 on,
        // as index 0 holds the word itself.
        SkillTriggers.Register("activeifanygearinbag", static skill => new ActivateBaseOnGearInBagComponent(skill));
        SkillTriggers.Register("activeifonlygearinbag", static skill => new ActivateBaseOnGearInBagMinorityComponent(skill));
        SkillTriggers.Register("activeifanygearnearby", static skill => new ActivateBaseOnGearNearbyComponent(skill));
        SkillTriggers.Register("activeifnewgear", static skill => new ActivateWhenNewGearAppear(skill));
        SkillTriggers.Register("activeskillbutton", static skill => new ActiveSkillButtonComponent(skill));
        SkillTriggers.Register("oncastdoeffect", static skill => new OnCastDoEffect(skill));
        // Fire does its work during Create and returns null, so no component stays behind to be
        // fetched, cancelled or disposed.
        SkillTriggers.Register("instant", InstantTrigger.Fire);
    }
}
