namespace Game.Combat.SkillSystem;

public class ActiveSkillButtonComponent : ISkillComponent;
