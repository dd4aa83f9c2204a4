namespace Game.Combat;

/// <summary>Introduces a gear that the player meets for the first time, one after the other, and marks it as new.</summary>
public partial class NewGearAppearCheck : Component
{
    const float DelayShowPopup = 1, DelayNext = .5f;

    static NewGearAppearCheck? _current;

    bool _hasLocked;

    static NewGearAppearCheck() => Engine.Changed += static () => _current = null;

    /// <summary>Whose page is waited for or shows.</summary>
    public static NewGearAppearCheck? CurrentNewGearAppearCheck => _current.OrNull();

    /// <summary>The badge over the gear, and the light behind it.</summary>
    public required GearShape NewGear { get; init; }
    public required GearShape NewGearGlow { get; init; }
    public bool ShowNewMark { get; private set; }

    Gear Gear => field ??= Object.Require<Gear>();

    public void HideNewMark() => SetMark(false);

    public void ShowNewMarkIfShowed()
    {
        if (ShowNewMark)
        {
            NewGear.Show(Gear.GearData);
            NewGearGlow.Show(Gear.GearData);
        }
        SetMark(ShowNewMark);
    }

    /// <summary>For the rest of its life.</summary>
    public void OffCompletely()
    {
        ShowNewMark = false;
        HideNewMark();
    }

    public void CheckOffCompletely()
    {
        if (Gear.InBag) OffCompletely();
    }

    protected override void OnCreate() => Texts.LanguageChanged += RedrawMark;

    protected override void OnStart()
    {
        var data = Gear.GearData;
        NewGear.Object.Position = data.IconTopPosition;
        if (Globals.NewGearThisWave.Contains(data.Id))
        {
            ShowNewMark = true;
            ShowNewMarkIfShowed();
        }
        else if (data.UnlockedFromPlayerLevel != 1 && data.UnlockedFromChapter > 0 && !Globals.PlayerInfo.WasGearShowedInCombat(data.Id) && UINagivator.Instance is { } navigator)
        {
            if (CurrentNewGearAppearCheck is null) _current = this;
            Globals.NewGearThisWave.Add(data.Id);
            Lock(true);
            Run(() => Introduce(navigator));
        }
        Globals.PlayerInfo.AddShowedGearInCombat(data.Id);
    }

    protected override void OnDestroy()
    {
        Texts.LanguageChanged -= RedrawMark;
        OnEndPopping();
    }

    async Task Introduce(UINagivator navigator)
    {
        GearShowPopup.Prepare(Gear.GearData);
        await Frame.Seconds(DelayShowPopup);
        if (CurrentNewGearAppearCheck != this)
        {
            await Frame.Until(static () => CurrentNewGearAppearCheck is null);
            _current = this;
            await Frame.Seconds(DelayNext);
        }
        var container = navigator.PageContainers[GearIntroPopup.Layer];
        // Whoever was faster meets it when the bag is open again, and nobody while the run stands still.
        await Frame.Until(() => !container.IsInTransition && IRunHost.Current is not { IsPacking: false } && Scenes.Find<PausePopup>() is null);
        ShowNewMark = true;
        if (!navigator.Push<GearIntroPopup>(GearIntroPopup.ScreenName, GearIntroPopup.Layer, popup => popup.UpdateInfo(Gear, OnStartPopping, OnEndPopping))) OnEndPopping();
    }

    // Nothing, unless the spare part that makes them is there.
    partial void RemoveGridPreviews();

    void RedrawMark() => NewGear.Renderer?.Redraw();
    void SetMark(bool shown) => NewGear.Object.Active = NewGearGlow.Object.Active = Gear.Look.IsNew = shown;

    /// <summary>The player has seen it: all others can be taken again while it flies to its place.</summary>
    void OnStartPopping()
    {
        Lock(false);
        RemoveGridPreviews();
    }

    /// <summary>Whatever ended it, the gears can be taken again and the next one has its turn.</summary>
    void OnEndPopping()
    {
        if (_current == this) _current = null;
        Lock(false);
        if (!Object.IsDestroyed) ShowNewMarkIfShowed();
    }

    void Lock(bool isLocked)
    {
        if (_hasLocked == isLocked) return;
        _hasLocked = isLocked;
        Gear.InvokeGearInteraction.OnNext(!isLocked);
    }
}
