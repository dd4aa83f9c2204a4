namespace Game.DialougeSystem;

/// <summary>Begins its conversation when its moment has come.</summary>
public class DialogueBehaviour
{
    public DialogueLocationData Data { get; private set; } = new();

    public virtual void SetData(DialogueLocationData data) => Data = data;

    /// <returns>Whether chance lets it play. It begins after its delay.</returns>
    public virtual bool CreateDialogue()
    {
        if (Data.Chances <= 0 || ViewRng.Range(0f, 1f) > Data.Chances) return false;
        RunDialogueWithDelay();
        return true;
    }

    public void RunDialogueWithDelay()
    {
        if (DialogueManager.Instance is not { } manager) return;
        var scene = Scenes.Active;
        manager.Run(async () =>
        {
            await Frame.Seconds(Data.Delay);
            // Nobody talks behind a screen, or to somebody who can't hear.
            await Frame.Until(() => Scenes.Active != scene || (Globals.PlayerAlive && UINagivator.Instance is not { IsClear: false }));
            // The run may be over by now, and nobody interrupts.
            if (Scenes.Active == scene && manager.Runner.Conversation is null) manager.RunDialogue(new RunOptions("_" + Data.DialogueScriptName, Data.UIPosition));
        });
    }
}
