namespace Game.Combat;

/// <summary>Lies behind the board: a tap beside the gears closes what explains one.</summary>
public class CloseGearPopupInfo : Component
{
    bool _isPressed;

    protected override void OnUpdate()
    {
        if (Input.Pressed) _isPressed = IsFree();
        if (!Input.Released || !_isPressed) return;
        _isPressed = false;
        if (IsFree()) GearInfoPopup.CurrentPopup.OrNull()?.PopImmediately();
    }

    bool IsFree()
    {
        if (GearInfoPopup.CurrentPopup is null || Ui.IsPointerOver || Camera.Main is not { } camera) return false;
        // Only what lies in front of everything else hears a tap. The ground that gears are dropped on lies in front of nothing.
        return Triggers.At(camera.CanvasToWorld(Input.Position), ~Layers.DropAreasMask) is [var front, ..] && front.Object == Object;
    }
}
