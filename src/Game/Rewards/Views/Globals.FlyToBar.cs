namespace Game;

// Where rewards fly to, and how they get there.
public static partial class Globals
{
    static readonly Dictionary<int, List<ResourceReturnUI>> _currencyBarPositions = [];
    static readonly List<ResourceReturnUI> _equipmentStoragePositions = [];

    public static void AddCurrencyBarPosition(int currencyId, ResourceReturnUI returnUi)
    {
        if (!_currencyBarPositions.TryGetValue(currencyId, out var bars)) _currencyBarPositions[currencyId] = bars = [];
        bars.Add(returnUi);
    }

    public static void RemoveCurrencyBarPosition(int currencyId, ResourceReturnUI returnUi) => _currencyBarPositions.GetValueOrDefault(currencyId)?.Remove(returnUi);
    public static void AddEquipmentStoragePosition(ResourceReturnUI returnUi) => _equipmentStoragePositions.Add(returnUi);
    public static void RemoveEquipmentStoragePosition(ResourceReturnUI returnUi) => _equipmentStoragePositions.Remove(returnUi);

    /// <summary>The bar that came last.</summary>
    public static bool TryGetCurrencyBarPosition(int currencyId, [NotNullWhen(true)] out ResourceReturnUI? returnUI) =>
        (returnUI = _currencyBarPositions.GetValueOrDefault(currencyId)?.LastOrDefault()) is not null;

    public static bool TryGetEquipmentStoragePosition([NotNullWhen(true)] out ResourceReturnUI? returnUI) =>
        (returnUI = _equipmentStoragePositions.LastOrDefault()) is not null;

    /// <summary>Lets icons of a resource burst out at a point of the canvas and fly to where it is kept. Does nothing when that isn't on the screen.</summary>
    /// <param name="duration">How long the target stays above everything else.</param>
    /// <param name="delay">Before the first sets off; each further one waits <paramref name="delayIncrease"/> longer.</param>
    public static void CreateResourceIconThatFlyToBar(int resourceId, int amount, Vector2 spawnCenterPosition, float duration, float delay, float delayIncrease, Action flyHitCallback)
    {
        if (Database.GetResource<ResourceEntityHasVisual>(resourceId) is not { IconName: not "" } resource) return;
        var isStored = resource is EquipmentData || GlobalConfigs.BluePrintIds.Contains(resourceId);
        if (!(isStored ? TryGetEquipmentStoragePosition(out var target) : TryGetCurrencyBarPosition(resourceId, out target))) return;
        if (target.Element.Canvas is not { } canvas) return;
        target.Show(duration);
        for (var i = 0; i < amount; i++)
        {
            var icon = (Image)Templates.Instantiate(ResourceFlyIcon.Template);
            if (target.OverrideLayer > 0) icon.SortingOrder = target.OverrideLayer;
            icon.Scale *= target.ScaleMultiplier;
            canvas.Add(icon);
            icon.WorldPosition = spawnCenterPosition;
            var flight = icon.Require<ResourceFlyIcon>();
            flight.SetIcon(resource.IconName);
            flight.OnFlyCompletedEvent += () =>
            {
                flyHitCallback();
                target.Hit();
            };
            flight.Fly(target.GetDestinationPosition(), amount != 1, i * delayIncrease + delay, ViewRng.Range(.18f, .25f));
        }
    }

    /// <summary>A gain or a loss that rises from a point of the world.</summary>
    public static void ShowCurrencyFloatingText(Vector2 position, int id, int amount, float scale)
    {
        if (Database.GetResource<ResourceEntityHasVisual>(id) is not { } resource) return;
        var text = Templates.Instantiate(CurrencyFloating.Template);
        text.Position = position;
        text.Scale *= scale;
        text.Require<CurrencyFloating>().UpdateInfo(resource.IconName, amount);
        Scenes.Active.Add(text);
    }

    static void ForgetBars()
    {
        _currencyBarPositions.Clear();
        _equipmentStoragePositions.Clear();
    }
}
