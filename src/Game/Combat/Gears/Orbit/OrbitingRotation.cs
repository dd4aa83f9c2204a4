namespace Game.Combat;

public class OrbitingRotation : Component
{
    public bool Locked { get; set; }
}
