namespace WendleServices;

/// <param name="PriceText">With its currency, as the store writes it.</param>
public sealed record StoreProduct(string Id, decimal Price, string PriceText);
