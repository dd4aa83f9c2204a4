namespace Game.Combat.SkillSystem;

public class WhileCombatComponent : ISkillComponent;
