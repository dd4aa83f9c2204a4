namespace Game.Helpers;

public static class RectTransformExtension
{
    /// <summary>Puts one element exactly over another, whatever either of them stands in.</summary>
    public static void Copy(UiObject copyTo, UiObject copyFrom)
    {
        // Held to nothing: the two may have parents of different sizes.
        (copyTo.Anchor, copyTo.Pivot, copyTo.Size) = (Anchor.Center, copyFrom.Pivot, copyFrom.Size);
        (copyTo.WorldScale, copyTo.WorldRotation, copyTo.WorldPosition) = (copyFrom.WorldScale, copyFrom.WorldRotation, copyFrom.WorldPosition);
    }
}
