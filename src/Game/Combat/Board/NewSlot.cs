namespace Game.Combat;

/// <summary>A shape of cells beside the bag that can be bought.</summary>
public class NewSlot : Component
{
}
