namespace Game.Combat;

public class StatusData
{
}
