/*
 * Suggests places where the hero can grow and takes the player there. Entries is the one table
 * behind it: HasAny tells the greeting whether the popup is worth opening, and Build makes a
 * button for each entry that is open at that moment. The check box stores its choice through
 * PostHomeOpenScreens, which reads it before it pushes the popup another time.
 */
namespace Game;

/// <summary>After several defeats: where the hero can grow.</summary>
public sealed class StrongerSuggestionPopup : Component
{
    const float Entry = 232;

    readonly CheckBox _never = new();

    /// <summary>There is something to suggest.</summary>
    public static bool HasAny => Entries.Any(static entry => entry.IsOpen());

    /// <summary>
    /// The buttons are added in this order. IsOpen is a function and not a value, so a feature that
    /// unlocks later in the session is found the next time someone asks.
    /// </summary>
    static readonly (string Icon, string Name, FeatureNavigationType Where, Func<bool> IsOpen)[] Entries =
    [
        ("shield", "NAVIGATION/Hero", FeatureNavigationType.Inventory, static () => Globals.PlayerInfo.IsEquipmentUnlocked()),
        ("star", "NAVIGATION/Talents", FeatureNavigationType.Talent, static () => Globals.PlayerInfo.IsTalentUnlocked()),
        ("shopping-bags", "NAVIGATION/Shop", FeatureNavigationType.Shop, static () => Globals.PlayerInfo.IsFeatureShopUnlocked()),
    ];

    internal static SceneObject Build()
    {
        var popup = new StrongerSuggestionPopup();
        var card = new PopupCard("STRONGER/Title", close: popup.Close);
        card.Add(new Label("STRONGER/Text", Style.Body with { Size = 40, Leading = 1.2f }) { Width = 720 });
        var row = new Row(spacing: Style.GroupGap);
        foreach (var (icon, name, where, isOpen) in Entries)
            if (isOpen()) row.Add(popup.Way(icon, name, where));
        card.Add(row);
        card.Add(new Row(spacing: Style.Gap) { popup._never, new Label("STRONGER/Never", Style.Quiet) });
        // Saved with each change, not at closing: a tick that is taken back stores 0, and the
        // suggestions go on.
        popup._never.Changed += static on => PostHomeOpenScreens.DontShowStrongerSuggestionsAgain = on;
        return new Popup(nameof(UINameType.Page_StrongerSuggestionPopup), card) { ClosesOutside = true, Components = [popup] };
    }

    Button Way(string icon, string name, FeatureNavigationType where) => new(Tone.Sky)
    {
        Name = name, Size = new(Entry), Radius = 52,
        Children = [new Image(icon, 132) { Y = 26, IsLifted = true }, new Label(name, Style.Caption with { Size = 38 }) { Anchor = Anchor.Bottom, Y = 26, Wraps = false }],
        OnClick = () =>
        {
            Close();
            Globals.NavigateTo(where);
        },
    };

    void Close() => UINagivator.Instance?.Close(this);
}
