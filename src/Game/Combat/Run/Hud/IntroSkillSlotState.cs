namespace Game.Combat;

public enum IntroSkillSlotState
{
}
