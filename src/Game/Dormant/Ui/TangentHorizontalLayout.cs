namespace Game;

/// <summary>A row across the screen in which the chosen button takes more room than the others.</summary>
public sealed class TangentHorizontalLayout : Component
{
    public const float PREFERED_UNSELECTED_CHILDELEMENT_WITH = 193, PREFERED_SELECTED_CHILDELEMENT_WITH = 308;

    /// <summary>From left to right.</summary>
    public List<Toggle> _featureButton = [];
    public required ToggleGroup _toggleGroup { get; init; }

    public void RefreshLayout()
    {
        var start = 0f;
        foreach (var button in _featureButton)
        {
            var width = button == _toggleGroup.Active ? PREFERED_SELECTED_CHILDELEMENT_WITH : PREFERED_UNSELECTED_CHILDELEMENT_WITH;
            button.X = GetButtonPositionInArray(start, width);
            start += button.Width;
        }
    }

    /// <summary>The middle of a button that begins so far from the screen's left edge.</summary>
    public float GetButtonPositionInArray(float startingPosition, float buttonPreferedWidth) =>
        buttonPreferedWidth / 2 + startingPosition - Object.X - Screen.Width / 2;
}
