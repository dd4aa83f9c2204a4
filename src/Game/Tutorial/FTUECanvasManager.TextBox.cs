using Game.Combat;

namespace Game;

// What is said, and the dark behind it.
public sealed partial class FTUECanvasManager
{
    const float AppearTime = .3f, FadeSpeed = 5, FadeTo = .5f;
    /// <summary>Below the wave and the gold.</summary>
    const float RoomAbove = 205;

    /// <summary>By the numbers in the table of lines.</summary>
    static readonly string[] Avatars = ["tansy", "tansy-cheer", "parcel"];

    bool _isDark;

    public enum BGType
    {
        Transparent = 0,
        Dark = 1,
        Off = 2,
    }

    static List<TutorialDialog> Dialogs => DataAsset.Get<ScriptableTutorialDialogs>("Resources/TutorialDialogs").dialogs;

    /// <summary>Says the step's line. One that has none changes nothing.</summary>
    public void SetTextBox(TutorialStep step)
    {
        if (step == TutorialStep.None) _textBox.Active = false;
        else SetTextBox(step.ToString());
    }

    public void SetTextBox(string tutorialKey)
    {
        if (Dialogs.Find(line => line.Key == tutorialKey) is { } line) SetTextBox(line.Text, new(line.TextBoxPosition.x, line.TextBoxPosition.y), line.CharacterAvatarIndex);
    }

    public void SetTextBox(string txt, Vector2 position, int avatarIndex)
    {
        _textBox.Active = txt != "";
        if (txt == "") return;
        var isNote = position.X != 0;
        _textBox.Show(txt, Avatars.ElementAtOrDefault(avatarIndex) ?? "", fromRight: avatarIndex > 0, isNote);
        _textBox.Position = position;
        (_textBox.Scale, _textBox.Alpha) = (Vector2.Zero, 1);
        Tween.Kill(_textBox);
        Tween.Scale(_textBox, 1, AppearTime).Ease(Ease.OutBack).Unscaled();
    }

    /// <summary>Neither the line nor who says it may cover what is shown, nor the hand there.</summary>
    void KeepTextBoxClearOf(SKRect target)
    {
        const float gap = 40, below = Hint.CardHeight / 2 + gap, above = Hint.CardHeight / 2 + Hint.Rises;
        var (at, room) = (_textBox.Position, GuideHand.RoomFor(target));
        if (at.Y - below > room.Bottom || at.Y + above < room.Top) return;
        var under = room.Top - above;
        _textBox.Position = at with { Y = under > below ? under : Math.Min(room.Bottom + below, Engine.Current.Screen.Height - RoomAbove) };
    }

    public void ToggleBackground(BGType bgType)
    {
        _isDark = bgType == BGType.Dark;
        _shield.Redraw();
        ActiveShield(bgType != BGType.Off);
    }

    /// <summary>Catches all taps.</summary>
    public void ActiveShield(bool active) => _shield.Active = active;

    /// <summary>Says this line and no other.</summary>
    public void Say(TutorialStep step)
    {
        NoteProgress();
        SetTextBox(TutorialStep.None);
        SetTextBox(step);
    }

    /// <summary>Says the line in the dark until the player taps anywhere. Without a line nothing holds the player up.</summary>
    public async Task Tell(TutorialStep step)
    {
        if (!Dialogs.Exists(line => line.Key == step.ToString())) return;
        ToggleBackground(BGType.Dark);
        Say(step);
        await WaitForAnyTap();
        SetTextBox(TutorialStep.None);
        ToggleBackground(BGType.Off);
    }

    /// <summary>Also one that the window has lost.</summary>
    async Task WaitForAnyTap()
    {
        WaitsForTap = true;
        try
        {
            await Frame.RealSeconds(.2);
            await Frame.Until(static () => Input.Pressed);
            await Frame.Until(static () => !Input.Held);
        }
        finally { WaitsForTap = false; }
    }

    /// <summary>The line makes room while the player's hand is busy.</summary>
    void FadeTextBox()
    {
        if (_textBox.Active) _textBox.Alpha += ((Input.Held ? FadeTo : 1) - _textBox.Alpha) * Math.Min(1, Time.UnscaledDelta * FadeSpeed);
    }
}
