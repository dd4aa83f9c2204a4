namespace Game;

/// <summary>Features that mark the button of their screen while something there is worth a visit.</summary>
public static class CallsToAction
{
    static readonly Dictionary<string, Func<UiObject, Component>> Makers = [];

    static CallsToAction() => Engine.Changed += Makers.Clear;

    /// <param name="screen">Whoever leads to it gets the badge.</param>
    /// <param name="make">The component that shows and hides the badge.</param>
    public static void Register(string screen, Func<UiObject, Component> make) => Makers[screen] = make;

    /// <param name="badge">The button's own, if it has one.</param>
    public static void AddTo(UiObject button, string screen, Badge? badge = null)
    {
        if (!Makers.TryGetValue(screen, out var make)) return;
        if (badge is null) button.Add(badge = new() { Active = false });
        button.Add(make(badge));
    }
}
