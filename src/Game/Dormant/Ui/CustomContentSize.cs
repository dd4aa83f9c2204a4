namespace Game;

/// <summary>Keeps its element as large as its children together, without any gaps.</summary>
public sealed class CustomContentSize : Component
{
    public bool _vertical, _horizontal;

    protected override void OnLateUpdate()
    {
        var element = (UiObject)Object;
        var sum = Vector2.Zero;
        for (var i = 0; i < element.Children.Count; i++)
            if (element.Children[i] is UiObject { Active: true, IsDestroyed: false } child) sum += child.Size;
        if (_horizontal) element.Width = sum.X;
        if (_vertical) element.Height = sum.Y;
    }
}
