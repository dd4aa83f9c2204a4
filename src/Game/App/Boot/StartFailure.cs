namespace Game;

/// <summary>Tells the player why the game can't go on, and offers to close it. Needs neither tables nor a scene of its own.</summary>
static class StartFailure
{
    const int AboveEverything = 1000;

    public static void Show(Exception error)
    {
        Log.Error(error, "[Start] The game can't go on");
        Scenes.Persistent.Add(new Canvas(nameof(StartFailure), AboveEverything)
        {
            new Panel("Veil", Style.Dim) { Anchor = Anchor.Stretch },
            new PopupCard("LOADINGSCREEN/Failed_Title")
            {
                Anchor = Anchor.Center,
                Children =
                [
                    new Label("LOADINGSCREEN/Failed_Text", Style.Body) { Values = [error.Message, Path.Combine(Engine.Current.Options.DataFolder, "logs")], Width = 740 },
                    new Button("LOADINGSCREEN/Failed_Close", Tone.Green) { Size = new(340, 130), OnClick = Engine.Current.Platform.RequestQuit },
                ],
            },
        });
    }
}
