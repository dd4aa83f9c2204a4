/*
 * Hooks the packing table into the game: Register adds the bag layouts, then hands over builders
 * for two scenes and two refill popups under the names that open them.
 */
[assembly: Feature<BoardFeature>]

namespace Game.Combat;

/// <summary>What the packing table adds to the game.</summary>
sealed class BoardFeature : IFeature
{
    public static void Register()
    {
        BagLayouts.Register();
        Scenes.Register(KingdomComposer.SceneName, KingdomComposer.Build);
        Scenes.Register(PackingGround.SceneName, PackingGround.BuildScene);
        Screens.Register(UINameType.Modal_BenchChargeRefillPopup, ChargeRefillPopup.BuildBench);
        Screens.Register(UINameType.Modal_RecycleChargeRefillPopup, ChargeRefillPopup.BuildBin);
    }
}
