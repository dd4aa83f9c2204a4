namespace Game;

/// <summary>Small messages over one widget, such as how often it can still be used.</summary>
/// <param name="getObject">Takes a text of a variant from its pool and puts it at a place.</param>
public sealed class GeneralUiFloatingTextSubSpawner(SceneObject source, float interval, Func<int, Vector3, SceneObject> getObject)
    : SubSpawner<GeneralUiFloatingTextSubSpawner.QueueItem, SceneObject>(source, interval)
{
    public readonly record struct QueueItem(string Content, SKColor Color, Vector3 Position, int Variant);

    public override void Dispose()
    {
        ClearWaitingTexts();
        ForEach(EveryChannel, static storage =>
        {
            // Each one takes itself off the list when it is switched off.
            for (var i = storage.Showing.Count - 1; i >= 0; i--)
            {
                var text = storage.Showing[i];
                storage.Showing.RemoveAt(i);
                if (text.Exists()) text.Active = false;
            }
        });
    }

    protected override void Show(Storage storage, in QueueItem item)
    {
        var text = getObject(item.Variant, item.Position);
        text.Scale = Vector2.One;
        var letters = text.GetInChildren<WorldText>(includeInactive: true)!;
        (letters.Text, letters.Style) = (item.Content, NumberStyle.Get(item.Color, letters.Style.Size));
        letters.KeepInView();
        text.GetOrAdd<OnTimeActionOnDisable>().Event = gone => storage.Showing.Remove(gone);
        storage.Showing.Add(text);
    }
}
