/*
 * A popup that shows one resource and a row for each place that offers it. Build makes the
 * component, fills its card and hangs it on the popup. Show has the navigator push that popup and
 * passes UpdateInfo as the callback that fills it. The rows are made anew on every update, while
 * the icon and name are only overwritten.
 */
namespace Game;

/// <summary>Tells where a missing currency can be found, and leads there.</summary>
public sealed class CurrencyObtainInfo : Component
{
    readonly PopupCard _card;
    readonly ItemTile _resourceView = new() { Size = new(220) };
    readonly Label _resourceName = new("", Style.Heading);
    readonly Column _rows = new("Destinations", Style.Gap) { Anchor = Anchor.StretchTop };

    CurrencyObtainInfo() => _card = new("NAVIGATION/Obtain_Title", close: () => UINagivator.Instance?.Close(this));

    /// <summary>Does nothing when there is no such place.</summary>
    public static void Show(ResourceEntityHasVisual resource, IReadOnlyList<DTO_GoToFunctionData> sources)
    {
        if (sources.Count > 0) UINagivator.Instance?.Push<CurrencyObtainInfo>(UINameType.Modal_CurrencyObtainInfo, 0, info => info.UpdateInfo(resource, sources));
    }

    public void UpdateInfo(ResourceEntityHasVisual resource, IReadOnlyList<DTO_GoToFunctionData> sources)
    {
        (_resourceView.Icon.Key, _resourceView.Rarity) = (resource.IconName, (int)resource.Rarity);
        _resourceName.Text = resource.NameKey;
        // Works on a copy, because destroying a row may change the list of children during the
        // walk.
        foreach (var row in _rows.Children.ToArray()) row.Destroy();
        foreach (var source in sources)
        {
            // A source whose feature has no navigation data gets no row: of three sources with one
            // unknown, two are shown.
            if (FeatureNavigationConfig.Default.GetData(source.FeatureType) is not { } data) continue;
            var row = new GotoFunctionView();
            row.UpdateInfo(data, source);
            _rows.Add(row);
        }
    }

    internal static SceneObject Build()
    {
        // The constructor is private, so the component comes into being here, together with the
        // popup that carries it.
        var info = new CurrencyObtainInfo();
        info._card.Add(info._resourceView);
        info._card.Add(info._resourceName);
        info._card.Add(info._rows);
        return new Popup(nameof(UINameType.Modal_CurrencyObtainInfo), info._card) { ClosesOutside = true, Components = [info] };
    }
}
