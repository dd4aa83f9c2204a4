namespace Game;

public partial class LoadingScreen
{
    /// <summary>Whether the player has bought the adverts away. The publisher is told as well.</summary>
    public static bool CheckAdsRemoval1()
    {
        var removed = Globals.PlayerInfo.InAdsRemoval1();
        if (removed) WendleServices.WendleServices.EnablePremium();
        else WendleServices.WendleServices.DisablePremium();
        return removed;
    }
}
