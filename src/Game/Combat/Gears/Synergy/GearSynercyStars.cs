#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class GearSynercyStars : Component
{
    public bool InShowingSynercy { get; set; }
    public void Build() => throw new NotImplementedException();
    public void Fetch() => throw new NotImplementedException();
    public void ClearEffects() => throw new NotImplementedException();
    public void HideStars() => throw new NotImplementedException();
}
