namespace Game.Combat;

/// <summary>
/// How a gear is shown where it lies, and how it answers the hand. Everything moves inside the gear's object, which others
/// place; so nothing here changes what the board decides.
/// </summary>
public sealed class GearLook : Component
{
    const int New = 99, OnBoard = 100, Moving = 200, Held = 600;
    /// <summary>Within the gear: over its level.</summary>
    const int MarkOrder = 9;
    /// <summary>Seconds in which it takes on the size of a new place.</summary>
    const float Growing = .05f;
    const float LiftScale = 1.08f, LiftHeight = .2f, RestTilt = 4, MostTilt = 6;

    Gear Gear => field ??= Object.Require<Gear>();
    GearShadow Shadow => field ??= Object.Require<GearShadow>();
    float _cell, _lastX, _tilt;
    bool _isHeld;

    /// <summary>Scaled to the cells of the place, and one picture for the rest of the world.</summary>
    public required SceneObject Holder { get; init; }
    public required DrawGroup Group { get; init; }
    /// <summary>What hops, nods and leans.</summary>
    public required SceneObject Body { get; init; }
    public required GearShape Plate { get; init; }
    public required GearShape Level { get; init; }
    public required GearShape Slot { get; init; }
    public required GearShape Border { get; init; }
    public required GearShape Outline { get; init; }

    /// <summary>It shines round its plate, but not over its neighbours.</summary>
    public bool IsNew
    {
        get;
        set
        {
            field = value;
            if (Group.Order is OnBoard or New) Rest();
        }
    }

    /// <summary>All drawings, for a gear's data. They are there at once: a gear is never seen without its picture.</summary>
    public void Show(GearData gear)
    {
        ShowPicture(Gear.Renderer, gear);
        Plate.Show(gear);
        Level.Show(gear);
        Slot.Show(gear);
        Border.Show(gear);
        Outline.Show(gear);
    }

    /// <summary>As large as the footprint allows, in cells. The object's own scale stays free for others.</summary>
    static void ShowPicture(SpriteRenderer picture, GearData gear)
    {
        var (width, height) = GearArt.Size(gear.GridData);
        var sprite = picture.Sprite = Sprites.Get(gear.IconName, height * GearArt.PictureShare);
        var share = Math.Min(width / sprite.Size.Width, height / sprite.Size.Height) * GearArt.PictureShare / GearArt.Cell;
        picture.Size = new(sprite.Size.Width * share, sprite.Size.Height * share);
    }

    /// <summary>A picture at the lower right, for whoever hangs it there to take away.</summary>
    public SceneObject Hang(string sprite)
    {
        var corner = Gear.PlacementPoints.OrderBy(static cell => cell.Y).ThenByDescending(static cell => cell.X).First().ToVector2() + Gear.Offset;
        var mark = new SceneObject("Mark") { Position = corner + new Vector2(.26f, -.24f), Components = [new SpriteRenderer(sprite) { Height = .36f, Order = MarkOrder }] };
        Body.Add(mark);
        return mark;
    }

    public void Follow(GearState state)
    {
        if (state == GearState.Destroyed) return;
        if (state == GearState.None)
        {
            Lift();
            return;
        }
        if (_isHeld) PutDown(state == GearState.InBag);
    }

    // ---- in the hand ----

    void Lift()
    {
        if (_isHeld) return;
        _isHeld = true;
        Settle();
        Group.Order = Held;
        ShowPlate(false);
        Shadow.StartDrag();
        _lastX = Object.WorldPosition.X;
        _tilt = 0;
        Body.Scale = new(.94f);
        Tween.Scale(Body, LiftScale, .17f).Ease(Ease.OutBack);
        Tween.Move(Body, new(0, LiftHeight), .11f).Ease(Ease.OutBack);
    }

    void PutDown(bool inBag)
    {
        _isHeld = false;
        Settle();
        ShowPlate(true);
        if (inBag) Shadow.OnPlacing();
        else Shadow.EndDrag();
    }

    /// <summary>It has come down on its place, or was sent away.</summary>
    public void Land(bool inBag, bool isRefused)
    {
        if (Gear.IsDestroyed) return;
        if (isRefused)
        {
            DefaultSoundConfig.PlaySound("Sound_Gear_Return");
            Tween.ShakePosition(Body, new(.1f, 0), .12f, vibrato: 34);
            return;
        }
        if (!inBag) return;
        Group.Order = Moving;
        (Body.Scale, Body.Position) = (new(LiftScale), new(0, LiftHeight));
        new Sequence()
            .Append(Tween.Scale(Body, new Vector2(1.07f, .9f), .06f).Ease(Ease.InQuad))
            .Join(Tween.Move(Body, Vector2.Zero, .05f).Ease(Ease.InQuad))
            .Append(Tween.Scale(Body, 1, .1f).Ease(Ease.OutBack))
            .Id(Body).Link(Body).OnEnd(Rest);
    }

    protected override void OnLateUpdate()
    {
        // The place gives its size at once; the eye follows.
        var cell = Object.WorldScale.X;
        _cell = _cell == 0 || MathF.Abs(cell - _cell) < .002f ? cell : _cell + (cell - _cell) * Math.Min(1, Time.Delta / Growing);
        if (cell > 0) Holder.Scale = new(_cell / cell);
        if (!_isHeld || Time.Delta <= 0) return;
        var x = Object.WorldPosition.X;
        var wanted = Math.Clamp(RestTilt - (x - _lastX) / Time.Delta * .8f, -MostTilt, MostTilt);
        _lastX = x;
        _tilt += (wanted - _tilt) * Math.Min(1, Time.Delta * 14);
        Body.Rotation = _tilt;
    }

    // ---- on the board ----

    /// <summary>On its way to another cell it passes above the others.</summary>
    public void Rise()
    {
        if (!_isHeld) Group.Order = Moving;
    }

    public void Rest()
    {
        if (!_isHeld) Group.Order = IsNew ? New : OnBoard;
    }

    /// <summary>Agrees with a partner.</summary>
    public void Nod(float strength = 1)
    {
        if (_isHeld || Tween.IsTweening(Body)) return;
        new Sequence()
            .Append(Tween.Move(Body, new(0, .07f * strength), .06f))
            .Join(Tween.Scale(Body, 1 + .06f * strength, .06f))
            .Append(Tween.Move(Body, Vector2.Zero, .08f).Ease(Ease.InQuad))
            .Join(Tween.Scale(Body, 1, .08f))
            .Id(Body).Link(Body);
    }

    /// <summary>Bursts out of nothing, larger than it will be.</summary>
    public void Burst(float size, float duration, float delay = 0)
    {
        if (_isHeld) return;
        Settle();
        Group.Order = Held;
        // White at first, in the very shape of the flash that it comes from.
        (Body.Scale, Group.Overlay) = (Vector2.Zero, SKColors.White);
        new Sequence()
            .Wait(delay)
            .Then(() => Body.Scale = new(.85f))
            .Append(Tween.Scale(Body, size, .07f).Ease(Ease.OutCubic))
            .Append(Tween.Scale(Body, 1, duration).Ease(Ease.OutBack))
            .Join(Tween.To(Group, static it => it.Overlay, static (it, colour) => it.Overlay = colour, SKColors.White.Fade(0), .1f))
            .Id(Body).Link(Body).OnEnd(Rest);
    }

    void Settle()
    {
        Tween.Kill(Body);
        (Body.Position, Body.Scale, Body.Rotation, Group.Overlay) = (Vector2.Zero, Vector2.One, 0, default);
        Rest();
    }

    void ShowPlate(bool show) => Plate.Object.Active = Level.Object.Active = Slot.Object.Active = show;
}
