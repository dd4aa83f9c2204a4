namespace Game.Combat;

/// <summary>The story told in runs. Without it, its moments are over at once.</summary>
public interface IDialogue
{
    static IDialogue() => Engine.Changed += static () => Current = null;

    static IDialogue? Current { get; set; }

    void SetDialogueVariable(string name, int value);
    void InvokeWaveStarted(int campaignId, int wave);
    void InvokeWaveEnded(int campaignId, int wave);
    void InvokeBossIntro();
    void InvokeBossDefeated();
    void InvokeReviveAvailable(int campaignId, int wave, int remain);
    void InvokeSkillCasted(SceneObject? caster, int skillId);
    /// <summary>Nobody talks any more.</summary>
    Task Silence();
    void Stop();
    Task RunDialogue(string scriptName, string position);
}
