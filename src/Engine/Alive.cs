using System.Diagnostics.CodeAnalysis;

namespace Toybox;

/// <summary>
/// The one test for "is there and not destroyed". Held references outlive their objects, so code that keeps one
/// asks <c>x.Exists()</c>, never <c>x != null</c>.
/// </summary>
public static class Alive
{
    public static bool Exists([NotNullWhen(true)] this SceneObject? o) => o is { IsDestroyed: false };
    public static bool Exists([NotNullWhen(true)] this Component? c) => c is { IsDestroyed: false };

    /// <summary>The reference itself, or null when its object is gone: for <c>?.</c> and <c>??</c>.</summary>
    public static T? OrNull<T>(this T? c) where T : Component => c.Exists() ? c : null;
}
