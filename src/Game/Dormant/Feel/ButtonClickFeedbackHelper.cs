namespace Game.Helpers;

/// <summary>Plays the feedback beside it whenever a button is clicked.</summary>
public sealed class ButtonClickFeedbackHelper : Component
{
    /// <summary>The nearest one here or above, unless it is given.</summary>
    public Button? button;

    FeedbackPlayer? player;

    public void PlayEffect() => player?.Play();

    protected override void OnCreate()
    {
        player = Object.Get<FeedbackPlayer>();
        for (var at = Object; at is not null && button is null; at = at.Parent) button = at as Button;
    }

    protected override void OnStart()
    {
        if (button is not null) button.OnClick += PlayEffect;
    }

    protected override void OnDestroy()
    {
        if (button is not null) button.OnClick -= PlayEffect;
    }
}
