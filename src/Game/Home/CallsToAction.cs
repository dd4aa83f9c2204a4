namespace Game;

/// <summary>Features that mark the button of their screen while something there is worth a visit.</summary>
public static class CallsToAction
{
    static readonly Dictionary<string, Func<UiObject, Component>> Makers = [];

    static CallsToAction() => Engine.Changed += Makers.Clear;

    /// <param name="screen">Whoever leads to it gets the badge.</param>
    /// <param name="make">The component that shows and hides the badge.</param>
    public static void Register(string screen, Func<UiObject, Component> make) => Makers[screen] = make;

    public static void AddTo(UiObject button, string screen)
    {
        if (!Makers.TryGetValue(screen, out var make)) return;
        var badge = new Badge { Active = false };
        button.Add(badge);
        button.Add(make(badge));
    }
}
