namespace Game;

/// <summary>A destination with the button that leads there, or a lock.</summary>
public sealed class GotoFunctionView : Panel
{
    const float RowHeight = 148;

    readonly Image _navigateFunctionImage = new(null, 104) { Anchor = Anchor.Left, X = 28 };
    readonly Label _navigateFunctionName = new("", Style.Body with { Size = 40, Align = SKTextAlign.Left }) { Anchor = Anchor.Stretch, Margin = new(156, 16, 260, 20) };
    readonly Button _goToButton = new("NAVIGATION/Go", Tone.Green) { Anchor = Anchor.Right, X = -26, Size = new(210, 100) };
    readonly UiObject _lockButton = new Image("locked", 76) { Name = "Lock", Anchor = Anchor.Right, X = -92 };
    DTO_GoToFunctionData? _dtoData;

    public GotoFunctionView() : base("Destination", Style.Well)
    {
        (Anchor, Height) = (Anchor.StretchTop, RowHeight);
        _goToButton.OnClick = OnGotoButtonClicked;
        foreach (var part in (UiObject[])[_navigateFunctionImage, _navigateFunctionName, _goToButton, _lockButton]) Add(part);
    }

    public void UpdateInfo(FeatureNavigationData configData, DTO_GoToFunctionData dtoData)
    {
        _dtoData = dtoData;
        (_navigateFunctionImage.Key, _navigateFunctionName.Text) = (configData.Icon, configData.LocalizeKey);
        (_goToButton.Active, _lockButton.Active) = (dtoData.IsUnlocked, !dtoData.IsUnlocked);
    }

    public void OnGotoButtonClicked()
    {
        if (_dtoData is { } data) Frame.Run(async () =>
        {
            // What is open here would lie over the place where the player wants to go. It stays when there is no way.
            if (Globals.CanNavigateTo(data.FeatureType) && UINagivator.Instance is { } navigator) await navigator.CloseAll();
            Globals.NavigateTo(data.FeatureType, data.ExtraData);
        });
    }
}
