#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class Unit : Component, IEffectCaster, IEffectTarget, ISkillSwapOwner
{
    public int Id { get; set; }
    public Health health => throw new NotImplementedException();
    public Team team { get; set; }
    public CharacterModel? Model { get; set; }
    public float attackRange { get; set; }
    public bool Visible { get; set; } = true;
    public Observable<DealDamageData> DealDamageEvent => throw new NotImplementedException();
    public IStatHolder StatHolder => Object.Require<SimpleStatHolder>();

    public void InvokeDealDamageEvent(DamageData damageData, Health target) => throw new NotImplementedException();
    public void Swap(SkillData from, SkillData to) => throw new NotImplementedException();
    public void Revert(SkillData newData) => throw new NotImplementedException();
}
