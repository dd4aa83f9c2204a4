namespace Game.Combat;

/// <summary>What all gears of the bag do together: damage, healing and shield. It shows what a gear in the hand would change.</summary>
public class BagGeneralStats : Component, IBagStats
{
    const float DelayShowFeedbackIfHasBuff = .5f, RaisedBy = 10;
    static readonly SKColor Plain = Palette.Plum, Better = Palette.GreenDeep, Worse = Palette.CoralDeep;

    // Seconds in which numbers roll to what they are now.
    const float RollTime = .14f;
    /// <summary>Room for the figures in their pill.</summary>
    const float Room = 640;

    readonly Figure _damage = new(), _heal = new(), _shield = new();
    readonly Row _figures = new("Figures", spacing: 44) { Y = 5 };
    readonly Queue<string> _synercyTextDatas = new();
    IDisposable? _explaining;
    StatusManager? _heroStatuses;
    int _heroVersion;

    /// <summary>Damage per second; with a gear in the hand, what it would be after the drop.</summary>
    public float PlayerCp => _damage.Target;
    /// <summary>What a drop would add to the damage, or take away.</summary>
    internal float Gain => _damage.Gain;
    public string PlayerCpText => FormatStatValue(PlayerCp, false);

    /// <summary>The cream pill at the bag's handle.</summary>
    public static UiObject Build()
    {
        var stats = new BagGeneralStats();
        var pill = new Button { Name = "BagStats", Look = static (c, box) => c.Panel(box, 42), Rect = new(190, 506, 700, 84) };
        pill.OnClick = () => TooltipPopup.Show("BATTLE/Stats", "BATTLE/Title_Stats", pill, new(0, 40), TooltipType.Middle);
        pill.Add(stats);
        foreach (var (figure, icon) in new[] { (stats._damage, "crossed-swords"), (stats._heal, "red-heart"), (stats._shield, "shield") })
        {
            figure.Value = new("0", Style.Number with { Size = 44 }) { Wraps = false };
            figure.Change = new("", Style.Number with { Size = 36 }) { Wraps = false };
            figure.Changed = stats.Fit;
            var row = new Row(spacing: 10) { Align = Anchor.Center, Children = [new Image(icon, 58), figure.Value] };
            // On a gear's card the same swords stand for what one use does.
            if (figure == stats._damage) row.Add(new Label("/s", Style.Number with { Size = 32, Color = Plain }) { Wraps = false });
            row.Add(figure.Change);
            stats._figures.Add(row);
        }
        pill.Add(stats._figures);
        return pill;
    }

    /// <summary>Large numbers short, small ones with one decimal.</summary>
    /// <param name="min1">Whatever is there counts as 1 at least.</param>
    public static string FormatStatValue(float value, bool min1)
    {
        if (MathF.Abs(value) > 1000) return LargeNumberFormatterFloat.Format(value);
        if (min1 && value is > 0 and < 1) return "1";
        var isWhole = MathF.Abs(value - MathF.Round(value)) < .1f;
        return value < 1 && !isWhole ? value.ToString("0.0", Globals.Numbers) : MathF.Round(value).ToString("0", CultureInfo.InvariantCulture);
    }

    /// <summary>The bag has changed for good.</summary>
    public void Fetch(IEnumerable<IBagGridItem> items)
    {
        var (damage, heal, shield) = Sum(items);
        _damage.Fetch(damage, false);
        _heal.Fetch(heal, true);
        _shield.Fetch(shield, true);
    }

    public void Compare(IEnumerable<IBagGridItem> items)
    {
        var (damage, heal, shield) = Sum(items);
        _damage.Compare(damage, false);
        _heal.Compare(heal, true);
        _shield.Compare(shield, true);
    }

    void Fit() => _figures.Scale = new(Math.Min(1, Room / _figures.PreferredSize.X));

    public void AddSynercyText(string text) => _synercyTextDatas.Enqueue(text);
    public void ClearSynercyText() => _synercyTextDatas.Clear();

    protected override void OnCreate() => _explaining = GearInfoPopup.ActiveChanged.Subscribe(isShown => ((UiObject)Object).SortingOrder = isShown ? GearInfoPopup.Order + 1 : null);
    protected override void OnStart() => _heroStatuses = Globals.GetPlayerUnit(1)?.Object.Get<StatusManager>();
    protected override void OnDestroy() => _explaining?.Dispose();

    protected override void OnUpdate()
    {
        // While something is in the hand, nothing has been decided; and what changes from now on is no trait's doing.
        if (Gear.DraggingGear is not null)
        {
            ClearSynercyText();
            return;
        }
        foreach (var figure in (ReadOnlySpan<Figure>)[_damage, _heal, _shield]) figure.Settle();
        // A closed bag has nothing to show: what traits change meanwhile is told when it opens.
        if (Object.Parent is UiObject { Alpha: < 1 }) return;
        // What helps the hero for a few seconds may run out after the fight, and nobody tells of it.
        if (_heroStatuses.Exists() && _heroVersion != _heroStatuses.Version)
        {
            _heroVersion = _heroStatuses.Version;
            Globals.GetBag(1)?.ContentDropArea.FetchBagGeneralStats();
        }
        Figure? grown = null;
        foreach (var figure in (ReadOnlySpan<Figure>)[_damage, _heal, _shield])
        {
            var direction = Direction(figure.Current, figure.Seen);
            figure.Seen = figure.Current;
            if (direction < 0) figure.Nod(.9f);
            if (direction <= 0) continue;
            if (_synercyTextDatas.Count == 0) figure.Nod(1.2f);
            grown ??= figure;
        }
        // A trait is named once, here, also when no number tells of it.
        while (_synercyTextDatas.TryDequeue(out var text))
        {
            var figure = grown ?? _damage;
            FloatingTextSpawner.Instance?.CreateSynercyText(figure.Value, text, new(((UiObject)Object).Middle.X, figure.Value.Middle.Y + RaisedBy, 0));
            if (grown is not null) Tween.Call(DelayShowFeedbackIfHasBuff, () => figure.Nod(1.2f)).Link(this);
        }
    }

    static (float Damage, float Heal, float Shield) Sum(IEnumerable<IBagGridItem> items)
    {
        var (damage, heal, shield) = (0f, 0f, 0f);
        foreach (var item in items)
        {
            if (item.Transform.Get<GearStats>() is not { } stats) continue;
            stats.Calculate();
            damage += stats.Power;
            heal += stats.Hps;
            shield += stats.Sps;
        }
        return (damage, heal, shield);
    }

    /// <summary>-1, 0 or 1. Of large figures only whole units count.</summary>
    internal static int Direction(float a, float b) => MathF.Abs(a) < 10 || MathF.Abs(b) < 10 ? MathF.Sign(a - b) : MathF.Sign(MathF.Floor(a) - MathF.Floor(b));

    /// <summary>The difference as the player would work it out from what is written.</summary>
    internal static float Sub(float a, float b) => (a >= 10 ? MathF.Round(a) : a) - (b >= 10 ? MathF.Round(b) : b);

    sealed class Figure
    {
        public Label Value = new(), Change = new();
        public float Current, Seen;
        public Action? Changed;
        float _shown, _settled;

        public float Target { get; private set; }

        /// <summary>With empty hands. A gear leaves the bag as it is taken, so what a drop changes is measured from here.</summary>
        public void Settle() => _settled = Current;
        public float Gain => Sub(Target, _settled);

        public void Fetch(float value, bool min1)
        {
            Current = value;
            Roll(value, min1);
            Value.Color = Plain;
            Change.Active = false;
        }

        public void Compare(float value, bool min1)
        {
            Roll(value, min1);
            var change = Gain;
            Value.Color = Change.Color = change > 0 ? Better : change < 0 ? Worse : Plain;
            Change.Active = change != 0;
            if (change != 0) Change.Text = (change > 0 ? "+" : "") + FormatStatValue(change, false);
        }

        void Roll(float value, bool min1)
        {
            if (Target == value) return;
            Target = value;
            Tween.Kill(this);
            Tween.To(this, static it => it._shown, (it, shown) =>
            {
                it._shown = shown;
                it.Value.Text = FormatStatValue(shown, min1);
                it.Changed?.Invoke();
            }, value, RollTime).Unscaled().Link(Value);
        }

        public void Nod(float scale)
        {
            Tween.Complete((this, nameof(Nod)));
            Tween.PunchScale(Value, scale - 1, .25f).Id((this, nameof(Nod)));
        }
    }
}
