[assembly: Feature<DropFeature>]

namespace Game.Combat;

/// <summary>What coins and dropped items add to the game.</summary>
sealed class DropFeature : IFeature
{
    public static void Register()
    {
        CoinFX.RegisterTemplates();
        ItemDropFX.RegisterTemplate();
    }
}
