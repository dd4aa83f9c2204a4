/*
 * Shows a chapter's weather as a button of pictures, with a panel of descriptions beside it.
 * UpdateInfo chooses the wave that supplies the effects, rebuilds the pictures and marks the
 * descriptions as outdated. OnShown fills the panel at its first opening after that, so later
 * openings reuse the rows. A chapter without effects shows the sun on a button that takes no taps.
 */
namespace Game;

/// <summary>A chapter's weather: what it does is told on a tap.</summary>
public sealed class EnvironmentEffectview : AutoHideViaTapPanel
{
    const string Fair = "sun";
    const float PanelWidth = 560, Gap = 16;

    readonly Button _showEffectButton;
    readonly Column _panel;
    LevelData? _levelData;
    bool _descriptionSetup;

    EnvironmentEffectview(Button button, Column panel) => (_showEffectButton, _panel) = (button, panel);

    public bool HasLevelEfffect => _levelData is not null;
    /// <summary>Leaves so much room for what stands beside it.</summary>
    public float Neighbour { set => _panel.X = Gap + value; }

    /// <summary>As wide as its pictures. What it tells opens to its right.</summary>
    public static UiObject Build(float size)
    {
        var button = new Button { Name = "Weather", Size = new(size) };
        var panel = new Column("Effects", 22)
        {
            Look = Style.Card, TakesHits = true, Width = PanelWidth, Padding = new(30, 28, 30, 38), Anchor = Anchor.TopRight, Pivot = Anchor.TopLeft, X = Gap, Active = false,
        };
        var view = new EnvironmentEffectview(button, panel) { DescriptionPanel = panel };
        button.OnClick = view.ToggleDescriptionPanel;
        return new("Environment") { Size = new(size), Components = [view], Children = [button, panel] };
    }

    public void UpdateInfo(Campaign campaign)
    {
        // Waves come in order of WaveId, so the earliest one with effects speaks for the whole
        // chapter.
        _levelData = campaign.LevelDatas.FirstOrDefault(static level => level.EnvironmentSkillIconNames.Length > 0);
        _descriptionSetup = false;
        // Several effects of one weather share its picture.
        var icons = _levelData?.EnvironmentSkillIconNames.Distinct().ToArray() ?? [Fair];
        // The height is the base because only the width changes below; repeated calls therefore
        // don't make the button grow.
        var size = _showEffectButton.Height;
        _showEffectButton.Look = HasLevelEfffect ? static (c, box) => c.Block(box, Tone.Cream, box.Height * .28f, 8) : null;
        _showEffectButton.TakesHits = HasLevelEfffect;
        // With size 100 and two pictures the width is 180: they are 70 wide and start at 15 and
        // 95, which leaves 15 at the right end.
        _showEffectButton.Width = size + (icons.Length - 1) * size * .8f;
        (_showEffectButton.Anchor, _showEffectButton.Position) = (Anchor.TopLeft, Vector2.Zero);
        // Walks a copy, since destroying a child may change the collection.
        foreach (var old in _showEffectButton.Children.ToArray()) old.Destroy();
        for (var i = 0; i < icons.Length; i++) _showEffectButton.Add(new Image(icons[i], size * .7f) { Anchor = Anchor.Left, X = size * (.15f + .8f * i), Y = HasLevelEfffect ? 4 : 0, IsLifted = true });
        // An open panel would still tell the effects of the chapter before.
        HideInstant();
    }

    protected override void OnShown()
    {
        if (_descriptionSetup || _levelData is not { } level) return;
        _descriptionSetup = true;
        foreach (var old in _panel.Children.ToArray()) old.Destroy();
        // Goes through all names, not the distinct ones above: two effects with one picture get a
        // row each. A missing description becomes an empty text.
        for (var i = 0; i < level.EnvironmentSkillIconNames.Length; i++)
            _panel.Add(new Row("Effect", 20)
            {
                Align = Anchor.Left,
                Children = [new Image(level.EnvironmentSkillIconNames[i], 76) { IsLifted = true }, new Label(level.EnvironmentSkillDescriptions.ElementAtOrDefault(i) ?? "", Style.Body with { Size = 34, Align = SKTextAlign.Left }) { Width = 400 }],
            });
        _panel.LayoutNow();
    }
}
