using System.Runtime.CompilerServices;

namespace Toybox;

public interface IAssetHandle
{
    string Key { get; }
    bool IsValid { get; }
    bool IsDone { get; }
    bool Succeeded { get; }
    string? Error { get; }
    void Release();
}

/// <summary>One claim on a loaded asset. Awaiting it gives the asset, or null when it failed: the reason is in <see cref="Error"/>.</summary>
public sealed class AssetHandle<T> : IAssetHandle where T : class
{
    readonly AssetEntry _entry;
    readonly Task<T?> _ready;

    internal AssetHandle(AssetEntry entry)
    {
        _entry = entry;
        _entry.Claims++;
        _ready = Finish();
    }

    public string Key => _entry.Key;
    /// <summary>False once released.</summary>
    public bool IsValid { get; private set; } = true;
    public bool IsDone => _ready.IsCompleted;
    public bool Succeeded => IsDone && Result is not null;
    public T? Result => IsDone ? _ready.Result : null;
    public string? Error => IsDone ? _entry.Error : null;

    /// <summary>Blocks until it is there: for the few places that can't go on without it.</summary>
    public T? Wait() => (T?)_entry.Loading.GetAwaiter().GetResult();

    public void Release()
    {
        if (!IsValid) return;
        IsValid = false;
        _entry.Claims--;
    }

    public TaskAwaiter<T?> GetAwaiter() => _ready.GetAwaiter();

    async Task<T?> Finish()
    {
        // Loading belongs to nobody's work: whoever asked may be gone before it ends.
        var loaded = _entry.Loading;
        var next = new TaskCompletionSource(TaskCreationOptions.None);
        Frame.Post(next.SetResult);
        await next.Task;
        return (T?)await loaded;
    }
}
