/*
 * When the panel starts, it copies the template once for each owned resource that has currency
 * data and puts the copies into the container.
 */
namespace Game;

/// <summary>Makes a bar for every currency that the player owns.</summary>
public sealed class PlayerCurrencyPanel : Component
{
    public SceneObject Template { get; init; } = PlayerCurrencyView.Build();
    public required SceneObject Container { get; init; }

    protected override void OnStart()
    {
        foreach (var owned in Globals.PlayerInfo.GetAllOwnedResources())
        {
            if (owned.GetResourceEntity<CurrencyData>() is null) continue;
            var bar = Template.CopyAsleep();
            // The view gets its currency before its bar joins the container.
            bar.Require<PlayerCurrencyView>().Currency = owned;
            Container.Add(bar);
        }
    }
}
