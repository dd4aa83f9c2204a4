namespace Toybox;

/// <summary>A ground for others. It stops the pointer, so that nothing below it answers.</summary>
public class Panel : UiObject
{
    public Panel(string name, Look? look = null) : base(name, look) => TakesHits = true;
    public Panel(Look look) : this("Panel", look) { }
}
