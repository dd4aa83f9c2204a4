namespace Game;

/// <summary>
/// The texts of one source. Each channel is a line of its own, in which they wait until their turn: a burst of hits becomes
/// a readable stream, and nothing is lost.
/// </summary>
/// <param name="interval">Seconds of game time between two texts of a channel.</param>
public abstract class SubSpawner<TItem, TText>(SceneObject source, float interval) : IDisposable where TItem : struct
{
    /// <summary>Means all of them.</summary>
    protected const int EveryChannel = -1;

    // A list, since showing a text may bring new ones on other channels.
    readonly List<Storage> _storages = [];

    public SceneObject Source => source;
    /// <summary>Noticed by the update after its end.</summary>
    public bool IsSourceDestroyed { get; private set; }

    public void Push(int channel, in TItem item) => GetStorage(channel).Waiting.Enqueue(item);

    /// <returns>How many texts appeared; at most one for each channel.</returns>
    public int Update(int maxSpawns = int.MaxValue)
    {
        if (!source.Exists())
        {
            IsSourceDestroyed = true;
            return 0;
        }
        var spawned = 0;
        for (var i = 0; i < _storages.Count && spawned < maxSpawns; i++)
        {
            var storage = _storages[i];
            if (storage.Waiting.Count == 0 || Time.Now - storage.LastSpawnTime < interval) continue;
            var item = storage.Waiting.Dequeue();
            storage.LastSpawnTime = Time.Now;
            spawned++;
            Show(storage, item);
        }
        return spawned;
    }

    public void ClearWaitingTexts(int channel = EveryChannel) => ForEach(channel, static storage => storage.Waiting.Clear());

    public abstract void Dispose();

    protected abstract void Show(Storage storage, in TItem item);

    protected Storage GetStorage(int channel)
    {
        foreach (var storage in _storages)
            if (storage.Channel == channel) return storage;
        var made = new Storage(channel);
        _storages.Add(made);
        return made;
    }

    protected void ForEach(int channel, Action<Storage> action)
    {
        foreach (var storage in _storages)
            if (channel == EveryChannel || storage.Channel == channel) action(storage);
    }

    /// <summary>One channel: who waits, and who shows, oldest first.</summary>
    protected sealed class Storage(int channel)
    {
        public int Channel => channel;
        public Queue<TItem> Waiting { get; } = new();
        public List<TText> Showing { get; } = [];
        /// <summary>0 lets the next one appear at once.</summary>
        public double LastSpawnTime { get; set; }
    }
}
