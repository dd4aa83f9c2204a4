/*
 * Covers the field with a dark rectangle and moves one model into the same sorting layer, above
 * it, for as long as the effect lasts. Animate stores the colours and the model, then plays the
 * appearing clip; FadeOut plays the vanishing one. Clip events call ApplyFlash, Revert and End by
 * name, and End destroys the object. What Animate changes on the model is remembered here and
 * given back by Revert.
 */
namespace Game.Combat;

/// <summary>Darkens the field and lifts out who got the last blow. Its clips call the steps at their moments.</summary>
public class KillingBlow : Component, IKillingBlow
{
    public const string Template = "Combat/KillingBlow";
    const string Layer = "UI", Appear = "appear", Vanish = "end";
    // Further than any window reaches.
    const float Reach = 4000;

    readonly ShapeRenderer _background;
    readonly Animator _animator;
    CharacterModel? _model;
    string _originalSortingLayerName = "";
    int _originalSortingOrder;
    SKColor _flashColor, _backgroundColor;

    KillingBlow()
    {
        // The colour is read from the field when the shape is drawn, not here. Opacity 0 hides it
        // until the first clip raises it.
        _background = new(Painter.Around(0, 0, 2 * Reach, 2 * Reach), c => c.DrawColor(_backgroundColor)) { SortingLayer = Layer, Opacity = 0 };
        _animator = new(
            new Clip(Appear, .12f) { Dim(new((0, 0), (.12f, .72f))), new ClipEvent(0, nameof(ApplyFlash)) },
            new Clip(Vanish, .25f) { Dim(new((0, .72f), (.25f, 0))), new ClipEvent(.1f, nameof(Revert)), new ClipEvent(.25f, nameof(End)) })
        { IsUnscaled = true };
        // The clips hold only the names of the steps, so a new ClipEvent needs a branch here too.
        _animator.Happened += (name, _) =>
        {
            if (name == nameof(ApplyFlash)) ApplyFlash();
            else if (name == nameof(Revert)) Revert();
            else if (name == nameof(End)) End();
        };
    }

    public static SceneObject Build()
    {
        var blow = new KillingBlow();
        return new("KillingBlow") { Components = [blow, blow._animator, blow._background] };
    }

    /// <param name="duration">Real seconds; below 0 it stays until it is faded.</param>
    public async Task Animate(SceneObject model, float duration, SKColor flashColor, SKColor backgroundColor)
    {
        (_flashColor, _backgroundColor, _model) = (flashColor, backgroundColor, model.GetInChildren<CharacterModel>(includeInactive: true));
        // The shape must be drawn anew, since _backgroundColor has just changed.
        _background.Redraw();
        // Layer and order must be read before they are set, or Revert would put back the effect's
        // own values.
        if (_model is { } who)
        {
            (_originalSortingLayerName, _originalSortingOrder) = (who.GetSortingLayerName(), who.GetSortingOrder());
            who.SetSortingLayer(Layer);
            who.SetSortingOrder(1);
        }
        _animator.Play(Appear);
        // Zero returns here as well: then the effect stays until somebody calls FadeOut.
        if (duration <= 0) return;
        await Frame.RealSeconds(duration, DestroyToken);
        FadeOut();
    }

    public void FadeOut()
    {
        // A further call while it already vanishes leaves the running clip alone.
        if (!_animator.IsPlaying(Vanish)) _animator.Play(Vanish);
    }

    public void ApplyFlash() => _model.OrNull()?.SetMaterialColor(_flashColor.Fade(.75f));

    public void Revert()
    {
        // This runs from the vanishing clip at .1 s and again from OnDestroy. The first call
        // clears _model, so the second can't overwrite what others have set since.
        if (_model.OrNull() is not { } who) return;
        who.SetSortingLayer(_originalSortingLayerName);
        who.SetSortingOrder(_originalSortingOrder);
        // Alpha 0 means that the flat colour covers nothing of the picture.
        who.SetMaterialColor(SKColors.White.Fade(0));
        _model = null;
    }

    public void End() => Object.Destroy();

    // Whoever is lifted out must not stay there when the effect goes early.
    protected override void OnDestroy() => Revert();

    static ClipTrack Dim(Curve curve) => new("", curve, static (o, v) => o.Require<ShapeRenderer>().Opacity = v);
}
