#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class Health : Component
{
    public static event Action<Health, float>? onTakeDamage;

    public bool IsPlayer => throw new NotImplementedException();
    public float CurrentHP => throw new NotImplementedException();
    public float MaxHP => throw new NotImplementedException();
    public float CurrentShield => throw new NotImplementedException();
    public float MaxShield => throw new NotImplementedException();
    public Observable<Health> OnDie => throw new NotImplementedException();
    public Observable<Health> OnRevive => throw new NotImplementedException();
    public Observable<CommonData> LostHpEvent => throw new NotImplementedException();
    public Observable<CommonData> BeHealedEvent => throw new NotImplementedException();
    public Observable<CommonData> BeShieldEvent => throw new NotImplementedException();
    public UnitHealthBar? HealthBar => throw new NotImplementedException();
    public FeedbackPlayer? DamagedFeedback => throw new NotImplementedException();
    public FeedbackPlayer? LifestealFeedback => throw new NotImplementedException();

    public bool IsAlive() => throw new NotImplementedException();
    public float TakeDamage(DamageData data) => throw new NotImplementedException();
    public float Heal(HealData data) => throw new NotImplementedException();
    public float GainShield(ShieldData data) => throw new NotImplementedException();
    public void ResetShield() => throw new NotImplementedException();
    public void SetDeadImmediatly(DamageData data) => throw new NotImplementedException();
    public void SetCurrentHp(float value) => throw new NotImplementedException();
    public void FetchHpByOffset() => throw new NotImplementedException();
    public void Revive() => throw new NotImplementedException();
    public float GetSimulationHp() => throw new NotImplementedException();
    public void AddIncomingDamage(object source, float damage) => throw new NotImplementedException();
    public void RemoveIncomingDamage(object source) => throw new NotImplementedException();
    public void SetDamageFeedback(FeedbackPlayer? feedback) => throw new NotImplementedException();
    public void SetBlockFeedback(FeedbackPlayer? feedback) => throw new NotImplementedException();
    public void PlayDeathFeedback() => throw new NotImplementedException();
}
