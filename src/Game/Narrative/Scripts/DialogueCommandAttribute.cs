namespace Game.DialougeSystem;

/// <summary>Scripts call the method by this name.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class DialogueCommandAttribute(string name) : Attribute
{
    public string Name => name;
}
