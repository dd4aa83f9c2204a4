/*
 * Builds a row of buttons anew whenever the choice or the size changes, since their places and
 * looks depend on both. A tap sets Current, which calls Fill, and then raises Chosen; setting
 * Current from code doesn't raise it. The badges are made once and move from button to button, so
 * they keep their state.
 */
namespace Game;

/// <summary>A few ways to choose from. The chosen one is gold, and rises out of the strip when the tabs have icons.</summary>
public sealed class TabStrip : UiObject
{
    public readonly record struct Tab(string Text, string Icon = "");

    readonly Tab[] _tabs;
    readonly List<Badge> _badges = [];

    public TabStrip(params Tab[] tabs) : base("Tabs", static (c, box) => c.Block(box, Tone.Plum, 36, 8))
    {
        _tabs = tabs;
        foreach (var _ in tabs) _badges.Add(new() { Active = false });
    }

    /// <summary>The player has chosen another one.</summary>
    public event Action<int>? Chosen;

    public int Current
    {
        get;
        set
        {
            // Current begins at 0, so setting 0 at first builds nothing; that is left to
            // OnResized.
            if (field == value) return;
            field = value;
            Fill();
        }
    }

    public Badge BadgeOf(int tab) => _badges[tab];
    public void SetBadge(int tab, bool isShown) => _badges[tab].Active = isShown;

    protected override void OnResized()
    {
        base.OnResized();
        Fill();
    }

    void Fill()
    {
        // Taken off first, or the badges would be destroyed along with their old buttons.
        foreach (var badge in _badges) badge.SetParent(null);
        foreach (var old in Children.ToArray()) old.Destroy();
        for (var i = 0; i < _tabs.Length; i++) Add(Build(i));
    }

    Button Build(int index)
    {
        // Three tabs in a strip 600 wide get 200 each: the middle one spans 204 to 396 at rest and
        // 200 to 400 when it rises.
        var (tab, isOn, width) = (_tabs[index], index == Current, Size.X / _tabs.Length);
        var rises = isOn && tab.Icon != "";
        var button = new Button(isOn ? Tone.Gold : default)
        {
            Name = tab.Text, Radius = 32, Sound = "UI_Tab",
            Rect = rises ? new(index * width, -14, width, Size.Y + 18) : new(index * width + 4, 4, width - 8, Size.Y - 14),
            OnClick = () =>
            {
                if (index == Current) return;
                // Set before the event, so that handlers already read the new choice. The setter
                // also replaces this very button while its click still runs.
                Current = index;
                Chosen?.Invoke(index);
            },
        };
        if (tab.Icon != "") button.Add(new Image(tab.Icon, isOn ? 104 : 76) { Anchor = Anchor.Left, X = isOn ? 22 : 36, Y = isOn ? 14 : 0, IsLifted = isOn });
        var (before, after) = tab.Icon != "" ? (124, 12) : (22, 22);
        button.Add(new Label(tab.Text, isOn ? Style.Caption with { Size = 42 } : Style.Number with { Size = 38, Color = Palette.Lilac }) { Anchor = Anchor.StretchMiddle, Margin = new(before, 0, after, 0), Height = 80, Wraps = false, Y = 3 });
        // What calls from the chosen one stands on its page.
        if (isOn) return button;
        // The chosen tab's badge stays without a parent, but keeps its Active for when another tab
        // is chosen.
        var badge = _badges[index];
        // Not below the chosen neighbour.
        badge.Position = new(index < Current ? -44 : -12, 6);
        button.Add(badge);
        return button;
    }
}
