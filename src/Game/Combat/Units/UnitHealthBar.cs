namespace Game.Combat;

/// <summary>The bar over a unit, or one on the screen that stands for it.</summary>
public class UnitHealthBar : Component
{
    readonly SpriteRenderer _small = new() { SortingLayer = "Effects", Order = -10, Enabled = false };

    ProgressBar? _target;
    float _share = 1;
    bool _isShown;
    Tween? _hiding;

    /// <summary>Shows the life in place of the small bar over the unit. <see cref="Initialize"/> brings it up to date.</summary>
    public ProgressBar? Target
    {
        get => _target;
        set
        {
            _target = value;
            Refresh();
        }
    }

    /// <summary>Also at full life.</summary>
    public bool AlwaysVisible { get; set; }
    /// <summary>Seconds until it goes when there is no life left.</summary>
    public float HideDelay { get; set; }
    /// <summary>The player's life is shown by the screen alone.</summary>
    public bool HasSmallBar { get; init; } = true;

    public bool IsSmallBarShown => _small.Enabled;

    public void Initialize()
    {
        if (Object.GetInParents<Health>() is { } health) Show(health.CurrentHP, health.MaxHP);
    }

    public void Show(float current, float maximum)
    {
        _share = maximum > 0 ? Math.Clamp(current / maximum, 0, 1) : 0;
        _isShown = true;
        _hiding?.Kill();
        _hiding = null;
        if (_target.Exists()) _target.Value = _share;
        // The player's empty bar stays in sight until she is up again, or gone.
        if (_share > 0 || !HasSmallBar) Refresh();
        else if (HideDelay > 0) _hiding = Tween.Call(HideDelay, Hide).Link(this);
        else Hide();
    }

    public void Hide()
    {
        _isShown = false;
        Refresh();
    }

    protected override void OnCreate() => Object.Add(_small);

    void Refresh()
    {
        if (_target.Exists()) _target.Active = _isShown;
        _small.Enabled = _isShown && HasSmallBar && !_target.Exists();
        _small.Sprite = SmallBar.Get(_share);
    }
}
