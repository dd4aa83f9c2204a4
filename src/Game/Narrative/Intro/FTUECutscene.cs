namespace Game.Intro;

/// <summary>Shows the opening once to every new player. A tap leads to its next moment, the mark in the corner to its end.</summary>
public sealed class FTUECutscene : Component
{
    const float SkipMinDistance = 1, CooldownBetweenSkip = .05f, FadeInTime = .2f, FadeOutTime = .3f, LastMoment = .1f;
    /// <summary>Seconds that the start waits for the pictures.</summary>
    const double Patience = 5;

    readonly IntroFilm _film = new();
    readonly Panel _screen = new("Screen") { Anchor = Anchor.Stretch, Alpha = 0, Active = false };
    readonly UiObject _white = new("White", static (c, box) => c.DrawColor(SKColors.White)) { Anchor = Anchor.Stretch, Active = false };
    readonly Button _toEnd;
    bool _skipsAll;

    FTUECutscene()
    {
        _toEnd = new() { Name = "SkipIntro", Look = SkipMark, Anchor = Anchor.BottomRight, Position = new(-44, 48), Size = new(200, 112), OnClick = () => _skipsAll = true };
        _screen.Add(_film);
        _screen.Add(_toEnd);
    }

    static FTUECutscene() => Engine.Changed += static () => IsCompleted = false;

    /// <summary>It has ended since the program started.</summary>
    public static bool IsCompleted { get; private set; }

    public static bool ShouldPlay() => !Globals.PlayerInfo.IsFTUECutsceneCompleted() && !BootLoader.SkipsFirstFight;

    public static Canvas Build()
    {
        var cutscene = new FTUECutscene();
        return new("Intro", LoadingCurtain.AboveScreens + 1) { Components = [cutscene], Children = [cutscene._screen, cutscene._white] };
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
            _white.Active = ((Canvas)Object).CoversAll = true;
            _screen.Active = false;
            Globals.TrackFTUEStep("011_end");
            IsCompleted = true;
        });
    }

    /// <summary>Out of the white into whatever comes now.</summary>
    public async Task Fade()
    {
        ((Canvas)Object).CoversAll = false;
        await Tween.Fade(_white, 0, FadeOutTime).Ease(Ease.Linear).Unscaled();
        _white.Active = false;
    }

    /// <summary>Where a tap at this time leads: to the next point that isn't reached at once anyway, or to the last one.</summary>
    public static float? FindSkip(IReadOnlyList<float> points, float time)
    {
        foreach (var point in points)
            if (point - time >= SkipMinDistance) return point;
        return points is [.., var last] && last > time ? last : null;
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
