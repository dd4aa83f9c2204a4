namespace Game.Combat;

/// <summary>The pause of a run: go on, set the sounds, or go home and come back later.</summary>
public sealed class GameplayPausePopup : PausePopup
{
    const float ToggleSize = 148;

    bool _isReported;

    internal static SceneObject Build()
    {
        var popup = new GameplayPausePopup();
        var card = new PopupCard("PAUSE/Title", close: popup.Close);
        card.Add(new Row(spacing: Style.GroupGap)
        {
            Switcher("musical-note", new(() => Globals.MusicOn, SettingPopup.OnOffMusic)),
            Switcher("speaker-high-volume", new(() => Globals.SoundOn, SettingPopup.OnOffSound)),
            Switcher("mobile-phone", new(() => Globals.HapticOn, SettingPopup.OnOffHaptic)),
        });
        card.Add(new Button("PAUSE/Continue", Tone.Green) { Anchor = Anchor.StretchTop, Height = 176, OnClick = popup.Close });
        card.Add(new Row(spacing: Style.Gap)
        {
            Anchor = Anchor.StretchTop, Height = 130,
            Children =
            [
                new Button("PAUSE/Settings", Tone.Sky) { Anchor = Anchor.Stretch, OnClick = static () => UINagivator.Instance?.Push(UINameType.Page_GameplaySettingPopup) },
                new Button("PAUSE/Home", Tone.Gold) { Anchor = Anchor.Stretch, OnClick = popup.ReturnHome },
            ],
        });
        return new Popup(nameof(UINameType.Page_GameplayPausePopup), card) { popup };
    }

    /// <summary>The run can be continued later.</summary>
    public void ReturnHome()
    {
        // The way home takes a moment, and an advert may come first.
        ((UiObject)Object).Interactable = false;
        SendLeaveGameEvent();
        Globals.CheckShowInterAdsWhenLeaveGameplay(AdsService.PLACEMENT_INTER_GAMEPLAY_PAUSE, () =>
        {
            // Refused, the player may try again.
            if (!AdditiveSceneLoader.LoadScene("Home", LoadingSceneSettings.Default)) ((UiObject)Object).Interactable = true;
        }, levelOffset: 0);
    }

    void SendLeaveGameEvent()
    {
        if (_isReported) return;
        _isReported = true;
        Globals.TrackChunkFail();
        Globals.TrackLevelLeft();
        Globals.ResetChunk();
    }

    void Close() => UINagivator.Instance?.Close(this);

    static Toggle Switcher(string icon, SettingToggle binding) => new()
    {
        Size = new(ToggleSize), Components = [binding],
        WhenOn = Plate(Tone.Sky, new Image(icon, 84) { Y = 4 }),
        WhenOff = Plate(Tone.Slate, new Image(icon, 84) { Y = 4, Tint = SKColors.White.Fade(.45f) }, new UiObject("Off", Stroke) { Size = new(96), Y = 4 }),
    };

    static UiObject Plate(Tone tone, params UiObject[] content) => new("Plate", Style.Block(tone, 40)) { Anchor = Anchor.Stretch, Children = content };

    // Off is told by more than a paler colour.
    static void Stroke(SKCanvas canvas, SKRect box)
    {
        using (var ink = Paints.Stroke(Palette.Plum, 22)) canvas.DrawLine(box.Left, box.Bottom, box.Right, box.Top, ink);
        using var red = Paints.Stroke(Palette.Coral, 12);
        canvas.DrawLine(box.Left, box.Bottom, box.Right, box.Top, red);
    }
}
