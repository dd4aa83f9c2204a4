namespace Toybox;

/// <summary>All trigger shapes and their contacts, brought up to date once per fixed step.</summary>
sealed class TriggerWorld
{
    public void Step() { }
}
