using Game.Combat;

namespace Game.Intro;

/// <summary>Shows the opening once to every new player. A tap leads to its next moment, the mark in the corner to its end.</summary>
public sealed class FTUECutscene : Component
{
    const float SkipMinDistance = 1, CooldownBetweenSkip = .05f, FadeInTime = .2f, ShrinkTime = .55f, FadeOutTime = .18f, LastMoment = .1f;
    /// <summary>Seconds that the start waits for the pictures.</summary>
    const double Patience = 5;

    /// <summary>Beyond any window's edges.</summary>
    static readonly SKRect Everywhere = new(-200, -1600, Screen.Width + 200, RunLayout.DesignHeight + 300);

    readonly IntroFilm _film = new();
    readonly Panel _screen = new("Screen") { Anchor = Anchor.Stretch, Alpha = 0, Active = false };
    // The film ends in the Bag's fabric.
    readonly BagFabric _bag = new();
    readonly RunDesign _cover;
    readonly Button _toEnd;
    bool _skipsAll;

    FTUECutscene()
    {
        _toEnd = new() { Name = "SkipIntro", Look = SkipMark, Anchor = Anchor.BottomRight, Position = new(-44, 48), Size = new(200, 112), OnClick = () => _skipsAll = true };
        _screen.Add(_film);
        _screen.Add(_toEnd);
        _cover = new() { Anchor = Anchor.Stretch, Active = false, Below = [_bag] };
        Grow(1);
    }

    static FTUECutscene() => Engine.Changed += static () => IsCompleted = false;

    /// <summary>It has ended since the program started.</summary>
    public static bool IsCompleted { get; private set; }

    public static bool ShouldPlay() => !Globals.PlayerInfo.IsFTUECutsceneCompleted() && !BootLoader.SkipsFirstFight;

    public static Canvas Build()
    {
        var cutscene = new FTUECutscene();
        return new("Intro", LoadingCurtain.AboveScreens + 1) { Components = [cutscene], Children = [cutscene._screen, cutscene._cover] };
    }

    public void PreparePlay() => _film.Prepare();

    /// <summary>The player counts as having seen it from now on, so a program that ends here doesn't show it again.</summary>
    public void PlayFTUECutscene()
    {
        IsCompleted = false;
        Globals.TrackFTUEStep("010_begin");
        Globals.PlayerInfo.SetFTUECutsceneCompleted();
        Run(async () =>
        {
            // What has begun behind it waits to be seen.
            using var hold = Time.Hold(this);
            try { await Play(); }
            // Nothing that goes wrong here may keep anybody from the game.
            catch (Exception error) when (error is not OperationCanceledException) { Log.Error(error, "[Intro]"); }
            _cover.Active = ((Canvas)Object).CoversAll = true;
            _screen.Active = false;
            Globals.TrackFTUEStep("011_end");
            IsCompleted = true;
        });
    }

    /// <summary>The fabric becomes the Bag that is packed now.</summary>
    public async Task Fade()
    {
        ((Canvas)Object).CoversAll = false;
        await new Sequence()
            .Append(Tween.Value(1, 0, ShrinkTime, Grow).Ease(Ease.InOutCubic))
            .Append(Tween.Fade(_bag, 0, FadeOutTime))
            .Unscaled().Link(_bag);
        _cover.Active = false;
    }

    /// <summary>Where a tap at this time leads: to the next point that isn't reached at once anyway, or to the last one.</summary>
    public static float? FindSkip(IReadOnlyList<float> points, float time)
    {
        foreach (var point in points)
            if (point - time >= SkipMinDistance) return point;
        return points is [.., var last] && last > time ? last : null;
    }

    /// <param name="share">0: as it lies on the table, 1: all over the window.</param>
    void Grow(float share)
    {
        float Between(float small, float large) => small + share * (large - small);
        var (left, top) = (Between(PackedBag.Place.Left, Everywhere.Left), Between(PackedBag.Place.Top, Everywhere.Top));
        _bag.Rect = new(left, top, Between(PackedBag.Place.Right, Everywhere.Right) - left, Between(PackedBag.Place.Bottom, Everywhere.Bottom) - top);
    }

    async Task Play()
    {
        var begun = Time.UnscaledNow;
        await Frame.Until(() => _film.IsPrepared || Time.UnscaledNow - begun > Patience);
        _screen.Active = true;
        _film.Play();
        _ = Tween.Fade(_screen, 1, FadeInTime).Unscaled().OnDone(() => ((Canvas)Object).CoversAll = true);
        MusicPlayer.Instance.Play("Music_Home");
        for (var nextSkip = 0d; _film.IsPlaying; _film.Advance(Time.UnscaledDelta))
        {
            _toEnd.Active = _film.Time < _film.Length - SkipMinDistance;
            if (_skipsAll || Input.WasPressed("Escape"))
            {
                _skipsAll = false;
                _film.Seek(_film.Length - LastMoment);
            }
            else if (Input.Released && Time.UnscaledNow >= nextSkip && FindSkip(_film.Beginnings, _film.Time) is { } point)
            {
                Log.Info($"Skipping from {_film.Time} to time: {point}");
                _film.Seek(point);
                nextSkip = Time.UnscaledNow + CooldownBetweenSkip;
            }
            await Frame.Next();
        }
    }

    static void SkipMark(SKCanvas c, SKRect box)
    {
        c.Pill(box);
        foreach (var x in (ReadOnlySpan<float>)[-28, 28]) c.Arrow(box.MidX + x, box.MidY - 4, size: 44);
    }
}
