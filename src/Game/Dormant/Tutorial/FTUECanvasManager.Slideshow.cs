namespace Game;

// The opening in still pictures.
public sealed partial class FTUECanvasManager
{
    const float ShownAtLeast = .2f, LastShownAtLeast = 1, ShownAtMost = 2;

    /// <summary>Shows one after the other all over the window, then leads into the first run.</summary>
    public async Task ShowSlides(params string[] sprites)
    {
        var picture = new Image { Anchor = Anchor.Center };
        Object.Add(new Panel("Slides", static (c, box) =>
        {
            using var night = Paints.Fill(Palette.Night);
            c.DrawRect(box, night);
        })
        { Anchor = Anchor.Stretch, Children = [picture] });
        for (var i = 0; i < sprites.Length; i++)
        {
            picture.Key = sprites[i];
            await WaitWithSkip(i < sprites.Length - 1 ? ShownAtLeast : LastShownAtLeast, ShownAtMost);
        }
        Globals.PlayerInfo.SetFTUECutsceneCompleted();
        BeginFirstRun();
    }

    /// <summary>After the shorter time a tap goes on.</summary>
    static async Task WaitWithSkip(float minWaitTime, float maxWaitTime)
    {
        var end = Time.Now + maxWaitTime;
        await Frame.Seconds(minWaitTime);
        await Frame.Until(() => Input.Pressed || Time.Now >= end);
    }
}
