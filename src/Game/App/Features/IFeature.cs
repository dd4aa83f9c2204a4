namespace Game;

/// <summary>What a feature adds to the game. It lies in the feature's folder and is found by its <see cref="FeatureAttribute{T}"/>, so there is no list of all.</summary>
public interface IFeature
{
    /// <summary>Makes screens, templates and scenes known, and does nothing else: tools and tests call it too.</summary>
    static abstract void Register();

    /// <summary>Makes what lives as long as the program. Called once, before the first scene.</summary>
    static virtual void Begin() { }
}
