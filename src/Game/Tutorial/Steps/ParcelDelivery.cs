/*
 * Carries a picture of the gear in while the real one stands invisible at its place, then swaps
 * the two. The constructor builds the figure and hides the gear, Arrive brings both down and
 * unpacks, and Leave sends the figure off and destroys it. Leave may come while Arrive is still
 * under way, so both of them unpack.
 */
using Game.Combat;

namespace Game;

/// <summary>Parcel flies in with a gear that stands on the shelf from then on, and waits for her thanks.</summary>
sealed class ParcelDelivery
{
    const float Above = 10, Height = 3.6f, HoldsAt = .95f, Flaps = .5f, Lift = .12f;
    const int Order = 750;

    readonly PigAnimationConfig _config = DataAsset.Get<PigAnimationConfig>("Resources/PigAnimationConfig");
    readonly SceneObject _parcel, _carried;
    readonly DrawGroup _group = new() { Order = Order, Opacity = 0 };
    readonly Gear _gear;
    bool _isLeaving;

    public ParcelDelivery(Gear gear)
    {
        _gear = gear;
        var figure = Figure.Build("parcel", Height);
        figure.Y = HoldsAt;
        _carried = new("Carried") { new SpriteRenderer { Sprite = Sprites.Get(gear.GearData.IconName, 200), Height = 1.7f, Order = 5000 } };
        _parcel = new("Parcel") { Components = [_group], Children = [figure, _carried] };
        gear.Look.Group.Opacity = 0;
        // Moves the figure inside its parent, between .95 and 1.07, so it doesn't disturb the
        // flight, which moves the parent.
        Tween.MoveY(figure, HoldsAt + Lift, Flaps).Ease(Ease.InOutSine).Loops(-1, backAndForth: true);
    }

    /// <summary>Ends when the gear stands there.</summary>
    public async Task Arrive()
    {
        var place = _gear.Object.WorldPosition;
        _parcel.Position = place + new Vector2(0, Above);
        _gear.Object.Scene!.Root.Add(_parcel);
        Fade(1, _config.fadeInDuration);
        await Tween.Move(_parcel, place, _config.slideInDuration).Ease(Ease.OutBack);
        Unpack();
        // The gear can be gone by the time the flight ends.
        if (!_gear.Exists()) return;
        _gear.PlaySmokeVfx();
        _gear.Look.Nod(2);
    }

    public void Leave()
    {
        // Only the first call counts, and none after the parcel is destroyed.
        if (_isLeaving || !_parcel.Exists()) return;
        _isLeaving = true;
        Unpack();
        // Stops the flight in, which would otherwise pull at the same position as the flight out.
        Tween.Kill(_parcel);
        Tween.Move(_parcel, _parcel.Position + new Vector2(_config.offsetX, 0), _config.slideOutDuration).Ease(Ease.InQuad);
        Fade(0, _config.fadeOutDuration);
        // Waits for the longer of the two: with a slide of 1 second and a fade of 2 it goes after
        // 2.
        _parcel.Destroy(Math.Max(_config.slideOutDuration, _config.fadeOutDuration));
    }

    /// <summary>
    /// Can run twice without harm, since it only sets end states.
    /// </summary>
    void Unpack()
    {
        _carried.Active = false;
        if (_gear.Exists()) _gear.Look.Group.Opacity = 1;
    }

    void Fade(float opacity, float duration) => Tween.To(_group, static group => group.Opacity, static (group, value) => group.Opacity = value, opacity, duration);
}
