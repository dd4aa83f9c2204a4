namespace Game;

/// <summary>What a button can ask of the navigator: bind one of these to its click.</summary>
public class UIButtonMethods : Component
{
    /// <summary>The name of the screen to open.</summary>
    public string Path { get; init; } = "";
    public int Layer { get; init; }
    /// <summary>Plays when it closes a page; empty for none.</summary>
    public string PopSound { get; init; } = "";

    public virtual void Push() => Nagivator.Push(Path, Layer);

    public virtual void SwitchToFeature(string name) => Scenes.FindAll<IFeatureButton>(includeInactive: true).Find(button => button.FeatureName == name)?.Press();

    public virtual void PushModal() => Push();

    public virtual void Pop()
    {
        Nagivator.PopPage(Layer);
        PlayPopSound();
    }

    public virtual void PopAll()
    {
        Nagivator.PopAllPages(Layer);
        PlayPopSound();
    }

    public virtual void PopBuiltInMethod() => Nagivator.PopBuiltInMethod(Layer);
    public virtual void PopModal() => Nagivator.PopModal();

    public void UseNavigatorButton() => Nagivator.UseNavigatorButton(Path);
    public void Vibrate() => Globals.VibrateButton();

    protected static UINagivator Nagivator => UINagivator.Instance ?? throw new InvalidOperationException("The active scene has no navigator");

    void PlayPopSound() => DefaultSoundConfig.PlaySound(PopSound);
}
