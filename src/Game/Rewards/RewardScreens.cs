namespace Game;

/// <summary>
/// Opens the screens of rewards in the order of the requests. The navigator refuses while another popup comes or goes, and
/// between scenes there is none: then they wait here, since somebody waits for their end.
/// </summary>
sealed class RewardScreens : Singleton<RewardScreens>
{
    readonly Queue<(Func<UINagivator, bool> Push, Action OnFailed)> _waiting = new();

    /// <summary>Reward popups that were asked for and are not yet gone.</summary>
    public int PopupCount { get; set; }

    static bool IsReady([NotNullWhen(true)] out UINagivator? navigator) =>
        (navigator = LoadingScreen.Visible ? null : UINagivator.Instance) is { ModalContainer.IsInTransition: false };

    /// <summary>At once when that is possible.</summary>
    /// <param name="onFailed">It can't be opened at all.</param>
    public static void Open<T>(UINameType screen, Action<T> onLoad, Action onFailed) where T : Component
    {
        Instance._waiting.Enqueue((navigator => navigator.Push(screen, 0, onLoad), onFailed));
        Instance.OpenWaiting();
    }

    protected override void OnUpdate() => OpenWaiting();

    void OpenWaiting()
    {
        while (_waiting.Count > 0 && IsReady(out var navigator))
        {
            var (push, onFailed) = _waiting.Dequeue();
            try
            {
                if (!push(navigator)) onFailed();
            }
            catch (Exception error) { Log.Error(error, nameof(RewardScreens)); }
        }
    }
}
