namespace Game.Tools;

/// <summary>Calls once when its object is switched off.</summary>
public sealed class OnTimeActionOnDisable : Component
{
    public Action<SceneObject>? Event { get; set; }

    public void CancelEvent() => Event = null;

    protected override void OnDisable()
    {
        var call = Event;
        Event = null;
        call?.Invoke(Object);
    }
}
