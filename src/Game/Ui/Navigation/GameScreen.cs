namespace Game;

/// <summary>
/// The root of everything that the navigator opens: it fills the window and says how it comes and goes. What happens on
/// the screen belongs to a component on it.
/// </summary>
public class GameScreen(string name) : Group(name)
{
    /// <summary>Whether what lies below stays in sight. If not, it is switched off meanwhile.</summary>
    public virtual bool ShowsBelow => false;

    /// <summary>What Escape presses while this is the front screen.</summary>
    public Button? CloseButton { get; set; }

    /// <summary>The way in. The navigator waits for it before it opens or closes anything else in the same place.</summary>
    public virtual Tween Enter()
    {
        Alpha = 0;
        Scale = new(1.05f);
        return new Sequence().Join(Tween.Fade(this, 1, .16f)).Join(Tween.Scale(this, 1, .22f));
    }

    /// <summary>The way out: short, since the player has already turned to something else.</summary>
    public virtual Tween Leave() => Tween.Fade(this, 0, .14f);
}
