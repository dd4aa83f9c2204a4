namespace Game.BattlePass;

/// <summary>Where the season's tracks stand beside each other, right of the rail with the levels.</summary>
public sealed class PassColumns(BattlePassTrack[] tracks)
{
    public const float Rail = 88, Left = 164, AllColumns = 880;
    const float Gap = 14, RailWidth = 16;

    public BattlePassTrack[] Tracks => tracks;
    public float Width => (AllColumns + Gap) / tracks.Length - Gap;
    public float LeftOf(int track) => Left + track * (Width + Gap);

    /// <param name="reached">How much of it is gold.</param>
    public static void DrawRail(SKCanvas c, float height, float reached)
    {
        using (var ink = Paints.Fill(Palette.Plum)) c.DrawRect(Rail - RailWidth / 2, 0, RailWidth, height, ink);
        if (reached <= 0) return;
        using var done = Paints.Fill(Palette.Gold);
        c.DrawRect(Rail - 4, 0, 8, reached, done);
    }
}
