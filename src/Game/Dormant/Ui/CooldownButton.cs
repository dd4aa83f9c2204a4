namespace Game.Helpers;

/// <summary>
/// Lets its button act a moment after the tap, and then not again for a while: for what a nervous finger must not do twice.
/// Both times are game time.
/// </summary>
public sealed class CooldownButton : Component
{
    // Milliseconds.
    public int cooldown = 150, delay = 150;

    readonly List<Action> listButtonEvents = [];
    bool isCoolingDown;

    public Button Button => (Button)Object;

    /// <summary>The same action may be added twice and then runs twice.</summary>
    public void AddListener(Action action) => listButtonEvents.Add(action);
    public void RemoveListener(Action action) => listButtonEvents.Remove(action);

    protected override void OnCreate() => Button.OnClick += OnClicked;
    protected override void OnDestroy() => Button.OnClick -= OnClicked;

    void OnClicked()
    {
        if (isCoolingDown) return;
        isCoolingDown = true;
        Run(async () =>
        {
            await Frame.Seconds(delay / 1000d);
            foreach (var action in listButtonEvents.ToArray())
            {
                try { action(); }
                catch (Exception error) { Log.Error(error, $"{Object.Path}: {nameof(CooldownButton)}"); }
            }
            await Frame.Seconds(cooldown / 1000d);
            isCoolingDown = false;
        });
    }
}
