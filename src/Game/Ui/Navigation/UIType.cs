namespace Game;

/// <summary>What kind of screen it is. Built-ins have none.</summary>
public enum UIType
{
    None = 0,
    Sheet = 1,
    Page = 2,
    Modal = 3,
}
