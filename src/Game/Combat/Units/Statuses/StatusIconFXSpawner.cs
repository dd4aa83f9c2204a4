namespace Game.Combat;

/// <summary>Lets the icon of a status rise over a unit when it comes.</summary>
public sealed class StatusIconFXSpawner : Component
{
    /// <summary>World units, and seconds.</summary>
    const float Size = .62f, Rise = .5f, Life = .9f, Fade = .25f;
    // What comes with every hit of a quick weapon is told once in a while.
    const double Pause = 2;

    readonly double[] _nextTimes = new double[Enum.GetValues<StatusType>().Length];
    readonly SceneObject _container = new("StatusIcons");
    double _latest = double.MinValue;
    StatusManager? _statuses;
    Health? _health;

    /// <summary>Icons begin there, unless it is missing.</summary>
    public SceneObject? OverridePosition { get; init; }

    protected override void OnCreate()
    {
        (_statuses, _health) = (Object.Get<StatusManager>(), Object.Get<Health>());
        Object.Add(_container);
        if (_statuses is not null) _statuses.OnStatusApplied += Show;
        _health?.OnDie.Subscribe(_ => _container.Active = false).RegisterTo(DestroyToken);
        _health?.OnRevive.Subscribe(_ => _container.Active = true).RegisterTo(DestroyToken);
    }

    protected override void OnDestroy()
    {
        if (_statuses is not null) _statuses.OnStatusApplied -= Show;
    }

    void Show(StatusData status)
    {
        if (_health?.IsAlive() == false || StatusIconProfiles.Default.Find(status.Type) is not { HasMark: false, Icon: var icon } || Time.Now < _nextTimes[(int)status.Type]) return;
        _nextTimes[(int)status.Type] = Time.Now + Pause;
        // What comes together would lie on top of each other.
        if (_latest == Time.Now) return;
        _latest = Time.Now;
        var scale = Object.WorldScale;
        var renderer = new SpriteRenderer { Sprite = Sprites.Fit(icon, Size * Camera.CanvasUnits), Size = new(Size), SortingLayer = "Effects", Order = -5 };
        var sign = new SceneObject(icon) { Scale = Vector2.Zero, Components = [renderer] };
        _container.Add(sign);
        sign.WorldPosition = OverridePosition?.WorldPosition ?? this.GetTargetPointPosition();
        Tween.Scale(sign, Vector2.One / scale, .18f).Ease(Ease.OutBack);
        Tween.Move(sign, new(0, Rise / scale.Y), Life).Relative();
        Tween.To(renderer, static r => r.Opacity, static (r, opacity) => r.Opacity = opacity, 0, Fade).Delay(Life - Fade).OnDone(() => sign.Destroy());
    }
}
