/*
 * Reports to Brelvo how a chunk starts, completes and fails, and keeps the running chunk's number
 * and two counts of bench use in preferences. The start methods store the number before they send,
 * and the SendChunkFailed without a number reads it back. Completing or failing leaves the stored
 * number as it is; only ResetChunk sets it back to -1. The event dungeons' methods all go through
 * SendChunkExtra.
 */
namespace WendleServices;

// The counters are preferences, so that a run given up after a restart can still be told with its chunk.
public static partial class TrackingServices
{
    /// <summary>
    /// These texts are the names under which the values are saved. Under a changed name the value
    /// saved before would no longer be found.
    /// </summary>
    public const string HAND_USAGE_CHUNK_KEY = "hand_usage_chunk";
    public const string HAND_USAGE_LEVEL_KEY = "hand_usage_level";
    public const string CHUNK_CHUNK_KEY = "trunk_chunk_number";

    /// <summary>
    /// Also the default when nothing has been saved yet, so a first start reads as being between
    /// two chunks.
    /// </summary>
    const int NoChunk = -1;

    public static int HandUsageInsideChunk { get => Preferences.GetInt(HAND_USAGE_CHUNK_KEY); set => Preferences.Set(HAND_USAGE_CHUNK_KEY, value); }
    public static int HandUsageInsideLevel { get => Preferences.GetInt(HAND_USAGE_LEVEL_KEY); set => Preferences.Set(HAND_USAGE_LEVEL_KEY, value); }
    /// <summary>-1 between two chunks.</summary>
    public static int ChunkChunkNumber { get => Preferences.GetInt(CHUNK_CHUNK_KEY, NoChunk); set => Preferences.Set(CHUNK_CHUNK_KEY, value); }

    public static void SendChunkStart(int chunkNumber, Dictionary<string, object> backpackContext, string modeContext)
    {
        ChunkChunkNumber = chunkNumber;
        Brelvo.trackChunkStarted(null, chunkNumber, backpackContext, "", modeContext);
    }

    public static void SendChunkCompleted(int chunkNumber, Dictionary<string, object> backpackContext, string modeContext) =>
        Brelvo.trackChunkCompleted(backpackContext, "", modeContext);
    public static void SendChunkFailed(int chunkNumber, Dictionary<string, object> backpackContext, string modeContext) =>
        Brelvo.trackChunkFailed(backpackContext, "", modeContext);

    /// <summary>Says nothing when no chunk was running.</summary>
    public static void SendChunkFailed(Dictionary<string, object> backpackContext, string modeContext)
    {
        // Only -1 is held back, so a chunk numbered 0 is still reported.
        if (ChunkChunkNumber != NoChunk) SendChunkFailed(ChunkChunkNumber, backpackContext, modeContext);
    }

    // Event dungeons have events of their own, with the bag as text.

    public static void SendChunkExtraStarted(int chunkNumber, string backpackContextJson, string modeContext)
    {
        ChunkChunkNumber = chunkNumber;
        // A chunk that has just begun has no duration yet, hence 0.
        SendChunkExtra("chunk_extra_started", chunkNumber, 0, backpackContextJson, modeContext);
    }

    /// <param name="duration">In whole seconds.</param>
    public static void SendChunkExtraCompleted(int chunkNumber, int duration, string backpackContextJson, string modeContext) =>
        SendChunkExtra("chunk_extra_completed", chunkNumber, duration, backpackContextJson, modeContext);
    /// <param name="duration">In whole seconds.</param>
    public static void SendChunkExtraFailed(int chunkNumber, int duration, string backpackContextJson, string modeContext) =>
        SendChunkExtra("chunk_extra_failed", chunkNumber, duration, backpackContextJson, modeContext);

    /// <summary>
    /// The level's count of bench use stays, since a level goes on over several chunks.
    /// </summary>
    public static void ResetChunk()
    {
        ChunkChunkNumber = NoChunk;
        ResetHandUsageInsideChunk();
    }

    public static void ResetHandUsageInsideChunk() => HandUsageInsideChunk = 0;
    public static void ResetHandUsageInsideLevel() => HandUsageInsideLevel = 0;

    /// <summary>
    /// One use raises both counts, but they are reset apart: two uses, a ResetChunk and three more
    /// uses leave 3 for the chunk and 5 for the level.
    /// </summary>
    public static void IncrementHandUsage()
    {
        HandUsageInsideChunk++;
        HandUsageInsideLevel++;
    }

    static void SendChunkExtra(string eventName, int chunkNumber, int duration, string backpackContextJson, string modeContext) =>
        Brelvo.trackTagEvent(eventName, "", chunkNumber, duration, 0, "", backpackContextJson, modeContext);
}
