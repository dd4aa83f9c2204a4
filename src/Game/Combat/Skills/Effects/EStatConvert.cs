/*
 * Adds to one stat a modifier worked out from another stat of the same holder, and renews it
 * whenever the source changes. Execute feeds once and then subscribes to the source; each change
 * removes the old modifier and feeds again. Cancel ends the subscriptions and takes the modifiers
 * out, and disposal calls it.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Feeds one stat from another and follows it until it is taken back.</summary>
public class EStatConvert(EStatConvertParam param) : SafeDisposeable, IEffect, IEffectCancelable
{
    readonly List<EffectedData> _effectedStatHolders = [];
    DisposableBag _disposableBag;

    public float Intensity { get; set; } = 1;

    internal static void Register() => EffectFactory.Register("STATCONVERT", static p =>
    {
        var row = p.EffectData.Params;
        return new EStatConvert(new(p.EffectSource, (StatName)row.GetInt(0), (StatName)row.GetInt(1), row.GetBool(2, false), row.GetFloat(3), row.GetBool(4, false), (ModificationType)row.GetInt(5)));
    });

    public void Execute(IEffectTarget? target)
    {
        if (target is not Component component || !component.Exists() || component.Object.Get<IStatHolder>() is not { } holder) return;
        // A stat that feeds itself would change by its own modifier, and each change would set off
        // the next.
        if (param.FromStat == param.ToStat)
        {
            Log.Error($"[StatConvert] {param.FromStat} can't feed itself");
            return;
        }
        var data = new EffectedData(holder);
        // The list and the subscription share this object, so Cancel finds the modifier that was
        // added last.
        _effectedStatHolders.Add(data);
        Feed(data);
        holder.Get(param.FromStat).OnValueChanged.Subscribe(_ =>
        {
            // The old modifier has to go first, while data still holds it, or the new one would
            // come on top of it.
            holder.Get(param.ToStat).RemoveModifier(data.Modifier);
            Feed(data);
        }).AddTo(ref _disposableBag);
    }

    public void Cancel()
    {
        // Subscriptions end before the modifiers go, so that nothing feeds again meanwhile. The
        // fresh bag lets the effect be executed once more.
        _disposableBag.Dispose();
        _disposableBag = new();
        foreach (var data in _effectedStatHolders) data.StatHolder.Get(param.ToStat).RemoveModifier(data.Modifier);
        _effectedStatHolders.Clear();
    }

    protected override void DoDispose() => Cancel();

    // Rate and intensity both count twice: that is what the rates in the tables are made for.
    void Feed(EffectedData data)
    {
        var from = data.StatHolder.Get(param.FromStat);
        // A source of 50 with rate .2 gives 50 * .2 * .2 = 2 at intensity 1, and .5 at intensity
        // .5.
        var value = (param.BaseStatOnly ? from.BaseValue : from.Value) * param.ConvertRate * Intensity * param.ConvertRate * Intensity;
        data.Modifier = new(value, param.ModificationType, param.Source);
        data.StatHolder.Get(param.ToStat).AddModifier(data.Modifier);
    }

    sealed class EffectedData(IStatHolder statHolder)
    {
        public IStatHolder StatHolder => statHolder;
        public StatModifier Modifier { get; set; }
    }
}
