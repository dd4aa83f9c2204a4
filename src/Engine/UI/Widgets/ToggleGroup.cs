namespace Toybox;

/// <summary>Toggles of which one at most is on.</summary>
public sealed class ToggleGroup
{
    readonly List<Toggle> _toggles = [];

    /// <summary>Whether a tap on the one that is on turns it off.</summary>
    public bool AllowsNone { get; set; }

    public Toggle? Active => _toggles.Find(t => t.IsOn && t.Exists());

    internal void Add(Toggle toggle)
    {
        _toggles.Add(toggle);
        if (toggle.IsOn) TurnOthersOff(toggle);
    }

    internal void Remove(Toggle toggle) => _toggles.Remove(toggle);

    internal bool MayTurnOff(Toggle toggle) => AllowsNone || _toggles.Exists(t => t != toggle && t.IsOn && t.Exists());

    internal void TurnOthersOff(Toggle toggle)
    {
        foreach (var other in _toggles.ToArray())
            if (other != toggle && other.Exists()) other.IsOn = false;
    }
}
