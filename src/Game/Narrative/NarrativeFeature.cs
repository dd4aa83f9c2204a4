[assembly: Feature<NarrativeFeature>]

namespace Game.DialougeSystem;

/// <summary>The story: who says what in a run.</summary>
sealed class NarrativeFeature : IFeature
{
    public static void Register() => Scenes.Register(NarractiveTestUI.SceneName, NarractiveTestUI.BuildScene);

    public static void Begin() => Scenes.Persistent.Add(ConversationView.Build());
}
