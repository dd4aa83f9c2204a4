/*
 * Builds a visitor out of a figure, a fork and a speech bubble, and plays him through an Animator
 * whose clips move these parts by name. Play runs the whole visit: it hides the background, brings
 * him in, hands over to the dialogue and waits until that ends. Meanwhile the other Play methods
 * change his moves. They go through Begin, which stops the follow-up of the last move before it
 * starts the next, so one move at a time is in charge. Until Play has built him, these methods
 * start nothing.
 */
namespace Game.Combat;

/// <summary>
/// Baron Pinch comes by when the first chapter is won, and says what he thinks of it. The story's script calls his moves;
/// without a story he only shows himself.
/// </summary>
public sealed class BossRedIntroduction : Component
{
    const string Baron = "keeper-308", Missing = "lost-sock", Bubble = "Bubble", Fork = "Fork", Figure = "Figure";
    const string Appear = "appear", Idle = "idle", SummonWeapon = "summon", IdleWeapon = "idle-weapon", Aggressive = "aggressive", Chaneling = "channel", AggressiveIdle = "aggressive-idle", Attack = "attack";
    // Within the channelling he rages on between these moments until he is told to calm down.
    const float RageEnd = 2.3f, RageStart = 26 / 30f;

    static readonly Vector2 Place = RunLayout.At(790, 1180);

    Animator? _boss;
    /// <summary>
    /// Belongs to the follow-up of the current move, and is null when there is none. Begin and
    /// Cancel are the ones to change it.
    /// </summary>
    CancellationTokenSource? _cancellationToken;
    /// <summary>
    /// Asks the loop in PlayAggressive to end. It is cleared when Play starts.
    /// </summary>
    bool _backToIdleAfterAggress;

    public float _startDelay { get; init; } = .5f;
    public float _finalDelay { get; init; } = .2f;
    public IReadOnlyList<UiObject> _backgroundUis { get; init; } = [];
    /// <summary>Where the way on hangs: a first reward waits behind him.</summary>
    public required UiObject Screen { get; init; }

    public async Task Play()
    {
        foreach (var group in _backgroundUis) _ = Tween.Fade(group, 0, .2f);
        // They would hover between the two.
        FloatGearVisibleEvent.Trigger(false);
        _backToIdleAfterAggress = false;
        Track("130_begin_chapter_dialogue");
        var isSkipped = false;
        var skip = new Button("DIALOGUE/Skip", Tone.Plum, Style.Caption with { Size = 38, Outline = 0 })
        {
            Name = "Skip", Rect = new(420, 1752, 240, 84), Radius = 42,
            OnClick = () =>
            {
                // The flag serves a press during the entrance: it ends the wait below and keeps
                // the dialogue from starting. Stop serves a press while the dialogue runs.
                isSkipped = true;
                IDialogue.Current?.Stop();
            },
        };
        var screen = new RunDesign { Below = [skip] };
        Screen.Add(screen);
        await Frame.Seconds(_startDelay);
        Object.Scene!.Root.Add(Build(out _boss));
        PlayAppear();
        // The hero's joy can wait.
        Globals.GetPlayerUnit(1)?.Unit.Model?.PlayIdleAnimation();
        // The entrance clip lasts .9 seconds. Waiting on the clock rather than for a fixed time
        // lets the skip button cut in at any frame.
        var appeared = Time.Now + _boss.LengthOf(Appear);
        await Frame.Until(() => isSkipped || Time.Now >= appeared);
        PlayIdle();
        // A story that can't be told is over.
        if (!isSkipped && IDialogue.Current is { } dialogue) await dialogue.RunDialogue("RedBossIntro", "CenterLow");
        // The button goes as soon as there is nothing left to skip, before the final delay.
        screen.Destroy();
        await Frame.Seconds(_finalDelay);
        Track("131_end_chapter_dialogue");
    }

    static void Track(string step)
    {
        if (FTUECanvasManager.Instance is { IsTutorial: true }) Globals.TrackFTUEStep(step);
    }

    /// <summary>
    /// Plays directly rather than through Begin, so it does not cancel a follow-up; Play calls it
    /// right after he is built.
    /// </summary>
    public void PlayAppear() => _boss?.Play(Appear);
    public void PlayIdle() => Begin(Idle);
    public void PlayAttack() => Begin(Attack);
    public void PlaySummonWeapon() => Begin(SummonWeapon, async token =>
    {
        // Once the .8 seconds of the summoning are over, the looping clip with the fork takes its
        // place. If another move begins earlier, the token ends the wait and this clip is not
        // played over the new one.
        await Frame.Seconds(_boss!.LengthOf(SummonWeapon), token);
        _boss.Play(IdleWeapon);
    });

    public void PlayAggressive() => Begin(Aggressive, async token =>
    {
        // Three stages: the outburst of .7 seconds, the channelling for as long as nobody calms
        // him, and then the angry idle loop.
        var boss = _boss!;
        await Frame.Seconds(boss.LengthOf(Aggressive), token);
        boss.Play(Chaneling);
        while (!_backToIdleAfterAggress)
        {
            await Frame.Next(token);
            // Jumps back before the clip runs out at 2.6. Each round goes from about .87 to 2.3,
            // some 1.43 seconds, and the flag is looked at once per frame.
            if (boss.ClipTime >= RageEnd) boss.Play(Chaneling, RageStart);
        }
        await Frame.Seconds(boss.LengthOf(Chaneling), token);
        boss.Play(AggressiveIdle);
    });

    /// <summary>Ends his rage.</summary>
    public void PlayBackToIdle() => _backToIdleAfterAggress = true;

    public void ShowBubble(bool active)
    {
        if (_boss?.Object.Find(Bubble) is { } bubble) bubble.Active = active;
    }

    /// <summary>
    /// Without this a waiting follow-up could go on to play clips after the component is gone.
    /// </summary>
    protected override void OnDestroy() => Cancel();

    void Cancel()
    {
        // The field is cleared after disposal, so a second call, or one with nothing running, does
        // nothing.
        _cancellationToken?.Cancel();
        _cancellationToken?.Dispose();
        _cancellationToken = null;
    }

    /// <summary>Cuts the last move short.</summary>
    void Begin(string clip, Func<CancellationToken, Task>? then = null)
    {
        // Cancelled before the new clip starts, so that a late step of the old move can't replace
        // it.
        Cancel();
        _boss?.Play(clip);
        if (_boss is null || then is null) return;
        // The token is taken into a local, because the field may already hold another source by
        // the time the follow-up uses it.
        var token = (_cancellationToken = new()).Token;
        Run(() => then(token));
    }

    static SceneObject Build(out Animator animator)
    {
        // The tracks find their target by name, so the figure has to be called what Across, Hop
        // and Turn look for.
        var figure = KeeperModel.Build(Baron);
        (figure.Name, figure.Scale) = (Figure, new(1.9f));
        var sprite = Sprites.Fit("fork-and-knife", 180);
        // Keys are pairs of seconds and value. To appear, he comes from 6 to the right, overshoots
        // to -.2 at .6 and settles at 0 by .75. The channelling has 27 keys, .1 apart from 0 to
        // 2.6, that swing between -.05 and .05 and make him tremble.
        animator = new(
            new Clip(Appear, .9f) { Across((0, 6), (.6f, -.2f), (.75f, 0)), Hop((0, 0), (.15f, .5f), (.3f, 0), (.45f, .5f), (.6f, 0)), HasFork(false) },
            new Clip(Idle, 1.6f, Across((0, 0), (1, 0)), Hop((0, 0), (.8f, .06f), (1.6f, 0)), Turn((0, 0), (1.6f, 0))) { Loops = true },
            new Clip(SummonWeapon, .8f) { HasFork(true), ClipTrack.Y(Fork, new((0, 9), (.5f, 2.2f), (.65f, 2.5f), (.8f, 2.2f))), Hop((0, 0), (.5f, 0), (.6f, .25f), (.8f, 0)) },
            new Clip(IdleWeapon, 1.6f, HasFork(true), Hop((0, 0), (.8f, .06f), (1.6f, 0)), ClipTrack.Y(Fork, new((0, 2.2f), (.8f, 2.35f), (1.6f, 2.2f)))) { Loops = true },
            new Clip(Aggressive, .7f) { Hop((0, 0), (.2f, .9f), (.4f, 0), (.55f, .4f), (.7f, 0)), Turn((0, 0), (.2f, -10), (.4f, 0)) },
            new Clip(Chaneling, 2.6f) { Across([.. Enumerable.Range(0, 27).Select(static i => (i * .1f, i % 2 == 0 ? -.05f : .05f))]), Turn((0, 0), (1.3f, -6), (2.6f, 0)) },
            new Clip(AggressiveIdle, .8f, Hop((0, 0), (.4f, .12f), (.8f, 0))) { Loops = true },
            new Clip(Attack, .9f) { Across((0, 0), (.3f, .6f), (.45f, -1.6f), (.9f, 0)), Turn((0, 0), (.3f, -10), (.45f, 14), (.9f, 0)) });
        // The clips move the parts inside, never this object, so Place remains the point that all
        // offsets count from.
        return new("Baron Pinch")
        {
            Position = Place, Z = Field.Depth(Place.Y), Components = [animator],
            Children =
            [
                figure,
                new(Fork) { X = -2, Active = false, Components = [new SpriteRenderer { Sprite = sprite, Height = 1.8f, SortingLayer = "Effects" }] },
                new(Bubble)
                {
                    Position = new(-1.6f, 4.6f), Active = false, Components = [new SpriteRenderer("speech-balloon") { Height = 1.7f, SortingLayer = "Effects" }],
                    Children = [new("Wish") { Y = .12f, Components = [new SpriteRenderer(Missing) { Height = .95f, SortingLayer = "Effects", Order = 1 }] }],
                },
            ],
        };
    }

    static ClipTrack Across(params (float, float)[] points) => ClipTrack.X(Figure, new(points));
    static ClipTrack Hop(params (float, float)[] points) => ClipTrack.Y(Figure, new(points));
    static ClipTrack Turn(params (float, float)[] points) => ClipTrack.Rotation(Figure, new(points));
    /// <summary>
    /// A single key at 0 switches the fork on or off as the clip starts.
    /// </summary>
    static ClipTrack HasFork(bool value) => ClipTrack.Active(Fork, new((0, value ? 1 : 0)));
}
