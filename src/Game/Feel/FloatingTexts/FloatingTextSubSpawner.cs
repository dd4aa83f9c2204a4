/*
 * Turns queued numbers into visible texts. The base class's Update takes an item from a channel
 * once its interval has passed and hands it to Show, which fills a text, settles it among the
 * visible numbers and lists it under its channel. It leaves that list through its disabled
 * callback, or with the rest of the channel through Clear. The list of numbers is shared between
 * sources, so Show prunes it before each use.
 */
namespace Game;

/// <summary>Damage, heal and shield numbers of one source.</summary>
public sealed class FloatingTextSubSpawner : SubSpawner<FloatingTextSubSpawner.QueueItem, FloatingText>
{
    readonly Func<Vector3, SceneObject> _getObject;
    readonly List<FloatingText> _numbers;
    readonly Action<FloatingText> _onFloatingTextDisabled;

    /// <param name="getObject">Takes a text from the pool and puts it at a place.</param>
    /// <param name="numbers">All that can be seen now, of every source.</param>
    public FloatingTextSubSpawner(SceneObject source, float interval, Func<Vector3, SceneObject> getObject, List<FloatingText> numbers) : base(source, interval)
    {
        (_getObject, _numbers) = (getObject, numbers);
        _onFloatingTextDisabled = text => GetStorage(text.Channel).Showing.Remove(text);
    }

    public enum PreviousHandleLogic { None, Fade }

    public readonly record struct QueueItem(string Content, SKColor Color, float FontSize, Vector3 Position, FontStyles FontStyles, float DurationScale, PreviousHandleLogic PreviousHandleLogic);

    /// <summary>Lets go of what shows: it finishes by itself.</summary>
    public void ClearCallbacks() => ForEach(EveryChannel, static storage => Clear(storage, disableText: false));

    /// <summary>Hides what shows.</summary>
    public void ClearFloatingTexts(int channel = EveryChannel) => ForEach(channel, static storage => Clear(storage, disableText: true));

    public override void Dispose()
    {
        ClearWaitingTexts();
        ClearCallbacks();
    }

    protected override void Show(Storage storage, in QueueItem item)
    {
        // This runs before the new text is listed, or the search for the newest one would find
        // that instead.
        if (item.PreviousHandleLogic == PreviousHandleLogic.Fade) storage.Showing.FindLast(static text => text.Exists())?.SetFade();
        var text = _getObject(item.Position).Require<FloatingText>();
        text.UpdateInfo(storage.Channel, item.Content, item.Color, item.FontSize, item.DurationScale, item.FontStyles);
        // A reused text may still be listed from its last showing and must not make room for
        // itself.
        _numbers.RemoveAll(other => other == text || !other.Exists() || !other.Object.Active);
        text.Settle(_numbers);
        _numbers.Add(text);
        text.SetDisabledCallback(_onFloatingTextDisabled);
        storage.Showing.Add(text);
    }

    static void Clear(Storage storage, bool disableText)
    {
        foreach (var text in storage.Showing)
        {
            if (!text.Exists()) continue;
            // Without this, switching the text off would remove it from the list during the loop,
            // which throws.
            text.SetDisabledCallback(null);
            if (disableText) text.Object.Active = false;
        }
        storage.Showing.Clear();
        storage.LastSpawnTime = 0;
    }
}
