namespace Game.Combat;

/// <summary>Says that something is paid with an advert, or with a ticket for whoever has one.</summary>
public sealed class AdvertMark : Image
{
    const string Clapper = "clapper-board";

    public AdvertMark(float size) : base(Clapper, size)
    {
        Name = nameof(AdvertMark);
        Add(new HoverHint("ADVERT/Explain"));
    }

    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        if (ActiveInHierarchy) Key = Globals.PlayerInfo.GetCurrentAdsTicket() > 0 ? Database.GetResource<CurrencyData>(ResourceId.AdsTicket)?.IconName ?? Clapper : Clapper;
    }
}
