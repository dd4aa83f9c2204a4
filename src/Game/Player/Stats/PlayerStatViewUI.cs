/*
 * Keeps a label in step with a stat by comparing values at every update. The stat comes from
 * UpdateInfo, or at the start from the player's profile by Id.
 */
namespace Game;

/// <summary>Shows one stat of the player's profile.</summary>
public class PlayerStatViewUI : Component
{
    Stat? _stat;
    /// <summary>
    /// NaN equals no number, so the first update after UpdateInfo writes the text even for 0.
    /// </summary>
    float _shown = float.NaN;

    /// <summary>A <see cref="StatName"/>. At 0 it shows nothing until it is given a stat.</summary>
    public int Id { get; set; }
    public Image? Icon { get; init; }
    public Label? NameTxt { get; init; }
    public required Label ValueTxt { get; init; }
    /// <summary>A number pattern.</summary>
    public string Format { get; init; } = "0.0";

    public static StatFigure Build(StatName stat, string format = "0.0")
    {
        var figure = new StatFigure();
        figure.Add(new PlayerStatViewUI { Id = (int)stat, Icon = figure.Icon, NameTxt = figure.StatTitle, ValueTxt = figure.Value, Format = format });
        return figure;
    }

    public void UpdateInfo(Stat stat)
    {
        (_stat, Id, _shown) = (stat, stat.Id, float.NaN);
        if (Icon is not null) Icon.Key = stat.Icon;
        if (NameTxt is not null) NameTxt.Text = stat.Name;
    }

    protected override void OnStart()
    {
        // A stat handed over before the start takes precedence over the profile's.
        if (Id > 0 && _stat is null && Globals.PlayerInfo.GetStat(Id) is { } stat) UpdateInfo(stat);
    }

    protected override void OnUpdate()
    {
        // Reading Value also makes a changed stat work itself out anew.
        if (_stat is null || _stat.Value == _shown) return;
        // The local keeps this update's number for the lambda, whenever that runs.
        var value = _shown = _stat.Value;
        ValueTxt.Text = Texts.Compose(() => value.ToString(Format, Globals.Numbers));
    }
}
