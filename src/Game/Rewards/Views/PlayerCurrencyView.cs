namespace Game;

/// <summary>How much of a currency the player owns. Follows the profile by itself.</summary>
public sealed class PlayerCurrencyView : Component, IResourceReturnValueUI
{
    OwnedResourceEntity? _currency;
    CurrencyData? _currencyData;
    (int Amount, int Limit, string Language)? _shown;
    int _shownSeconds = -1;

    public int Id { get; init; }
    public Image? StatIconImg { get; init; }
    public required Label StatValueTxt { get; init; }
    /// <summary>Until the next unit of a currency that refills.</summary>
    public Label? RefillTimeTxt { get; init; }
    /// <summary>How full a currency is that refills.</summary>
    public ProgressBar? ValueProgressImg { get; init; }
    public string ValueFormat { get; init; } = "";
    /// <summary>What is hidden when there is nothing to show.</summary>
    public UiObject? CanvasGroup { get; init; }
    public bool HideIf0Amount { get; init; }

    public int DisplayedValueOffset { get; private set; }

    /// <summary>By the id, unless another one is given.</summary>
    public OwnedResourceEntity Currency { get => _currency ??= Globals.PlayerInfo.GetResource(Id); set => _currency = value; }

    /// <summary>A bar of the top panel. It explains the currency when it is tapped, and new units fly to it.</summary>
    /// <param name="onPlus">Leads to more; left out, there is no plus.</param>
    public static Pill Build(int id = 0, Action? onPlus = null) => (Pill)SceneObject.Build(() =>
    {
        var pill = new Pill("", "", onPlus) { Name = nameof(PlayerCurrencyView) };
        var time = new Label("", Style.Caption with { Size = Style.SmallestText, Outline = 7 }) { Name = "Refill", Anchor = Anchor.Bottom, Pivot = new(.5f, 1), Y = 4, Wraps = false };
        var explain = new Button { Name = "Info", Anchor = Anchor.Stretch };
        pill.Add(time);
        pill.Add(explain);
        // The plus keeps its own taps.
        if (pill.Plus is { } plus) plus.SiblingIndex = pill.Children.Count - 1;
        var view = new PlayerCurrencyView { Id = id, StatIconImg = pill.Icon, StatValueTxt = pill.Label, RefillTimeTxt = time, CanvasGroup = pill };
        explain.OnClick = view.ShowInfoPopup;
        pill.Add(view);
        var knock = new FeedbackPlayer { TweenStep.PunchScale(.3f, .2f) };
        pill.Icon.Add(knock);
        pill.Add(new ResourceReturnUI { Target = pill.Icon, _hitFeedback = knock });
        return pill;
    });

    public void SetDisplayValueOffset(int value) => DisplayedValueOffset = value;

    public void ShowInfoPopup()
    {
        if (_currencyData is { } data) UINagivator.Instance?.Push<ResourceInfoPopup>(UINameType.Page_ResourcePopupInfo, 0, popup => popup.UpdateInfo(data));
    }

    protected override void OnStart()
    {
        _currencyData = Currency.GetResourceEntity<CurrencyData>();
        if (_currencyData is null)
        {
            Log.Error("CurrencyData is null");
            Object.Active = false;
            return;
        }
        if (StatIconImg is not null) StatIconImg.Key = _currencyData.IconName;
        ShowRefill();
    }

    protected override void OnUpdate()
    {
        if (_currencyData is null) return;
        // What is still on its way may have been spent already.
        var amount = Math.Max(0, Currency.Value + DisplayedValueOffset);
        if (HideIf0Amount && CanvasGroup is not null)
        {
            if (amount == 0)
            {
                CanvasGroup.Hide();
                return;
            }
            CanvasGroup.Show();
        }
        ShowAmount(amount);
        ShowRefill();
    }

    void ShowAmount(int amount)
    {
        var limit = _currencyData!.Refillable ? _currencyData.GetLimit() : -1;
        if (_shown == (amount, limit, Texts.Language)) return;
        if (_shown is not null)
        {
            Tween.Complete(StatValueTxt);
            Tween.PunchScale(StatValueTxt, .15f, .2f).Unscaled();
        }
        _shown = (amount, limit, Texts.Language);
        var text = LargeNumberFormatterFloat.Format(amount);
        if (ValueFormat != "") text = string.Format(CultureInfo.InvariantCulture, ValueFormat, text);
        StatValueTxt.Text = _currencyData.Refillable ? $"{text}/{LargeNumberFormatterFloat.Format(limit)}" : text;
    }

    void ShowRefill()
    {
        var refills = RefillTimeTxt is not null && _currencyData!.Refillable;
        if (ValueProgressImg is not null) ValueProgressImg.Active = refills;
        if (RefillTimeTxt is null) return;
        var limit = refills ? _currencyData!.GetLimit() : 0;
        RefillTimeTxt.Active = refills && Currency.Value < limit;
        if (!refills) return;
        if (ValueProgressImg is not null) ValueProgressImg.Value = limit > 0 ? (float)Currency.Value / limit : 1;
        if (!RefillTimeTxt.Active) return;
        var left = Globals.PlayerInfo.GetCurrencyRefillRemainTime(Currency.ResourceId);
        var seconds = (int)left.TotalSeconds;
        if (_shownSeconds == seconds) return;
        _shownSeconds = seconds;
        RefillTimeTxt.Text = left.ToString(@"mm\:ss", CultureInfo.InvariantCulture);
    }
}
