/*
 * Shows one gear's total as a number and as a bar measured against the best in the ranking. The
 * owner calls UpdateInfo first, then sets GearLog, Highest and the rank; from there OnUpdate polls
 * the log and redraws only on a visible change. The bar and the medal are painted by Draw on one
 * face object, while icon, total and the lower ranks are objects of their own. Name and traits are
 * filled in both sizes but added to the tree only in the full one.
 */
namespace Game.Combat;

/// <summary>A gear's row in a ranking of what each has done: brief beside the field, or with its name and the traits that help it.</summary>
public class GearLogItemUI : Component
{
    public const float Height = 56, Width = 290, FullHeight = 112, FullWidth = 768;

    const float TraitSize = 44;
    const int MostTraits = 5;
    static readonly Tone[] Medals = [Tone.Gold, Tone.Rarity(0), Tone.Of("FFC79A", "D9814A", "9A4A24")];

    readonly Image _icon;
    readonly Label _total, _rankText, _name = new("", Style.Heading with { Size = 36, Align = SKTextAlign.Left }) { Rect = new(176, 6, 380, 46), Wraps = false, SmallestSize = 26 };
    readonly Row _buffs = new(8) { Rect = new(560, 8, FullWidth - 574, TraitSize), Align = Anchor.Right };
    readonly UiObject _face;
    readonly SKRect _bar;
    readonly SKPoint _medal;
    readonly float _medalSize;
    Rarity _rarity;
    int _rank;
    /// <summary>
    /// -1 stands for not shown yet. It differs from any share OnUpdate can compute, so the first
    /// update after UpdateInfo always draws the bar.
    /// </summary>
    float _share = -1, _value = -1;

    GearLogItemUI(bool isFull)
    {
        _face = new("Face", Draw) { Anchor = Anchor.Stretch };
        _bar = isFull ? new(176, 58, FullWidth - 14, 98) : new(122, 13, Width - 14, 43);
        (_medal, _medalSize) = isFull ? (new SKPoint(38, FullHeight / 2), 52) : (new SKPoint(34, Height / 2), 38);
        _icon = isFull ? new(null, 88) { Rect = new(76, 12, 88, 88) } : new(null, 48) { Rect = new(68, 4, 48, 48) };
        _total = new("", Style.Caption with { Size = isFull ? 36 : 32, Align = SKTextAlign.Right }) { Rect = new(_bar.Left, _bar.MidY - 19, _bar.Width - 8, 36), Wraps = false };
        _rankText = new("", Style.Number with { Size = isFull ? 34 : 28, Color = isFull ? Palette.Plum : Palette.Lilac }) { Rect = Painter.Around(_medal.X, _medal.Y, 64, Height), Wraps = false };
    }

    public GearLog? GearLog { get; set; }
    /// <summary>What fills the bar.</summary>
    public float Highest { get; set; }

    public static UiObject Build(bool isFull = false)
    {
        var row = new GearLogItemUI(isFull);
        var built = new UiObject("Row") { Size = isFull ? new(FullWidth, FullHeight) : new(Width, Height), Components = [row], Children = [row._face, row._icon, row._total, row._rankText] };
        if (!isFull) return built;
        built.Add(row._name);
        built.Add(row._buffs);
        return built;
    }

    public void UpdateInfo(Gear gear)
    {
        _rarity = gear.Rarity;
        _name.Text = gear.Name;
        _icon.Active = true;
        _icon.Key = gear.GearData.IconName;
        // What is long lies askew: so it is as large as the others.
        _icon.Rotation = _icon.Sprite?.Size is { } size && size.Height > 1.6f * size.Width ? -45 : 0;
        (_share, _value) = (-1, -1);
        _total.Text = "0";
        // Takes at most five of the active support skills' buffs that help this gear, in the order
        // of the skill list. Without a skill manager the row has no traits.
        ShowTraits([.. (SupportSkillUIManager.Instance?.Datas ?? []).Select(static data => data.BuffData).Where(gear.IsHelpedBy).Take(MostTraits)]);
        _face.Redraw();
    }

    /// <summary>A place that nobody has taken.</summary>
    public void Empty()
    {
        // With no log OnUpdate returns early, so the blanks set here are not overwritten.
        GearLog = null;
        (_name.Text, _total.Text, _icon.Active, _share) = ("", "", false, 0);
        ShowTraits([]);
        _face.Redraw();
    }

    public void SetRank(int rank)
    {
        if (_rank == rank) return;
        _rank = rank;
        // Ranks 1 to 3 get their number from Draw, on a medal. Text is set only from 4 on, or the
        // two would overlap.
        _rankText.Text = rank > Medals.Length ? Texts.Get("GEARSHOW/Rank", rank) : "";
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
        // The share is rounded to sixtieths: 10 of 70 is .143, times 60 is 8.57, so the bar shows
        // 9/60 = .15. Small gains that stay within a step cost no redraw, though the number above
        // still changes.
        if (share == _share) return;
        _share = share;
        _face.Redraw();
    }

    void ShowTraits(BuffData[] traits)
    {
        // The children are copied to an array first, so that destroying them cannot disturb the
        // loop.
        foreach (var old in _buffs.Children.ToArray()) old.Destroy();
        foreach (var trait in traits) _buffs.Add(GearInfoPopup.Trait(trait));
    }

    void Draw(SKCanvas c, SKRect box)
    {
        // The share is still -1 between UpdateInfo and the first update, hence the floor of 0.
        c.Bar(_bar, Math.Max(0, _share), Tone.Rarity((int)_rarity), 3);
        if (_rank is < 1 or > 3) return;
        c.Block(Painter.Around(_medal.X, _medal.Y, _medalSize, _medalSize), Medals[_rank - 1], _medalSize / 2, 4, 3, shadow: false);
        c.Text($"{_rank}", Painter.Around(_medal.X, _medal.Y - 2, 60, 40), Style.Number with { Size = _medalSize * .74f, Color = Palette.Plum });
    }
}
