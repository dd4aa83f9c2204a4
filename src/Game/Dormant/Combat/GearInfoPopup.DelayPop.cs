namespace Game.Combat;

public partial class GearInfoPopup
{
    const float PopDelay = 1;

    /// <summary>Leaves the player a moment to read on.</summary>
    public void DelayPop() => Run(async () =>
    {
        await Frame.Seconds(PopDelay);
        PopImmediately();
    });
}
