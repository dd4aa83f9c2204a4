/*
 * Builds a new popup on each call, starts its slider at the present master volume and passes every
 * change straight on to that track.
 */
namespace Game.Title;

/// <summary>The title's panel with the volume and all sprites.</summary>
static class TitleOptions
{
    public static void Open(UiObject canvas)
    {
        // Declared ahead, because Close captures it and is handed to the card before the popup
        // exists.
        Popup? popup = null;
        var volume = new Slider(Audio.GetVolume(SoundTrack.Master)) { Width = 430 };
        volume.Changed += value => Audio.SetVolume(SoundTrack.Master, value);
        popup = new Popup("Options", new PopupCard("TITLE/Options", Close)
        {
            new Row(spacing: 30) { new Image("speaker-high-volume", 76), new Label("TITLE/Volume", Style.Heading with { Size = 44 }) { Width = 190 }, volume },
            new UiObject("Gallery") { Anchor = Anchor.StretchTop, Height = 900, Children = [new SpriteGallery()] },
        })
        { ClosesOutside = true };
        canvas.Add(popup);
        popup.Enter();

        // Destroyed only when the leaving tween is done, or it would vanish at once.
        void Close() => popup!.Leave().OnDone(popup.Destroy);
    }
}
