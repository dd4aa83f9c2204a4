namespace Game;

/// <summary>What something costs: the picture of the currency and the amount.</summary>
public sealed class PriceTag : Row
{
    readonly CurrencyView _view;

    public PriceTag(float letters = 42) : base(nameof(PriceTag), 8)
    {
        _view = new() { Icon = new(null, 1.18f * letters), ValueTxt = new("", Style.Cost with { Size = letters, Leading = 1 }) { Wraps = false }, ValueFormat = "{0}" };
        Add(_view.Icon);
        Add(_view.ValueTxt);
        Add(_view);
    }

    public void Show(ResourceRequireData cost) => _view.UpdateInfo(cost.Id, cost.Value);
}
