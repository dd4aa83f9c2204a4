/*
 * Declares one interface for each moment of a run. DialogueManager passes a moment to the
 * behaviours that implement its interface, then raises its own event for it.
 */
namespace Game.DialougeSystem;

// What a conversation can wait for.

public interface IWaveStartedListener
{
    void OnWaveStarted(int campaginId, int wave);
}

public interface IWaveEndedListener
{
    void OnWaveEnded(int campaginId, int wave);
}

public interface IBossIntroListener
{
    void OnBossIntro();
}

public interface IBossDefeatedListener
{
    void OnBossDefeated();
}

public interface ISkillCastedListener
{
    void OnSkillCasted(object? caster, int skillId);
}

public interface IReviveAvailableListener
{
    bool OnReviveAvailable(int campaginId, int wave, int remain);
}
