using System.Runtime.InteropServices;
using SDL;
using Toybox;
using static SDL.SDL3;

namespace Mislaid.Desktop;

/// <summary>What the game may ask of a desktop.</summary>
sealed class SdlPlatform : IPlatform
{
    volatile bool _quitRequested;

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public bool KeepsScreenAwake
    {
        get => !SDL_ScreenSaverEnabled();
        set => _ = value ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
    }

    public bool QuitRequested => _quitRequested;

    /// <summary>From any thread.</summary>
    public void RequestQuit() => _quitRequested = true;

    public bool OpenAddress(string address)
    {
        // Anything else would start programs or open files.
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || (uri.Scheme != Uri.UriSchemeHttp && uri.Scheme != Uri.UriSchemeHttps))
        {
            Log.Warning($"[Platform] Not a web address: \"{address}\"");
            return false;
        }
        if (SDL_OpenURL(uri.AbsoluteUri)) return true;
        Log.Warning($"[Platform] {uri.AbsoluteUri} was not opened: {SDL_GetError()}");
        return false;
    }

    public bool OpenNetworkSettings() =>
        OperatingSystem.IsWindows() ? SDL_OpenURL("ms-settings:network-status")
        : OperatingSystem.IsMacOS() && SDL_OpenURL("x-apple.systempreferences:com.apple.Network-Settings.extension");

    public void ReleaseMemory()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        // Pictures are no garbage of ours, and Linux would keep their room.
        if (OperatingSystem.IsLinux()) TrimHeap(0);
    }

    [DllImport("libc", EntryPoint = "malloc_trim")]
    static extern int TrimHeap(nint kept);
}
