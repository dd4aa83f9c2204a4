namespace WendleServices;

/// <summary>What account and files on a server stand on. It starts once, before either is used.</summary>
public static class CloudServices
{
    static CloudServices() => Engine.Changed += static () => Initialize = static () => Task.CompletedTask;

    /// <summary>Throws when it doesn't succeed. Without any such service there is nothing to start.</summary>
    public static Func<Task> Initialize { get; set; } = static () => Task.CompletedTask;
}
