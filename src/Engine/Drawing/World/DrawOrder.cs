using System.Runtime.CompilerServices;

namespace Toybox;

/// <summary>Where something is drawn: first by its group's place, then by its own within the group.</summary>
readonly record struct DrawOrder(ulong Outer, uint OuterNumber, ulong Inner, uint Number)
{
    /// <summary>Layer, order and z in one number; the smaller is drawn first. What has the smaller z stands in front.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static ulong Key(int layer, int order, float z)
    {
        // The bits of floats sort like whole numbers once negative ones are turned over.
        var bits = BitConverter.SingleToUInt32Bits(z + 0f);
        bits = (bits & 0x8000_0000) != 0 ? bits : ~bits & 0x7FFF_FFFF;
        return (ulong)layer << 56 | (ulong)(Math.Clamp(order, -0x80_0000, 0x7F_FFFF) + 0x80_0000) << 32 | bits;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static bool IsBefore(in DrawOrder a, in DrawOrder b)
    {
        if (a.Outer != b.Outer) return a.Outer < b.Outer;
        if (a.OuterNumber != b.OuterNumber) return a.OuterNumber < b.OuterNumber;
        if (a.Inner != b.Inner) return a.Inner < b.Inner;
        return a.Number < b.Number;
    }
}
