namespace Game.Intro;

/// <summary>
/// The opening, told without a word by the game's own figures: a pair of socks is parted, and Tansy takes the last Bag to bring
/// the lost one home. Any moment of it can be entered.
/// </summary>
sealed class IntroFilm : Group
{
    const float Change = .18f;

    static readonly Func<Moment>[] Script = [() => new TwoSocks(), () => new Falling(), () => new Finders(), () => new LostAndFound(), () => new Flight(), () => new Meeting()];

    readonly List<(float Begins, Moment Moment)> _moments = [];
    Task _art = Task.CompletedTask;
    int _current = -1;

    public IntroFilm() : base("Film") => Clips = true;

    /// <summary>Where something new begins, in seconds.</summary>
    public IReadOnlyList<float> Beginnings { get; private set; } = [];
    public float Length { get; private set; }
    public float Time { get; private set; }
    public bool IsPlaying { get; private set; }

    /// <summary>Its pictures are there, or never will be.</summary>
    public bool IsPrepared => _art.IsCompleted;

    public void Prepare() => _art = Moment.LoadArt();

    public void Play()
    {
        List<float> beginnings = [];
        foreach (var make in Script)
        {
            var moment = make();
            moment.Active = false;
            Add(moment);
            _moments.Add((Length, moment));
            if (Length > 0) beginnings.Add(Length);
            if (moment.Turn is { } turn) beginnings.Add(Length + turn);
            Length += moment.Length;
        }
        Beginnings = beginnings;
        IsPlaying = true;
        Show(0, isHeard: true);
    }

    public void Advance(float seconds)
    {
        if (Time + seconds >= Length) Stop();
        else Show(Time + seconds, isHeard: true);
    }

    public void Seek(float time) => Show(time, isHeard: false);

    void Stop()
    {
        IsPlaying = false;
        foreach (var (_, moment) in _moments) moment.Destroy();
        _moments.Clear();
    }

    void Show(float time, bool isHeard)
    {
        var now = _moments.FindLastIndex(it => it.Begins <= time);
        for (var i = 0; i < _moments.Count; i++)
        {
            var (begins, moment) = _moments[i];
            // The last one stays for a moment below the next.
            moment.Active = i == now || (i == now - 1 && time - _moments[now].Begins < Change);
            if (i != now) continue;
            moment.Alpha = i == 0 ? 1 : Math.Min(1, (time - begins) / Change);
            moment.Show(time - begins);
            if (isHeard) Hear(moment, i == _current ? Time - begins : -1, time - begins);
        }
        (_current, Time) = (now, time);
    }

    static void Hear(Moment moment, float from, float to)
    {
        foreach (var sound in moment.Sounds)
            if (sound.Time > from && sound.Time <= to) DefaultSoundConfig.PlaySound(sound.Name, pitch: sound.Pitch);
    }
}
