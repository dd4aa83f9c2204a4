using System.Globalization;
using Newtonsoft.Json;
using Toybox;
using WendleServices;

namespace Mislaid.Desktop.Services;

/// <summary>Shows prices, takes no money, and says so before the first purchase.</summary>
sealed class LocalStore(LocalServices services) : IStore
{
    const string Explained = "store_explained";

    // Read when somebody first asks for a price: the start has no time for it.
    readonly Lazy<Dictionary<string, StoreProduct>> _products = new(static () =>
        JsonConvert.DeserializeObject<Dictionary<string, decimal>>(Assets.Text("store/prices") ?? throw new FileNotFoundException("content/store/prices.json is missing"))!
            .ToDictionary(entry => entry.Key, entry => new StoreProduct(entry.Key, entry.Value, entry.Value.ToString("$0.00", CultureInfo.InvariantCulture))));

    ServiceRule Rule => services.Settings.Store;

    public StoreProduct? Find(string productId) => Rule.Answer == ServiceAnswer.Refuse ? null : _products.Value.GetValueOrDefault(productId);

    public async Task<bool> Buy(StoreProduct product, Func<bool> isStillSold) => await Confirm(product) && isStillSold();

    async Task<bool> Confirm(StoreProduct product)
    {
        var rule = Rule;
        if (rule.Delay > 0) await Frame.RealSeconds(rule.Delay);
        switch (rule.Answer)
        {
            case ServiceAnswer.Ask:
                if (Preferences.GetInt(Explained) == 1) return true;
                if (!await ServicePopup.Ask("Store", services.OverlayOrder, product.PriceText)) return false;
                Preferences.Set(Explained, 1);
                return true;
            case ServiceAnswer.Fail:
                await ServicePopup.Ask("StoreClosed", services.OverlayOrder);
                return false;
            default:
                return rule.Answer == ServiceAnswer.Yes;
        }
    }
}
