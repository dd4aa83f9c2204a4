namespace Game;

/// <summary>Shows one stat of the player: in a fight that of the unit, with all that the run has added to it.</summary>
public class PlayerStatViewUICombat : Component
{
    Stat? _stat;
    float _shown = float.NaN;

    public int Id { get; init; }
    public Image? Icon { get; init; }
    public required Label NameTxt { get; init; }
    public required Label ValueTxt { get; init; }
    /// <summary>With a slot {0} for the value.</summary>
    public string Format { get; init; } = "{0}";
    /// <summary>The stat is a share: 0.25 is shown as 25.</summary>
    public bool IsPercent { get; init; }

    public static StatFigure Build(StatName stat, string format = "{0}", bool isPercent = false)
    {
        var figure = new StatFigure();
        figure.Add(new PlayerStatViewUICombat { Id = (int)stat, Icon = figure.Icon, NameTxt = figure.StatTitle, ValueTxt = figure.Value, Format = format, IsPercent = isPercent });
        return figure;
    }

    protected override void OnStart()
    {
        if (Id <= 0) return;
        _stat = Globals.IsGameplayNow() ? Globals.GetPlayer(1)?.PlayerUnit.StatHolder.Get((StatName)Id) : Globals.PlayerInfo.GetStat(Id);
        if (_stat is null) return;
        if (Icon is not null) Icon.Key = _stat.Icon;
        NameTxt.Text = _stat.Name;
    }

    protected override void OnUpdate()
    {
        if (_stat is null || _stat.Value == _shown) return;
        _shown = _stat.Value;
        ValueTxt.Text = string.Format(CultureInfo.CurrentCulture, Format, LargeNumberFormatterFloat.Format(IsPercent ? _shown * 100 : _shown));
    }
}
