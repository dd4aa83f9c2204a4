/*
 * Shows queued synergy callouts, at most one per channel in each Update of the base class. Show
 * fills a callout, finds it a free place among those of every source, and starts its animation,
 * feedbacks and sound. The animation's end switches the text off and takes it from its channel's
 * list.
 */
namespace Game;

/// <summary>Synergy callouts of one source.</summary>
/// <param name="showing">All that can be seen now, of every source.</param>
/// <param name="getSound">Asked when a callout appears, so that a change holds for those that wait already.</param>
public sealed class SynercyFloatingTextSubSpawner(
    SceneObject source, float interval, Func<Vector3, SceneObject> getObject, IReadOnlyList<SynercyFloatingTextAnimation> animations, List<SynercyFloatingText> showing, Func<SoundClip?> getSound)
    : SubSpawner<SynercyFloatingTextSubSpawner.QueueItem, SceneObject>(source, interval)
{
    const float FadeTime = .2f;

    public readonly record struct QueueItem(string Content, SKColor Color, Vector3 Position, FeedbackPlayer?[] Feedbacks, int Variant);

    /// <summary>Everything vanishes at once.</summary>
    public override void Dispose()
    {
        ClearWaitingTexts();
        ForEach(EveryChannel, static storage =>
        {
            for (var i = storage.Showing.Count - 1; i >= 0; i--)
            {
                if (!storage.Showing[i].Exists()) continue;
                Tween.Kill(storage.Showing[i]);
                storage.Showing[i].Active = false;
            }
            storage.Showing.Clear();
        });
    }

    protected override void Show(Storage storage, in QueueItem item)
    {
        var text = getObject(item.Position);
        var callout = text.Require<SynercyFloatingText>();
        callout.UpdateInfo(item.Content, item.Color);
        // The callout itself has to go before MakeRoom: it would always cover itself, and the
        // search for a free place would never end.
        showing.RemoveAll(other => other == callout || !other.Exists() || !other.Object.Active);
        callout.MakeRoom(showing);
        showing.Add(callout);
        // A variant out of range takes the nearest animation: of three, 5 plays the last and -1
        // the first. The list needs at least one entry, since Clamp throws when its maximum is -1.
        var way = animations[Math.Clamp(item.Variant, 0, animations.Count - 1)].Animate(text, () =>
        {
            text.Active = false;
            storage.Showing.Remove(text);
        });
        // The fade ends together with the animation: in one of 1 second it begins at .8.
        way.Insert(way.Duration - FadeTime, callout.Fade(FadeTime));
        storage.Showing.Add(text);
        foreach (var feedback in item.Feedbacks) feedback.OrNull()?.Play();
        SoundManager.Instance.PlaySound(getSound());
    }
}
