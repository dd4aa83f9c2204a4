namespace Toybox;

/// <summary>Holds others together and fills its parent: for pages, layers and whatever fades or answers as one.</summary>
public class Group : UiObject
{
    public Group(string name = "Group") : base(name) => Anchor = Anchor.Stretch;
}
