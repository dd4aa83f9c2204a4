namespace Game;

/// <summary>
/// Switches effects on and off that hold as long as something is true, once a second. It begins with the game, before a
/// profile is loaded, and stays to its end.
/// </summary>
public class CustomEffectManager : Singleton<CustomEffectManager>
{
    // Owns the changes that the monthly card makes.
    sealed class CardMonthyEffectSource;

    readonly CardMonthyEffectSource _cardMonthyEffectSource = new();
    readonly List<Data> _datas = [];

    /// <summary>Registers the effects once more, so that they count twice: the manager has done it itself at its start.</summary>
    public void Initialize() => InitializeMonthyCardEffect();

    public void PerSecond() => _datas.ForEach(Handle);

    public static void Handle(Data data)
    {
        var inActive = data.InActive();
        if (inActive == (data.Status == DataStatus.Actived)) return;
        data.Status = inActive ? DataStatus.Actived : DataStatus.NonActive;
        (inActive ? data.ApplyEffect : data.CancelEffect)();
    }

    protected override void OnStart()
    {
        InitializeMonthyCardEffect();
        Observable.Interval(TimeSpan.FromSeconds(1)).Subscribe(_ => PerSecond()).RegisterTo(DestroyToken);
    }

    // The run's stat outlives the manager.
    protected override void OnDestroy()
    {
        foreach (var data in _datas)
            if (data.Status == DataStatus.Actived) data.CancelEffect();
    }

    // Longer patrols, a free reroll of traits, and faster fights.
    void InitializeMonthyCardEffect()
    {
        _datas.Add(new()
        {
            InActive = static () => Globals.IsProfileLoaded && Globals.PlayerInfo.IsSubscribed(Globals.PlayerInfo.SubscriptionIdCardMonthly),
            ApplyEffect = () =>
            {
                Globals.PlayerInfo.GetStat(StatName.MaxAfkTime)?.AddModifier(new(24, ModificationType.Override, _cardMonthyEffectSource));
                Globals.PlayerInfo.GetStat(StatName.BuffFreeReroll)?.AddModifier(new(1, ModificationType.Flat, _cardMonthyEffectSource));
                Globals.MaxCombatSpeedLevel.AddModifier(new(1, ModificationType.Flat, _cardMonthyEffectSource));
            },
            CancelEffect = () =>
            {
                Globals.PlayerInfo.GetStat(StatName.MaxAfkTime)?.RemoveAllModifiersFromSource(_cardMonthyEffectSource);
                Globals.PlayerInfo.GetStat(StatName.BuffFreeReroll)?.RemoveAllModifiersFromSource(_cardMonthyEffectSource);
                Globals.MaxCombatSpeedLevel.RemoveAllModifiersFromSource(_cardMonthyEffectSource);
            },
        });
    }

    public enum DataStatus
    {
        NonActive = 0,
        Actived = 1,
    }

    public sealed class Data
    {
        public required Func<bool> InActive { get; init; }
        public required Action ApplyEffect { get; init; }
        public required Action CancelEffect { get; init; }
        public DataStatus Status { get; set; }
    }
}
