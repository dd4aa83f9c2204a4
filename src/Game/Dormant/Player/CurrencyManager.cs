namespace Game;

/// <summary>
/// Refills currencies frame by frame, for a scene that wants its own refill. The profile refills them already, every
/// second: beside it this one would double all gains. So no scene holds it, and nothing asks for its instance.
/// </summary>
public class CurrencyManager : Singleton<CurrencyManager>
{
    public readonly List<CurrencyRefill> currencyRefillList = [];

    public CurrencyRefill? GetCurrencyRefill(CurrencyData currencyData) => currencyRefillList.Find(refill => refill.Id == currencyData.Id);

    public void InitializeCurrencyRefills()
    {
        currencyRefillList.Clear();
        foreach (var currency in Database.AllResources.Values.OfType<CurrencyData>())
        {
            if (!currency.Refillable) continue;
            var refill = new CurrencyRefill(currency.Id, Globals.PlayerInfo.GetResource(currency.Id).Value, currency.RefillValue, currency.AutoRefillTime, currency.Limit);
            refill.Initialize();
            currencyRefillList.Add(refill);
        }
    }

    public void UpdateCurrencyRefills(float deltaTime)
    {
        foreach (var refill in currencyRefillList) refill.UpdateRefill(deltaTime);
    }

    public void SaveCurrencyLogoutTimes()
    {
        foreach (var refill in currencyRefillList) refill.SaveLogOutTime();
    }

    protected override void OnAwake() => InitializeCurrencyRefills();

    protected override void OnStart()
    {
        foreach (var refill in currencyRefillList) Globals.PlayerInfo.OnResourceChangedEvent += refill.OnCurrencyChanged;
    }

    protected override void OnUpdate() => UpdateCurrencyRefills(Time.Delta);
    protected override void OnDisable() => SaveCurrencyLogoutTimes();

    protected override void OnDestroy()
    {
        foreach (var refill in currencyRefillList) Globals.PlayerInfo.OnResourceChangedEvent -= refill.OnCurrencyChanged;
    }
}
