/*
 * Builds the scene object that conversations live in and fades its panel in and out with them.
 * Build makes the runner, the positions, the conversation and the manager and wires them together:
 * the manager's location event goes to NarractiveConversation, the runner's start and end to Open
 * and Close.
 */
namespace Game.DialougeSystem;

/// <summary>Shows the places where one can talk, only while somebody does.</summary>
public sealed class ConversationView : Component
{
    const float FadeTime = .18f;

    readonly Group _panel;
    readonly DialogueRunner _runner;
    readonly IReadOnlyList<DialogueUIPosition> _positions;

    ConversationView(Group panel, DialogueRunner runner, IReadOnlyList<DialogueUIPosition> positions)
    {
        (_panel, _runner, _positions) = (panel, runner, positions);
        runner.onDialogueStart += Open;
        runner.onDialogueComplete += Close;
    }

    /// <summary>All that conversations need. It outlives the scenes.</summary>
    public static SceneObject Build()
    {
        var runner = new DialogueRunner();
        // The first is the default: the manager activates it in OnCreate, and
        // NarractiveConversation begins with it.
        DialogueUIPosition[] positions = [DialogueUIPosition.Beside(), DialogueUIPosition.Alone(runner)];
        var conversation = new NarractiveConversation(positions);
        var manager = new DialogueManager { Runner = runner, UIPositions = positions };
        manager.OnDialogueLocationSetEvent += conversation.OnDialogueLocationSet;
        var panel = new Group("Panel") { Active = false, Alpha = 0 };
        panel.Add(new SceneObject("Commands") { Components = [new NarractiveCommands { Runner = runner }, new NarractiveBossRed(), conversation] });
        foreach (var position in positions) panel.Add(position);
        // Over the field and what happens there, below the screens.
        return new("Dialogue") { Components = [runner, manager, new ConversationView(panel, runner, positions)], Children = [new Canvas("Dialogue", order: 3) { panel }] };
    }

    void Open()
    {
        // A fade from Close may still run, and its OnDone would switch the panel off under the new
        // conversation.
        Tween.Kill(_panel);
        // Activate has set the runner's LineView by now, so the place that owns it is the one
        // shown.
        foreach (var position in _positions) position.Active = position.LineView == _runner.LineView;
        (_panel.Active, _panel.BlocksHits) = (true, true);
        Tween.Fade(_panel, 1, FadeTime).Unscaled();
    }

    void Close()
    {
        _panel.BlocksHits = false;
        Tween.Fade(_panel, 0, FadeTime).Unscaled().OnDone(() => _panel.Active = false);
    }
}
