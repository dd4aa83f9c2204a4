using System.Runtime.CompilerServices;

namespace Game.Talent;

public static class TalentSystemBridge
{
    /// <summary>Runs by itself before anything else of the game, so that no profile and no screen meets talents without it.</summary>
#pragma warning disable CA2255 // Only the game uses this library.
    [ModuleInitializer]
#pragma warning restore CA2255
    public static void Initialize() => TalentGlobal.DataProvider = new TalentSystemDataProvider();
}
