namespace Game.Combat;

public partial class GearInfoPopup
{
    // From the middle of the bag's highest cell: its rim and its numbers lie in between.
    const float AboveBag = 296;
    const float TopPadding = 60;

    /// <summary>Stands right above the bag, however high that is, but never leaves the window.</summary>
    public void UpdatePostionBaseOnBagSize()
    {
        if (Globals.GetBag(1)?.GetHighestSquare() is not { } square || Camera.Main is not { } camera) return;
        var foot = camera.WorldToCanvas(square.Object.WorldPosition).Y + AboveBag;
        var highest = RunLayout.DesignHeight - Engine.Current.Screen.Height + TopPadding;
        _panel.Rect = _panel.Rect with { Y = MathF.Max(RunLayout.DesignHeight - foot - _panel.Height, highest) };
    }
}
