namespace Game.Combat.SkillSystem;

/// <summary>Lets the player look for other gears without paying.</summary>
public class EFreeGearRoll(int amount) : IEffect
{
    public float Intensity { get; set; } = 1;

    internal static void Register() => EffectFactory.Register("FREEREROLL", static p => new EFreeGearRoll(p.EffectData.Params.GetInt(0)));

    public void Execute(IEffectTarget? target) => IRunHost.Current?.AddFreeReroll((int)MathF.Floor(Intensity * amount));
}
