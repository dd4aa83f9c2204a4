namespace Game.Combat;

/// <summary>Tells what is left of the bin's uses, and offers more.</summary>
public class RecycleChargeView : Component
{
    public required RecyleDropArea Recycle { get; init; }
    public bool ShowMessageWhenUsed { get; init; } = true;
    public SKColor MessageColor { get; init; } = SKColors.White;
    public Vector2 MessageOffet { get; init; } = new(-1.8f, 1);

    protected override void OnEnable() => Recycle.OnRecycleFullCompleteEvent += OnChargeUsed;
    protected override void OnDisable() => Recycle.OnRecycleFullCompleteEvent -= OnChargeUsed;

    void OnChargeUsed()
    {
        // What goes into the bin as a fight begins is no use that the player has to think about.
        if (!ShowMessageWhenUsed || RecyleDropArea.IsPremium() || IRunHost.Current is { IsPacking: false }) return;
        FloatingTextSpawner.Instance?.CreateUiText(Object, Texts.Get("BATTLE/Title_Recycle_UsesLeft", Recycle.FreererollRemainCharges), new(Object.WorldPosition + MessageOffet, 0), MessageColor);
    }

    public void ShowOffer() => ChargeRefillPopup.Show(
        UINameType.Modal_RecycleChargeRefillPopup, RecyleDropArea.GetRewardedCharges(), Recycle.RefillFreeRerollCharge);
}
