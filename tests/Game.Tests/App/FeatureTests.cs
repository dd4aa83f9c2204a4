/*
 * Compares the sorted names of all IFeature classes in the assembly with Features.All, so an
 * unlisted one fails.
 */
namespace Game.Tests.App;

public class FeatureTests
{
    [Fact]
    public void Every_feature_is_found()
    {
        var features = typeof(IFeature).Assembly.GetTypes().Where(type => type.IsClass && type.IsAssignableTo(typeof(IFeature)));
        Assert.Equal(features.Select(type => type.Name).Order(), Features.All.Select(feature => feature.Type.Name).Order());
    }
}
