namespace Game;

/// <summary>All lines of all lessons.</summary>
public sealed class ScriptableTutorialDialogs
{
    public List<TutorialDialog> dialogs = [];
}
