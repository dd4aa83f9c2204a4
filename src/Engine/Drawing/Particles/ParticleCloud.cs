using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>The particles of one running effect. Knows no scene: the world and the interface both draw it.</summary>
public sealed class ParticleCloud(ParticleEffect effect, int? seed = null)
{
    // Chance that nobody else shares: an effect more or less must not change the game's draws.
    readonly Random _random = seed is { } fixedSeed ? new(fixedSeed) : new();
    readonly Sprite[] _sprites = [.. effect.Sprites.Select(SoftSprites.Find)];

    Particle[] _particles = new Particle[Math.Max(16, effect.Burst)];
    int _count;
    float _age, _owed;
    bool _emitting;

    public ParticleEffect Effect => effect;
    public int Count => _count;
    /// <summary>Degrees by which effects that aim are turned.</summary>
    public float Turn { get; set; }
    /// <summary>Still sends out particles, or has some in the air.</summary>
    public bool IsPlaying => _emitting || _count > 0;

    public void Play(Vector2 at)
    {
        (_age, _owed, _emitting) = (0, 0, true);
        Burst(at);
    }

    /// <summary>Sends out no more; what is in the air lives on.</summary>
    public void Stop() => _emitting = false;
    public void Clear() => (_emitting, _count) = (false, 0);

    /// <param name="at">Where it stands now: what was born earlier stays behind.</param>
    public void Update(float seconds, Vector2 at)
    {
        Move(seconds);
        if (!_emitting || seconds <= 0) return;
        var left = effect.Loops ? seconds : Math.Min(seconds, effect.Duration - _age);
        _age += seconds;
        for (_owed += effect.Rate * Math.Max(0, left); _owed >= 1; _owed--) Emit(at, _random.NextSingle());
        if (_age < effect.Duration) return;
        if (effect.Loops)
        {
            _age = effect.Duration > 0 ? _age % effect.Duration : 0;
            Burst(at);
        }
        else _emitting = false;
    }

    void Move(float seconds)
    {
        var slowing = MathF.Pow(1 - Math.Clamp(effect.Drag, 0, 1), seconds);
        for (var i = 0; i < _count; i++)
        {
            ref var p = ref _particles[i];
            p.Age += seconds;
            if (p.Age >= p.Life)
            {
                p = _particles[--_count];
                i--;
                continue;
            }
            p.Speed = p.Speed * slowing + new Vector2(0, effect.Gravity * seconds);
            p.At += p.Speed * seconds;
            p.Turn += p.Spin * seconds;
        }
    }

    // Each has its own part of the spread: left to chance alone, a few sparks would fly all to one side.
    void Burst(Vector2 at)
    {
        for (var i = 0; i < effect.Burst; i++) Emit(at, (i + _random.NextSingle()) / effect.Burst);
    }

    /// <param name="side">Where in the spread it flies, 0 to 1.</param>
    void Emit(Vector2 at, float side)
    {
        if (_count == _particles.Length) Array.Resize(ref _particles, _count * 2);
        var (sin, cos) = MathF.SinCos((effect.Angle + (effect.Aims ? Turn : 0) + (side - .5f) * effect.Spread) * MathF.PI / 180);
        var away = MathF.Sqrt(_random.NextSingle()) * effect.Radius;
        var (sinAway, cosAway) = MathF.SinCos(_random.NextSingle() * MathF.Tau);
        _particles[_count++] = new()
        {
            At = at + new Vector2(cosAway, sinAway) * away,
            Speed = new Vector2(cos, sin) * Pick(effect.Speed),
            Life = Math.Max(.01f, Pick(effect.Life)),
            Size = Pick(effect.Size),
            Turn = Pick(effect.Turn),
            Spin = Pick(effect.Spin),
            Sprite = _random.Next(_sprites.Length),
            Tint = effect.TintKeys[_random.Next(effect.TintKeys.Length)],
        };
    }

    float Pick(float[] range) => range[0] + (range[^1] - range[0]) * _random.NextSingle();

    /// <param name="scale">From the effect's units to the canvas, which counts y down.</param>
    internal void Draw(SpriteBatch batch, float scale, float opacity)
    {
        var colours = effect.ColourKeys;
        for (var i = 0; i < _count; i++)
        {
            ref readonly var p = ref _particles[i];
            var age = p.Age / p.Life;
            var sprite = _sprites[p.Sprite];
            var size = p.Size * Along(effect.Sizes, age, static (a, b, t) => a + (b - a) * t) * scale / Math.Max(sprite.Size.Width, sprite.Size.Height) / sprite.Density;
            var turn = effect.Points ? MathF.Atan2(p.Speed.Y, p.Speed.X) : p.Turn * MathF.PI / 180;
            var (sin, cos) = MathF.SinCos(-turn);
            var colour = Tinted(Along(colours, age, static (a, b, t) => a.Mix(b, t)), p.Tint);
            var m = new Matrix3x2(cos * size, sin * size, -sin * size, cos * size, p.At.X * scale, -p.At.Y * scale);
            m.M31 -= sprite.Pivot.X * m.M11 + sprite.Pivot.Y * m.M21;
            m.M32 -= sprite.Pivot.X * m.M12 + sprite.Pivot.Y * m.M22;
            batch.Add(sprite.Page, sprite.Source, m, colour.WithAlpha((byte)(colour.Alpha * opacity)), blend: effect.Glows ? SKBlendMode.Plus : SKBlendMode.SrcOver);
        }
    }

    internal SKRect Bounds
    {
        get
        {
            if (_count == 0) return default;
            Vector2 least = _particles[0].At, most = least;
            var reach = 0f;
            for (var i = 0; i < _count; i++)
            {
                least = Vector2.Min(least, _particles[i].At);
                most = Vector2.Max(most, _particles[i].At);
                reach = Math.Max(reach, _particles[i].Size);
            }
            return new SKRect(least.X, -most.Y, most.X, -least.Y).Grow(reach * effect.Sizes.Max());
        }
    }

    static SKColor Tinted(SKColor colour, SKColor tint) => tint == SKColors.White ? colour
        : new((byte)(colour.Red * tint.Red / 255), (byte)(colour.Green * tint.Green / 255), (byte)(colour.Blue * tint.Blue / 255), colour.Alpha);

    static T Along<T>(T[] keys, float part, Func<T, T, float, T> mix)
    {
        if (keys.Length == 1) return keys[0];
        var at = Math.Clamp(part, 0, 1) * (keys.Length - 1);
        var i = Math.Min((int)at, keys.Length - 2);
        return mix(keys[i], keys[i + 1], at - i);
    }

    struct Particle
    {
        public Vector2 At, Speed;
        public float Age, Life, Size, Turn, Spin;
        public int Sprite;
        public SKColor Tint;
    }
}
