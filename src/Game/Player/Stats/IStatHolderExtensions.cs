namespace Game;

public static class IStatHolderExtensions
{
    public static float GetValue(this IStatHolder holder, StatName statName, Stat.GetValueCustomDelegate? modifierFilter = null) =>
        holder.Get(statName).GetValueCustom(modifierFilter);
}
