/*
 * Shows the line when the bench reports a used charge and hides it when the bench reports a broken
 * connection. In between, each late update sets its two ends anew.
 */
namespace Game.Combat;

/// <summary>A line from the bench to the gear that it kept over the last battle, while the hand decides where that gear goes.</summary>
public class BenchConnectionVisuals : Component
{
    bool _inConnection;

    public required BenchDropArea BenchDropArea { get; init; }
    public required LineRenderer Line { get; init; }
    public SceneObject? InConnectionVfx { get; init; }

    public void OnChargeUsed() => Show(true);

    public void OnConnectionBroken(Gear? newGear)
    {
        // Asked before Show clears the flag, so a second report in a row makes no second burst.
        if (_inConnection) PlayBreakVfx();
        Show(false);
    }

    public void PlayBreakVfx() => Object.Scene?.Add(new SceneObject("Break")
    {
        Position = Object.WorldPosition, Components = [new Particles("Glint") { SortingLayer = "Effects", AtEnd = ParticleEnd.Destroy }],
    });

    public void UpdateLine()
    {
        var gear = BenchDropArea.PreviousGear;
        // A gear that is not being dragged only makes the line invisible; the connection itself
        // lasts, and the line returns with the next drag.
        Line.Opacity = gear.Exists() && gear.InDragging ? 1 : 0;
        if (gear.Exists()) (Line.From, Line.To) = (Object.WorldPosition, gear.Object.WorldPosition);
    }

    protected override void OnStart()
    {
        Show(false);
        BenchDropArea.OnChargeUsedEvent += OnChargeUsed;
        BenchDropArea.OnConnectionBrokenEvent += OnConnectionBroken;
    }

    protected override void OnLateUpdate()
    {
        if (_inConnection) UpdateLine();
    }

    void Show(bool show)
    {
        _inConnection = show;
        Line.Enabled = show;
        if (InConnectionVfx is { } effect) effect.Active = show;
    }
}
