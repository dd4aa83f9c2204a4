using SkiaSharp;
using BrelvoInternal;

/// <summary>Counts down before an interstitial, so that nobody is startled by it. The caller always hears of its end, whatever becomes of the advert.</summary>
public class BrelvoInterstitialCirclePopup : Component
{
    const float Radius = 170, RingWidth = 34;

    static BrelvoInterstitialCirclePopup? _instance;
    static string _place = "";

    readonly Label timerText = new("", Style.Title) { Anchor = Anchor.Stretch };
    readonly UiObject progressBar;
    float _remainingTime, _duration;
    bool isShowing, _isPaused, _shouldSkipUpdate;
    Action? _interstitialCloseCallback;

    static BrelvoInterstitialCirclePopup() => Engine.Changed += static () => (_instance, _place) = (null, "");

    public BrelvoInterstitialCirclePopup() => progressBar = new("Progress", (canvas, box) =>
    {
        var ring = Painter.Around(box.MidX, box.MidY, 2 * Radius, 2 * Radius);
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = RingWidth, StrokeCap = SKStrokeCap.Round, Color = Palette.Hex("2B1B47").Fade(.8f) };
        canvas.DrawOval(ring, paint);
        paint.Color = Palette.Hex("FFC93C");
        if (Progress > 0) canvas.DrawArc(ring, -90, 360 * Progress, false, paint);
    })
    { Anchor = Anchor.Center, Size = new(2 * Radius + RingWidth), Children = [timerText] };

    float Progress => _duration > 0 ? Math.Max(_remainingTime, 0) / _duration : 0;

    public static BrelvoInterstitialCirclePopup GetInstance()
    {
        if (_instance.Exists()) return _instance;
        var canvas = new Canvas("[BrelvoInterstitialCirclePopup]", BVManager.Instance.OverlayOrder) { Active = false };
        _instance = canvas.Add<BrelvoInterstitialCirclePopup>();
        canvas.Add(new Panel("Dim", Style.Dim) { Anchor = Anchor.Stretch });
        canvas.Add(_instance.progressBar);
        Scenes.Persistent.Add(canvas);
        Engine.Current.Paused += _instance.OnPaused;
        return _instance;
    }

    /// <param name="countdown">Seconds; 0 leaves them to the publisher's settings.</param>
    public void ShowPopup(string place, Action? onInterstitialClosed, float countdown)
    {
        if (isShowing)
        {
            BVManager.Instance.TrackEvent("bv_interstitial_popup_skip", place, _place);
            onInterstitialClosed?.Invoke();
            return;
        }
        (_place, _interstitialCloseCallback) = (place, onInterstitialClosed);
        _duration = _remainingTime = countdown > 0 ? countdown : BVManager.Instance.InterstitialPopupDelay;
        (isShowing, _isPaused, _shouldSkipUpdate) = (true, false, false);
        BVManager.Instance.TrackEvent("bv_interstitial_popup_show", 0, (long)countdown, place);
        ShowTime();
        Object.Active = true;
    }

    /// <param name="force">Ends it without an advert.</param>
    public void HidePopUp(string eventName, bool force, string rewardPlace)
    {
        Object.Active = isShowing = false;
        BVManager.Instance.TrackEvent(eventName, _place, rewardPlace == "" ? "" : "rewarded_placement: " + rewardPlace);
        var callback = _interstitialCloseCallback;
        _interstitialCloseCallback = null;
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
