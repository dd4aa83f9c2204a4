namespace Game.Combat.SkillSystem;

public class OnDeathComponent : ISkillComponent;
