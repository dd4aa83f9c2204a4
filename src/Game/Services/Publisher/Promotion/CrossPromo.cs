/// <summary>A box that shows the publisher's other apps for as long as it is switched on.</summary>
public class CrossPromo : Component
{
    public UiObject? Box;
    public Button? Button;
    public VideoPlayer? Player;

    protected override void OnEnable()
    {
        if (Player is not null) Player.ErrorReceived += CrossPromoService.Instance.OnVideoPlayerError;
        CrossPromoService.Instance.Show(Box, Button, Player);
    }

    protected override void OnDisable()
    {
        CrossPromoService.Instance.Hide();
        if (Player is not null) Player.ErrorReceived -= CrossPromoService.Instance.OnVideoPlayerError;
    }
}
