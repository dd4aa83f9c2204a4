#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class PlayerUnit : Component, IStatOwner
{
    public int Id => Unit.Id;
    public Unit Unit => Object.Require<Unit>();
    public IStatHolder StatHolder => Unit.StatHolder;

    public void SetId(int id) => Unit.Id = id;
    public void Revive() => throw new NotImplementedException();
    public Task KickOut(string defeatPage) => throw new NotImplementedException();
    public void FadeKillingBow() => throw new NotImplementedException();
}
