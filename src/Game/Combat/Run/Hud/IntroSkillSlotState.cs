/*
 * Tells IntroSkillSlot whether to show neither icon nor padlock, a half faded icon with a closed
 * padlock, or a full icon with an open one.
 */
namespace Game.Combat;

public enum IntroSkillSlotState
{
    Disable = 0,
    Locked = 1,
    Unlocked = 2,
}
