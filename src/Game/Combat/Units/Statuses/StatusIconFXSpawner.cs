namespace Game.Combat;

/// <summary>Lets the icon of a status rise over a unit when it comes.</summary>
public sealed class StatusIconFXSpawner : Component
{
    /// <summary>World units, and seconds.</summary>
    const float Size = .62f, Rise = .5f, Life = .9f, Fade = .25f;
    // What comes with every hit of a quick weapon is told once in a while.
    const double Pause = 2;

    readonly double[] _nextTimes = new double[Enum.GetValues<StatusType>().Length];
    readonly List<StatusType> _came = [];
    readonly SceneObject _container = new("StatusIcons");
    StatusManager? _statuses;
    Health? _health;

    /// <summary>Icons begin there, unless it is missing.</summary>
    public SceneObject? OverridePosition { get; init; }

    protected override void OnCreate()
    {
        (_statuses, _health) = (Object.Get<StatusManager>(), Object.Get<Health>());
        Object.Add(_container);
        if (_statuses is not null) _statuses.OnStatusApplied += Note;
        _health?.OnDie.Subscribe(_ => _container.Active = false).RegisterTo(DestroyToken);
        _health?.OnRevive.Subscribe(_ => _container.Active = true).RegisterTo(DestroyToken);
    }

    protected override void OnDestroy()
    {
        if (_statuses is not null) _statuses.OnStatusApplied -= Note;
    }

    protected override void OnLateUpdate()
    {
        if (_came.Count == 0) return;
        // Whoever guards itself against everything, or doesn't any more, is seen to do so.
        while (StatusIconProfiles.TakeEveryElement(_came, StatusType.BuffResistancePhysical) || StatusIconProfiles.TakeEveryElement(_came, StatusType.DebuffResistancePhysical)) { }
        foreach (var type in _came) Show(type);
        _came.Clear();
    }

    void Note(StatusData status) => _came.Add(status.Type);

    void Show(StatusType type)
    {
        if (_health?.IsAlive() == false || StatusIconProfiles.Default.Find(type) is not { HasMark: false, Icon: var icon } || Time.Now < _nextTimes[(int)type]) return;
        _nextTimes[(int)type] = Time.Now + Pause;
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
