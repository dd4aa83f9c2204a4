namespace Game.Combat;

/// <summary>Shows that a gear has a twin to merge with, and leads to the one in the player's hand.</summary>
public class GearMergeHint : Component
{
    const float DelayIfHasSynercy = .2f;

    Func<Gear, bool>? _mergeableFunc;
    Gear _gear = null!;
    Gear? _dragged, _mergeableGear;
    int _seenList = -1;

    public required LineRenderer Line { get; init; }
    /// <summary>On the plate, while an equal one lies anywhere.</summary>
    public required GearShape Mark { get; init; }
    public required FeedbackPlayer HintFeedback { get; init; }

    public void SetMergeableFunc(Func<Gear, bool> func) => _mergeableFunc = func;
    public bool CanMerged(Gear checkGear) => _mergeableFunc?.Invoke(checkGear) ?? false;

    /// <summary>Asks for a look, once the synergy stars of a gear have had their say.</summary>
    public void Hint(Gear? waitGear) => Run(async () =>
    {
        var stars = (waitGear ?? _gear).Object.Get<GearSynercyStars>();
        if (stars is { InShowingSynercy: true })
        {
            await Frame.Until(() => !stars.Exists() || !stars.InShowingSynercy);
            await Frame.Seconds(DelayIfHasSynercy);
        }
        HintFeedback.Play();
    });

    public void TriggerFeedback() => HintFeedback.Play();

    protected override void OnCreate() => _gear = Object.Require<Gear>();

    protected override void OnUpdate()
    {
        if (_dragged != Gear.DraggingGear)
        {
            _dragged = Gear.DraggingGear;
            _seenList = -1;
            _mergeableGear = _dragged is not null && CanMerged(_dragged) ? _dragged : null;
        }
        if (_seenList != Gear.ListVersion)
        {
            _seenList = Gear.ListVersion;
            var hasTwin = _dragged != _gear && HasTwin();
            if (hasTwin) Mark.Show(_gear.GearData);
            Mark.Object.Active = hasTwin;
        }
        if (_mergeableGear.Exists()) (Line.From, Line.To) = (Object.WorldPosition, _mergeableGear.Object.WorldPosition);
        else Line.From = Line.To = null;
    }

    bool HasTwin()
    {
        foreach (var other in Gear.AllGears) if (CanMerged(other)) return true;
        return false;
    }
}
