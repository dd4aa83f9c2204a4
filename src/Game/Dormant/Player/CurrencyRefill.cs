namespace Game;

/// <summary>One currency of the <see cref="CurrencyManager"/>. When it was last closed stands in the preferences, under the currency's id.</summary>
public class CurrencyRefill(int id, int currentValue, int refillValue, int refillTimeMinutes, int maxValue)
{
    const string Placement = "regen";

    public int Id = id;
    public int CurrentValue = currentValue;
    public int RefillTimeMinutes = refillTimeMinutes;
    public int RefillValue = refillValue;
    public int MaxValue = maxValue;

    DateTime _saveTime;
    float _countdown;
    int _refillTimeInSeconds;

    /// <summary>Seconds until the next refill. They stand still while the currency is full.</summary>
    public float CountDown => _countdown;

    string Key => Id.ToString(CultureInfo.InvariantCulture);

    /// <summary>Grants what the time away has brought.</summary>
    public void Initialize()
    {
        _refillTimeInSeconds = RefillTimeMinutes * 60;
        // A time that can't be read is none: counting begins now.
        _saveTime = DateTime.TryParse(Preferences.GetText(Key), CultureInfo.CurrentCulture, out var saved) ? saved : NetworkTime.TimeNow;
        RestoreCurrencyState();
    }

    public void OnCurrencyChanged(OwnedResourceEntity resource, int amount)
    {
        if (resource.ResourceId == Id) CurrentValue = Globals.PlayerInfo.GetResource(Id).Value;
    }

    public void UpdateRefill(float deltaTime)
    {
        if (CurrentValue >= MaxValue) return;
        _countdown -= deltaTime;
        if (_countdown > 0) return;
        var amount = Math.Min(RefillValue, MaxValue - CurrentValue);
        CurrentValue += amount;
        Globals.PlayerInfo.ReceiveResource(Id, amount, Placement);
        _countdown = _refillTimeInSeconds;
        Log.Info($"Currency {Id} refilled: {CurrentValue}/{MaxValue}");
    }

    public void SaveLogOutTime()
    {
        _saveTime = NetworkTime.TimeNow;
        Preferences.Set(Key, _saveTime.ToString(CultureInfo.CurrentCulture));
    }

    void RestoreCurrencyState()
    {
        var elapsed = (NetworkTime.TimeNow - _saveTime).TotalSeconds;
        var periods = (long)(elapsed / _refillTimeInSeconds);
        CurrentValue = (int)Math.Min(CurrentValue + Math.Max(0, periods) * RefillValue, MaxValue);
        // Whoever bought more than the limit keeps it.
        var gained = CurrentValue - Globals.PlayerInfo.GetResource(Id).Value;
        if (periods > 0 && gained >= 0) Globals.PlayerInfo.ReceiveResource(Id, gained, Placement);
        _countdown = CurrentValue == MaxValue ? _refillTimeInSeconds : (float)(_refillTimeInSeconds - elapsed % _refillTimeInSeconds);
    }
}
