using Game.Combat;

namespace Game.DialougeSystem;

/// <param name="UIPositionName">Where on the screen; an unknown one keeps the last.</param>
public readonly record struct RunOptions(string ScriptName, string UIPositionName);

/// <summary>Hears what happens in a run and lets those talk who have something to say about it. It lives as long as the program.</summary>
public sealed class DialogueManager : Component, IDialogue
{
    static DialogueManager() => Engine.Changed += static () => (Instance, AllDialogueDatas, AllDialogueBehaviours) = (null, [], []);

    public static DialogueManager? Instance { get; private set; }
    public static IReadOnlyCollection<DialogueLocationData> AllDialogueDatas { get; private set; } = [];
    public static IReadOnlyCollection<DialogueBehaviour> AllDialogueBehaviours { get; private set; } = [];

    public required DialogueRunner Runner { get; init; }
    public required IReadOnlyList<DialogueUIPosition> UIPositions { get; init; }

    /// <summary>A conversation is about to begin at the position of this name.</summary>
    public event Action<string>? OnDialogueLocationSetEvent;

    // After those who have something to say. Chapter and wave, then a skill, then how many revives are left.
    public event Action<int, int>? WaveStartedEvent, WaveEndedEvent;
    public event Action? BossIntroEvent, BossDefeatedEvent;
    public event Action<int>? SkillCastedEvent;
    public event Action<int, int, int>? OnReviveAvailableEvent;

    public static void SetDialogueDatas(IReadOnlyCollection<DialogueLocationData> source) =>
        (AllDialogueDatas, AllDialogueBehaviours) = (source, [.. source.Select(DialogueBehaviourFactory.CreateDialogueBehaviour).OfType<DialogueBehaviour>()]);

    public void InvokeWaveStarted(int campaginId, int wave)
    {
        Tell<IWaveStartedListener>(it => it.OnWaveStarted(campaginId, wave));
        WaveStartedEvent?.Invoke(campaginId, wave);
    }

    public void InvokeWaveEnded(int campaginId, int wave)
    {
        Tell<IWaveEndedListener>(it => it.OnWaveEnded(campaginId, wave));
        WaveEndedEvent?.Invoke(campaginId, wave);
    }

    public void InvokeBossIntro()
    {
        Tell<IBossIntroListener>(static it => it.OnBossIntro());
        BossIntroEvent?.Invoke();
    }

    public void InvokeBossDefeated()
    {
        Tell<IBossDefeatedListener>(static it => it.OnBossDefeated());
        BossDefeatedEvent?.Invoke();
    }

    public void InvokeSkillCasted(SceneObject? caster, int skillId)
    {
        Tell<ISkillCastedListener>(it => it.OnSkillCasted(caster, skillId));
        SkillCastedEvent?.Invoke(skillId);
    }

    public void InvokeReviveAvailable(int campaginId, int wave, int remain)
    {
        Tell<IReviveAvailableListener>(it => it.OnReviveAvailable(campaginId, wave, remain));
        OnReviveAvailableEvent?.Invoke(campaginId, wave, remain);
    }

    public void SetDialogueVariable(string variableName, int value) => Runner.Variables[variableName] = value;

    public void RunDialogue(RunOptions runOptions)
    {
        OnDialogueLocationSetEvent?.Invoke(runOptions.UIPositionName);
        UIPositions.FirstOrDefault(position => position.Name.Equals(runOptions.UIPositionName, StringComparison.InvariantCultureIgnoreCase))?.Activate(Runner);
        Runner.StartDialogue(runOptions.ScriptName);
    }

    /// <summary>Ends with the conversation, at once when it can't be told, and also when another one cuts it short.</summary>
    public async Task RunDialogue(string scriptName, string position)
    {
        RunDialogue(new RunOptions(scriptName, position));
        var own = Runner.Conversation;
        await Frame.Until(() => Runner.Conversation is null || Runner.Conversation != own);
    }

    public async Task Silence() => await Frame.Until(() => Runner.Conversation is null);
    public void Stop() => Runner.Stop();

    protected override void OnCreate()
    {
        (Instance, IDialogue.Current) = (this, this);
        UIPositions[0].Activate(Runner);
        // Nobody goes on talking in another scene.
        LoadingScreen.onFadeEntered += Runner.Stop;
    }

    protected override void OnDestroy() => LoadingScreen.onFadeEntered -= Runner.Stop;

    static void Tell<T>(Action<T> call)
    {
        foreach (var listener in AllDialogueBehaviours.OfType<T>()) call(listener);
    }
}
