/*
 * Shows a number and a shrinking ring until the time is up, then asks BVManager for the
 * interstitial. GetInstance builds one popup on a persistent canvas and hands it out again later.
 * ShowPopup notes the place and the callback and switches the popup on, OnUpdate takes off the
 * time, and HidePopUp switches it off and sees that the callback is called, by the advert's end or
 * directly.
 */
using SkiaSharp;
using BrelvoInternal;

/// <summary>Counts down before an interstitial, so that nobody is startled by it. The caller always hears of its end, whatever becomes of the advert.</summary>
public class BrelvoInterstitialCirclePopup : Component
{
    /// <summary>
    /// Half of the ring's stroke lies outside Radius on either side, and Rim is left free around
    /// it: the box measures 2 * 170 + 34 + 2 * 30 = 434.
    /// </summary>
    const float Radius = 170, RingWidth = 34, Rim = 30;

    static BrelvoInterstitialCirclePopup? _instance;
    static string _place = "";

    readonly Label timerText = new("", Style.Title with { Size = 190 }) { Anchor = Anchor.Stretch };
    readonly UiObject progressBar;
    float _remainingTime, _duration;
    bool isShowing, _isPaused, _shouldSkipUpdate;
    Action? _interstitialCloseCallback;

    static BrelvoInterstitialCirclePopup() => Engine.Changed += static () => (_instance, _place) = (null, "");

    public BrelvoInterstitialCirclePopup() => progressBar = new("Progress", (canvas, box) =>
    {
        canvas.Block(box, Tone.Plum, box.Height / 2, 12);
        var ring = Painter.Around(box.MidX, box.MidY - 4, 2 * Radius, 2 * Radius);
        using var track = Paints.Stroke(Palette.PlumDeep, RingWidth);
        canvas.DrawOval(ring, track);
        using var left = Paints.Stroke(Palette.Gold, RingWidth - 10);
        left.StrokeCap = SKStrokeCap.Round;
        // Skia counts angles clockwise from the right, so -90 is the top. With 1 of 4 seconds left
        // the arc covers 90 degrees, from the top to the right.
        if (Progress > 0) canvas.DrawArc(ring, -90, 360 * Progress, false, left);
    })
    { Anchor = Anchor.Center, Size = new(2 * Radius + RingWidth + 2 * Rim), Children = [timerText] };

    /// <summary>
    /// A duration of 0 is possible when the settings name no delay; it gives 0 here instead of a
    /// division by zero.
    /// </summary>
    float Progress => _duration > 0 ? Math.Max(_remainingTime, 0) / _duration : 0;

    public static BrelvoInterstitialCirclePopup GetInstance()
    {
        if (_instance.Exists()) return _instance;
        // The order is read when the canvas is built, so a later Initialize doesn't move a popup
        // that exists.
        var canvas = new Canvas("[BrelvoInterstitialCirclePopup]", BVManager.Instance.OverlayOrder) { Active = false };
        _instance = canvas.Add<BrelvoInterstitialCirclePopup>();
        canvas.Add(new Panel("Dim", Style.Dim) { Anchor = Anchor.Stretch });
        canvas.Add(_instance.progressBar);
        canvas.Add(new Label("ADVERT/Soon", Style.Title) { Anchor = Anchor.StretchMiddle, Margin = new(60, 0), Height = 160, Y = -360 });
        Scenes.Persistent.Add(canvas);
        Engine.Current.Paused += _instance.OnPaused;
        return _instance;
    }

    /// <param name="countdown">Seconds; 0 leaves them to the publisher's settings.</param>
    public void ShowPopup(string place, Action? onInterstitialClosed, float countdown)
    {
        // A countdown that is running goes on undisturbed. The second caller gets its callback at
        // once, without an advert.
        if (isShowing)
        {
            BVManager.Instance.TrackEvent("bv_interstitial_popup_skip", place, _place);
            onInterstitialClosed?.Invoke();
            return;
        }
        (_place, _interstitialCloseCallback) = (place, onInterstitialClosed);
        _duration = _remainingTime = countdown > 0 ? countdown : BVManager.Instance.InterstitialPopupDelay;
        (isShowing, _isPaused, _shouldSkipUpdate) = (true, false, false);
        // Reports the countdown as it was passed, cut to whole seconds: 2.7 becomes 2, and 0 stays
        // 0 even when the settings chose the duration.
        BVManager.Instance.TrackEvent("bv_interstitial_popup_show", 0, (long)countdown, place);
        ShowTime();
        Object.Active = true;
    }

    /// <param name="force">Ends it without an advert.</param>
    public void HidePopUp(string eventName, bool force, string rewardPlace)
    {
        Object.Active = isShowing = false;
        BVManager.Instance.TrackEvent(eventName, _place, rewardPlace == "" ? "" : "rewarded_placement: " + rewardPlace);
        // Leaves the field before it is called, because a callback may open the popup again and
        // store a new one there.
        var callback = _interstitialCloseCallback;
        _interstitialCloseCallback = null;
        // ShowInterstitial calls nobody when it returns false, so the callback is then called
        // here.
        if (force || !BVManager.Instance.ShowInterstitial(_place, () => callback?.Invoke())) callback?.Invoke();
    }

    protected override void OnUpdate()
    {
        if (!isShowing || _isPaused) return;
        if (_shouldSkipUpdate)
        {
            _shouldSkipUpdate = false;
            return;
        }
        _remainingTime -= Time.UnscaledDelta;
        ShowTime();
        if (_remainingTime <= 0) HidePopUp("bv_interstitial_popup_hide", false, "");
    }

    protected override void OnDestroy() => Engine.Current.Paused -= OnPaused;

    void ShowTime()
    {
        // Rounded up, so 2.1 seconds show as 3 and 0 appears only when the time is up.
        timerText.Text = MathF.Ceiling(Math.Max(_remainingTime, 0)).ToString(CultureInfo.InvariantCulture);
        progressBar.Redraw();
    }

    // The time away doesn't count, and the first frame after it would hold all of it.
    void OnPaused(bool paused)
    {
        if (!isShowing) return;
        (_isPaused, _shouldSkipUpdate) = (paused, !paused);
    }
}
