/*
 * Builds a scene with a list of the written conversations and a button that plays the chosen one.
 * BuildScene only lays the controls out; OnStart fills the list from the running DialogueManager,
 * which has to exist by then.
 */
namespace Game.DialougeSystem;

/// <summary>Plays any conversation for those who write them: start with --scene Dialogues.</summary>
public sealed class NarractiveTestUI : Component
{
    public const string SceneName = "Dialogues";

    readonly DropDown _dropdown = new([]) { Rect = new(60, 60, 640, 100) };
    readonly Button _playButton = new("DIALOGUE/Play", Tone.Green) { Name = "Play", Rect = new(740, 60, 280, 110) };

    public static SceneObject BuildScene()
    {
        var test = new NarractiveTestUI();
        return new(SceneName)
        {
            new Canvas("Canvas") { Components = [test], Children = [new UiObject("Ground", static (c, _) => c.DrawColor(Palette.GreenLight)) { Anchor = Anchor.Stretch }, test._dropdown, test._playButton] },
        };
    }

    protected override void OnStart()
    {
        var manager = DialogueManager.Instance!;
        _dropdown.Options = [.. manager.Runner.Nodes];
        _playButton.OnClick = () =>
        {
            var script = _dropdown.Options[_dropdown.Selected];
            // Data names lack the underscore that script names begin with. A conversation without
            // data, or without a place in it, is shown at the manager's first position.
            var place = Database.AllDialogueDatas.FirstOrDefault(data => "_" + data.DialogueScriptName == script)?.UIPosition;
            manager.RunDialogue(new RunOptions(script, place ?? manager.UIPositions[0].Name));
        };
    }
}
