/*
 * Books combat gold for the player, scaled by intensity, and first points the gold bar at the
 * earning gear.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Gives gold of the run, or takes some. Its coins fly from the gear that earned it.</summary>
public class EGold : IEffect
{
    readonly float _amount;
    readonly SceneObject? _gearTransform;

    public EGold(float amount, IEffectGear? gear = null) => (_amount, _gearTransform) = (amount, (gear as Component).OrNull()?.Object);

    public float Intensity { get; set; } = 1;

    internal static void Register() => EffectFactory.Register("GOLDGAIN", static p => new EGold(p.EffectData.Params.GetFloat(0) * p.Gear.GetHelp(), p.Gear), kind: EffectKind.Gold);

    public float CalculateGoldAmount(float intensity) => _amount * intensity;

    public void Execute(IEffectTarget? target)
    {
        // Has to be set before the gold is received, so that the coins start there.
        if (_gearTransform.Exists()) GoldBar.SpawnPosition = _gearTransform.WorldPosition;
        // The cast cuts towards 0: 2.5 at intensity 1.5 is 3.75 and gives 3.
        Globals.PlayerInfo.ReceiveResource(ResourceId.CombatGold, (int)CalculateGoldAmount(Intensity), Globals.RewardPlacement);
    }
}
