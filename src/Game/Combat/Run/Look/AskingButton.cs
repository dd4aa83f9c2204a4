namespace Game.Combat;

/// <summary>A button that asks once more where a tap would cost something. Left alone, the question goes away again.</summary>
public sealed class AskingButton : UiObject
{
    const float TurnTime = .09f;

    bool _isAsking;

    public AskingButton(string name, Button plain, Button sure) : base(name)
    {
        (Plain, Sure) = (plain, sure);
        foreach (var button in (Button[])[plain, sure])
        {
            button.Anchor = Anchor.Stretch;
            Add(button);
        }
        sure.Active = false;
    }

    public Button Plain { get; }
    /// <summary>Comes in place of the other one.</summary>
    public Button Sure { get; }
    /// <summary>Real seconds until the question goes away.</summary>
    public float Patience { get; init; } = 3;
    /// <summary>What it asks about can't be made good: no answer counts while somebody hammers on it.</summary>
    public bool IsGrave { get; init; }

    public void Ask()
    {
        if (_isAsking) return;
        _isAsking = true;
        Sure.Add(new TapGuard(IsGrave ? float.PositiveInfinity : TapGuard.DoubleClick) { Anchor = Anchor.Stretch });
        Turn(Plain, Sure);
        Tween.Call(Patience, Revert).Unscaled().Id((this, nameof(Patience))).Link(this);
    }

    public void Revert()
    {
        if (!_isAsking) return;
        _isAsking = false;
        Tween.Kill((this, nameof(Patience)));
        Turn(Sure, Plain);
    }

    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        if (ActiveInHierarchy) return;
        Tween.Kill((this, nameof(Patience)));
        Tween.Kill((this, nameof(Turn)));
        _isAsking = false;
        (Plain.Active, Sure.Active, Scale) = (true, false, Vector2.One);
    }

    void Turn(Button from, Button to)
    {
        Tween.Complete((this, nameof(Turn)));
        new Sequence()
            .Append(Tween.Scale(this, new Vector2(1, .05f), TurnTime).Ease(Ease.InCubic))
            .Then(() => (from.Active, to.Active) = (false, true))
            .Append(Tween.Scale(this, Vector2.One, 1.6f * TurnTime).Ease(Ease.OutBack))
            .Unscaled().Id((this, nameof(Turn))).Link(this);
    }
}
