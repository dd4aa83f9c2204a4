#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class Square : Component
{
    public void Hover(bool valid) => throw new NotImplementedException();
}
