/*
 * Shows one talent as a badge whose size, colours and rise mark Refresh reads from its TalentData.
 * It does not watch that data, so whoever changes progress or resources must call Refresh
 * afterwards. A tap only raises OnItemClickedEvent; the listener decides about selection.
 */
namespace Game.Talent;

/// <summary>A talent on the sash.</summary>
public sealed class TalentItem : Button
{
    readonly Image _iconImg;
    readonly UiObject _canUpgrade = new("Rise", Style.Rise) { Anchor = Anchor.TopRight, Pivot = new(.5f), Position = new(-10, -14), Size = new(56) };
    bool _isSelected;

    public TalentItem(TalentData data, Vector2 position)
    {
        Data = data;
        (Name, Anchor, Pivot, Position, Overhang) = ($"{(data is TalentDataSpecial ? "Special" : "Normal")}{data.Order}", Anchor.BottomLeft, new(.5f), position, 90);
        _iconImg = new(data.IconName);
        OnClick = () => OnItemClickedEvent?.Invoke(this);
        foreach (var part in (UiObject[])[_iconImg, _canUpgrade]) Add(part);
        Refresh();
    }

    public event Action<TalentItem>? OnItemClickedEvent;

    public TalentData Data { get; }

    public bool IsUpgradeable() => Data is { IsCurrent: true, Upgradeable: true };

    public void Refresh()
    {
        var isSpecial = Data is TalentDataSpecial;
        // Being next ignores the price: a talent whose turn and chapter have come grows to 172
        // even if it can't be paid, and only the rise mark waits for the resources.
        var (isSewn, isNext) = (Data.IsUpgraded, Data is { IsCurrent: true, ReachedRequireLevel: true });
        Size = new(isNext ? 172 : isSpecial ? 160 : 142);
        // The three flags are frozen at this call, but _isSelected is read at each drawing, which
        // is why SetSelectionState gets by with Redraw.
        Look = (c, box) => TalentPatch.Draw(c, box, isSpecial, isSewn, isNext, _isSelected);
        _iconImg.Size = Size * .54f;
        _iconImg.IsLifted = isSewn || isNext;
        _iconImg.Overlay = isSewn || isNext ? default : Palette.Hex("8FB4C8").Fade(.62f);
        CheckShowUpgrade();
    }

    public void CheckShowUpgrade() => SetUpgradeableState(IsUpgradeable());
    public void SetUpgradeableState(bool isShown) => _canUpgrade.Active = isShown;

    public void SetSelectionState(bool isShown)
    {
        _isSelected = isShown;
        Redraw();
    }

    /// <summary>It is sewn on.</summary>
    public void Flash()
    {
        Refresh();
        // Ends a running tween first, or two would pull at Scale at once.
        Tween.Kill(this);
        Scale = new(1.5f);
        Tween.Scale(this, 1, .4f).Ease(Ease.OutBack);
    }
}
