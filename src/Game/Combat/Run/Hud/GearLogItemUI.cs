namespace Game.Combat;

/// <summary>A gear's row in the ranking of what each has done.</summary>
public class GearLogItemUI : Component
{
    public const float Height = 56, Width = 290;
    const float BarLeft = 122;
    static readonly Tone[] Medals = [Tone.Gold, Tone.Rarity(0), Tone.Of("FFC79A", "D9814A", "9A4A24")];

    readonly Image _icon = new(null, 48) { Rect = new(68, 4, 48, 48) };
    readonly Label _total = new("", Style.Caption with { Size = 32, Align = SKTextAlign.Right }) { Rect = new(BarLeft, 9, Width - BarLeft - 22, 36), Wraps = false };
    readonly Label _rankText = new("", Style.Number with { Size = 28, Color = Palette.Lilac }) { Rect = new(7, 0, 54, Height), Wraps = false };
    readonly UiObject _face;
    Rarity _rarity;
    int _rank;
    float _share = -1, _value = -1;

    GearLogItemUI() => _face = new("Face", Draw) { Anchor = Anchor.Stretch };

    public GearLog? GearLog { get; set; }
    /// <summary>What fills the bar.</summary>
    public float Highest { get; set; }

    public static UiObject Build()
    {
        var row = new GearLogItemUI();
        return new("Row") { Size = new(Width, Height), Components = [row], Children = [row._face, row._icon, row._total, row._rankText] };
    }

    public void UpdateInfo(Gear gear)
    {
        _rarity = gear.Rarity;
        _icon.Key = gear.GearData.IconName;
        // What is long lies askew: so it is as large as the others.
        _icon.Rotation = _icon.Sprite?.Size is { } size && size.Height > 1.6f * size.Width ? -45 : 0;
        (_share, _value) = (-1, -1);
        _total.Text = "0";
    }

    public void SetRank(int rank)
    {
        if (_rank == rank) return;
        _rank = rank;
        _rankText.Text = rank > Medals.Length ? $"{rank}th" : "";
        _face.Redraw();
    }

    protected override void OnUpdate()
    {
        if (!GearLog.Exists()) return;
        if (_value != GearLog.Value)
        {
            _value = GearLog.Value;
            _total.Text = BagGeneralStats.FormatStatValue(_value, false);
        }
        // Steps that can be seen.
        var share = Highest > 0 ? MathF.Round(Math.Clamp(_value / Highest, 0, 1) * 60) / 60 : 0;
        if (share == _share) return;
        _share = share;
        _face.Redraw();
    }

    void Draw(SKCanvas c, SKRect box)
    {
        c.Bar(new(BarLeft, 13, Width - 14, 43), Math.Max(0, _share), Tone.Rarity((int)_rarity), 3);
        if (_rank is < 1 or > 3) return;
        c.Block(Painter.Around(34, Height / 2, 38, 38), Medals[_rank - 1], 19, 4, 3, shadow: false);
        c.Text($"{_rank}", Painter.Around(34, Height / 2 - 2, 60, 40), Style.Number with { Size = 28, Color = Palette.Plum });
    }
}
