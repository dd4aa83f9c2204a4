namespace Game;

/// <summary>A button that leads to a feature and can be found by the feature's name.</summary>
public interface IFeatureButton
{
    string FeatureName { get; }
    /// <summary>Does what a tap does.</summary>
    void Press();
}
