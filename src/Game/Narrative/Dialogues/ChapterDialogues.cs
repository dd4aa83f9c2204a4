/*
 * Decides for each kind of moment whether its conversation starts. The manager calls these classes
 * through the listener interfaces they implement; they compare what they are told with their own
 * numbers and then call CreateDialogue, which rolls the chance and starts after the delay. Boss
 * and skill events carry no wave, so the classes for them also hear wave starts and remember in
 * _waveCondition whether theirs is running.
 */
namespace Game.DialougeSystem;

/// <summary>Belongs to one wave of one chapter.</summary>
public class ChapterDialogueLocationBehaviour(int campaginId, int wave) : DialogueBehaviour
{
    public int CampaginId => campaginId;
    public int Wave => wave;

    /// <summary>
    /// Compares exactly: -1 is no wildcard here, unlike in ReviveAvailableDialogue.
    /// </summary>
    protected bool IsHere(int campaginId, int wave) => campaginId == CampaginId && wave == Wave;
}

public sealed class StartWaveDialogue(int campaginId, int wave) : ChapterDialogueLocationBehaviour(campaginId, wave), IWaveStartedListener
{
    public void OnWaveStarted(int campaginId, int wave)
    {
        if (IsHere(campaginId, wave)) CreateDialogue();
    }
}

public sealed class EndWaveDialogue(int campaginId, int wave) : ChapterDialogueLocationBehaviour(campaginId, wave), IWaveEndedListener
{
    public void OnWaveEnded(int campaginId, int wave)
    {
        if (IsHere(campaginId, wave)) CreateDialogue();
    }
}

public sealed class BossIntroDialogue(int campaginId, int wave) : ChapterDialogueLocationBehaviour(campaginId, wave), IWaveStartedListener, IBossIntroListener
{
    bool _waveCondition;

    public void OnWaveStarted(int campaginId, int wave) => _waveCondition = IsHere(campaginId, wave);

    public void OnBossIntro()
    {
        if (_waveCondition) CreateDialogue();
    }
}

public sealed class BossDefeatedDialogue(int campaginId, int wave) : ChapterDialogueLocationBehaviour(campaginId, wave), IWaveStartedListener, IBossDefeatedListener
{
    bool _waveCondition;

    public void OnWaveStarted(int campaginId, int wave) => _waveCondition = IsHere(campaginId, wave);

    public void OnBossDefeated()
    {
        if (_waveCondition) CreateDialogue();
    }
}

/// <param name="skillId">-1 for any.</param>
/// <param name="limit">How often it plays in one wave.</param>
public sealed class DialogueLocationSkillCasted(int campaginId, int wave, int skillId, int limit) : ChapterDialogueLocationBehaviour(campaginId, wave), IWaveStartedListener, ISkillCastedListener
{
    bool _waveCondition;
    int _limitCounter;

    public int SkillId => skillId;
    public int Limit => limit;

    /// <summary>
    /// Any wave start sets the count back to 0, also that of another wave.
    /// </summary>
    public void OnWaveStarted(int campaginId, int wave) => (_limitCounter, _waveCondition) = (0, IsHere(campaginId, wave));

    public void OnSkillCasted(object? caster, int skillId)
    {
        // CreateDialogue stands last because it has an effect: it is asked only when the rest
        // holds, and a cast that chance turns down doesn't use up the limit.
        if ((SkillId == -1 || SkillId == skillId) && _waveCondition && _limitCounter < Limit && CreateDialogue()) _limitCounter++;
    }
}

/// <summary>Chapter and wave are -1 for any. The wave counts from 0 here.</summary>
/// <param name="remain">How many revives must be left at least.</param>
public sealed class ReviveAvailableDialogue(int campaginId, int wave, int remain) : ChapterDialogueLocationBehaviour(campaginId, wave), IReviveAvailableListener
{
    readonly int _remain = remain;

    /// <summary>
    /// With _remain at 2, 2 or 3 revives pass and 1 doesn't. The result is true only if chance
    /// agreed as well.
    /// </summary>
    public bool OnReviveAvailable(int campaginId, int wave, int remain) =>
        (CampaginId == -1 || CampaginId == campaginId) && (Wave == -1 || Wave == wave) && remain >= _remain && CreateDialogue();
}
