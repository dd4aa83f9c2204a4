namespace Game;

/// <summary>A line of a lesson: where it stands, and who says it.</summary>
public sealed class TutorialDialog
{
    /// <summary>The name of a <see cref="TutorialStep"/>, and of the text in the area TUTORIAL.</summary>
    public string Key = "";
    /// <summary>From the middle of the window's foot to the middle of the line.</summary>
    public Point TextBoxPosition = new();
    /// <summary>Below 0 nobody is seen.</summary>
    public int CharacterAvatarIndex;

    public string Text => Texts.Get($"TUTORIAL/{Key}");

    public sealed class Point
    {
        public float x, y;
    }
}
