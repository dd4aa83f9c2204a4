/*
 * Registers the screen and its badge under the same name, Sheet_Talent, as factories, so neither
 * is built here.
 */
[assembly: Feature<TalentFeature>]

namespace Game.Talent;

/// <summary>What the talents add to the game.</summary>
sealed class TalentFeature : IFeature
{
    public static void Register()
    {
        Screens.Register(UINameType.Sheet_Talent, static () => new TalentPanel2(), ScreenLocation.Home);
        CallsToAction.Register(nameof(UINameType.Sheet_Talent), static badge => new TalentCTANotification { _notification = badge });
    }
}
