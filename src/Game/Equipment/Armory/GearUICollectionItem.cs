namespace Game;

/// <summary>One of the five gears of a line. Once it was met in a fight it has a gift, and what nobody has met is a riddle.</summary>
public sealed class GearUICollectionItem : ItemTile
{
    readonly GearData _gear;
    readonly IReadOnlyList<GearData> _together;
    readonly Label _unknown = new("?", Style.Button with { Size = 76 });
    readonly Image _giftIcon = new("wrapped-gift", 72) { Anchor = Anchor.TopRight, Pivot = new(.5f), Position = new(-18, -20), Rotation = -8, IsLifted = true };

    /// <param name="together">Whose gifts come with its own.</param>
    public GearUICollectionItem(GearData gear, IReadOnlyList<GearData> together) : base(gear.UiIconPath, gear.MergeLevel - 1)
    {
        (_gear, _together, Name) = (gear, together, $"Collection{gear.Id}");
        Add(_unknown);
        Add(_giftIcon);
        OnClick = () =>
        {
            if (GearUpgrading.IsCollectionClaimable(_gear)) Claim();
            else if (Globals.PlayerInfo.WasGearShowedInCombat(_gear.Id)) GearUnlockReceivePopup.Show(_gear);
        };
        Refresh();
    }

    public event Action? OnClaimedEvent;

    public void Refresh()
    {
        var isKnown = Globals.PlayerInfo.WasGearShowedInCombat(_gear.Id);
        Icon.Overlay = isKnown ? default : Palette.Plum;
        _unknown.Active = !isKnown;
        _giftIcon.Active = GearUpgrading.IsCollectionClaimable(_gear);
    }

    public void Claim()
    {
        if (!GearUpgrading.IsCollectionClaimable(_gear) || !GearUpgrading.ClaimCollection(_together)) return;
        Refresh();
        OnClaimedEvent?.Invoke();
    }
}
