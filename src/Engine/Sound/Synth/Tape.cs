namespace Toybox.Synth;

/// <summary>A stereo recording that grows as sounds are added.</summary>
public sealed class Tape
{
    public const int Rate = SoundClip.SampleRate;

    public float[] Left { get; private set; } = [];
    public float[] Right { get; private set; } = [];
    public int Length { get; private set; }

    public void Extend(int length)
    {
        if (length > Left.Length)
        {
            var room = Math.Max(length, Left.Length * 2);
            (float[] left, float[] right) = (new float[room], new float[room]);
            Left.AsSpan(0, Length).CopyTo(left);
            Right.AsSpan(0, Length).CopyTo(right);
            (Left, Right) = (left, right);
        }
        Length = Math.Max(Length, length);
    }

    public void Cut(int length)
    {
        Array.Clear(Left, length, Length - length);
        Array.Clear(Right, length, Length - length);
        Length = length;
    }

    public void Add(Tape other, int at, float left = 1, float right = 1)
    {
        Extend(at + other.Length);
        for (var i = 0; i < other.Length; i++)
        {
            Left[at + i] += other.Left[i] * left;
            Right[at + i] += other.Right[i] * right;
        }
    }

    /// <summary>Lays what rings on after the end over the beginning: so it sounds when the loop comes round.</summary>
    public void Wrap(int length)
    {
        Extend(length);
        for (var i = length; i < Length; i++)
        {
            Left[i % length] += Left[i];
            Right[i % length] += Right[i];
        }
        Cut(length);
    }

    /// <summary>The gains for a place between -1, left, and 1, right, with equal power everywhere.</summary>
    public static (float Left, float Right) Place(float gain, float pan)
    {
        var angle = (Math.Clamp(pan, -1, 1) + 1) * MathF.PI / 4;
        return (gain * MathF.Cos(angle) * MathF.Sqrt(2), gain * MathF.Sin(angle) * MathF.Sqrt(2));
    }
}
