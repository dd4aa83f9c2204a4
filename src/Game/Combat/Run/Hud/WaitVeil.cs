namespace Game.Combat;

/// <summary>Covers a skill as long as it waits.</summary>
sealed class WaitVeil : UiObject
{
    // A step of the veil that the eye can see; finer ones would only cost drawing.
    const int Steps = 90;

    readonly float _corner;
    int _shown;

    /// <param name="corner">Of the field that it keeps to; 0 for a round one.</param>
    public WaitVeil(float corner = 0) : base("Veil") => _corner = corner;

    public float Share
    {
        get => _shown / (float)Steps;
        set
        {
            var shown = (int)MathF.Ceiling(Math.Clamp(value, 0, 1) * Steps);
            if (shown == _shown) return;
            _shown = shown;
            Redraw();
        }
    }

    protected override void OnDraw(SKCanvas c)
    {
        if (_shown == 0) return;
        var box = SKRect.Create(Size.X, Size.Y);
        if (_corner > 0) c.ClipRound(box, _corner);
        HudArt.Veil(c, box.MidX, box.MidY, _corner > 0 ? box.Width : box.MidX, Share);
    }
}
