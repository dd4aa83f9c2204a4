namespace Game.Combat.SkillSystem;

public class BombStyle : ProjectileBehaviour;
