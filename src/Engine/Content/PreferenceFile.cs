/*
 * Keeps the values in memory and rewrites the whole file after changes. Set, Delete and Clear go
 * through Change, which raises the version and notes when the oldest unsaved change came.
 * FlushWhenDue hands a snapshot to background work, while Flush writes on the caller's thread.
 * Both end in Write, which compares versions under a lock.
 */
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Toybox;

/// <summary>The preferences of one engine: a small JSON object, kept in memory, written within a second of a change.</summary>
public sealed class PreferenceFile
{
    const double Patience = 1;

    readonly string _path;
    readonly Dictionary<string, object> _values = [];
    readonly Lock _writing = new();
    double? _changed;
    int _version, _written;

    public PreferenceFile(string path)
    {
        _path = path;
        if (!File.Exists(path)) return;
        try
        {
            // Left to itself the reader would turn texts that look like dates into dates.
            using var reader = new JsonTextReader(new StreamReader(path)) { DateParseHandling = DateParseHandling.None };
            foreach (var (key, value) in JObject.Load(reader))
                _values[key] = value?.Type switch
                {
                    JTokenType.Integer => (int)value,
                    JTokenType.Float => (float)value,
                    JTokenType.String => (string)value!,
                    _ => throw new JsonException($"\"{key}\" is neither a number nor a text"),
                };
        }
        catch (Exception error) when (error is JsonException or OverflowException or IOException)
        {
            // One bad entry rejects the whole file, so the values read before it go too. The
            // reader is closed by now, which lets the file be moved.
            _values.Clear();
            Log.Error($"[Preferences] Unreadable, starting with new ones; the old file is now {AtomicFile.SetAside(path)}: {error.Message}");
        }
    }

    public bool Has(string key) => _values.ContainsKey(key);
    /// <summary>
    /// The type must match exactly: a stored int 3 asked for as a float gives the fallback.
    /// </summary>
    public T Get<T>(string key, T fallback) => _values.GetValueOrDefault(key) is T value ? value : fallback;

    public void Set(string key, object value)
    {
        if (_values.TryGetValue(key, out var old) && old.Equals(value)) return;
        _values[key] = value;
        Change();
    }

    public void Delete(string key)
    {
        if (_values.Remove(key)) Change();
    }

    public void Clear()
    {
        _values.Clear();
        Change();
    }

    /// <summary>Returns when everything is on the disk.</summary>
    public void Flush()
    {
        // Version 0 means that nothing has changed since loading.
        if (_version > 0) Write(Snapshot(), _version);
    }

    internal void FlushWhenDue(double now)
    {
        if (_changed is { } since && now - since >= Patience) WriteInBackground();
    }

    // The disk may take its time; the frame doesn't.
    void WriteInBackground()
    {
        // Taken before the work is queued, because no lock guards the values against changes by
        // the game.
        var (bytes, version) = (Snapshot(), _version);
        Engine.Current.Background.Run(() => Write(bytes, version));
    }

    byte[] Snapshot()
    {
        _changed = null;
        return Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(_values, Formatting.Indented));
    }

    void Write(byte[] bytes, int version)
    {
        lock (_writing)
        {
            // Background work may come late: if Flush has written version 5, a waiting version 4
            // must not replace it.
            if (version <= _written) return;
            try
            {
                AtomicFile.Write(_path, bytes);
                // Set only after success, so that a Flush after a failure tries the same version
                // again.
                _written = version;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Log.Error(error, "[Preferences] Not saved");
            }
        }
    }

    void Change()
    {
        _version++;
        // Keeps the time of the first change, so steady changes can't put off the write: those at
        // 10.0 and 10.8 are both due at 11.0.
        _changed ??= Engine.Current.Clock.RealNow;
    }
}
