/*
 * Registers the builders of the reward screens under the names by which they are opened, and
 * starts RewardManager.
 */
[assembly: Feature<RewardFeature>]

namespace Game;

/// <summary>What rewards add to the game.</summary>
sealed class RewardFeature : IFeature
{
    public static void Register()
    {
        Screens.Register(UINameType.Page_RewardPopupShowOnly, RewardPackView.Build);
        Screens.Register(UINameType.Modal_RewardReceivePopup, RewardReceivedPopup.Build);
        Screens.Register(UINameType.Modal_RewardBundlePlayerChoice, RewardBundleView.BuildPlayerChoice);
        Screens.Register(UINameType.Modal_RewardBundleViewOnly, RewardBundleView.BuildViewOnly);
    }

    /// <summary>
    /// The value is dropped; the access matters, since the manager takes up rewards still pending
    /// in the profile.
    /// </summary>
    public static void Begin() => _ = RewardManager.Instance;
}
