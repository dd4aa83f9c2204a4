namespace Game.Offers;

/// <summary>On the home's button of an offer that ends: how long it lasts, and whether something there is free. The button goes with the offer.</summary>
public abstract class OfferButton : Component
{
    // The last minutes are red.
    const int Hurry = 600;

    readonly Label textRemainTime = new("", Style.Caption with { Size = Style.SmallestText }) { Anchor = Anchor.Bottom, Pivot = new(.5f), Y = -42, Wraps = false };

    public required UiObject notify { get; init; }

    protected abstract bool HasSomething { get; }
    protected abstract bool HasNews { get; }
    /// <summary>Below its name; empty for what has no end.</summary>
    protected abstract string Time { get; }

    /// <summary>The home's button of this kind, or null.</summary>
    public static UiObject? Find<T>() where T : OfferButton => Scenes.FindAll<T>(includeInactive: true).FirstOrDefault()?.Object as UiObject;

    public static void RefreshAll()
    {
        foreach (var button in Scenes.FindAll<OfferButton>(includeInactive: true)) button.Refresh();
    }

    public void Refresh()
    {
        Object.Active = HasSomething;
        notify.Active = HasNews;
        textRemainTime.Text = Time;
    }

    /// <param name="seconds">0 or the largest number for what has no end.</param>
    protected static string Countdown(long seconds) => seconds switch
    {
        <= 0 or int.MaxValue or long.MaxValue => "",
        <= Hurry => $"<color=red>{TimeUtils.FormatSmartTimeText(seconds)}</color>",
        _ => TimeUtils.FormatSmartTimeText(seconds),
    };

    protected override void OnCreate()
    {
        Object.Add(textRemainTime);
        Refresh();
    }

    protected override void OnEnable() => RunWhileActive(async () =>
    {
        while (true)
        {
            await Frame.RealSeconds(1);
            Refresh();
        }
    });
}
