/*
 * Composes each named picture when it's first asked for and keeps it, so later callers share one
 * image.
 */
using System.Collections.Concurrent;
using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>The pictures and letters that landscapes are dressed with.</summary>
sealed class PropArt(Cookbook book, Composer composer, SKTypeface titles)
{
    readonly ConcurrentDictionary<string, Lazy<SKImage>> _pictures = new();

    public SKTypeface Titles => titles;

    /// <summary>
    /// Threads that race may each make a Lazy, but only the stored one is asked for its value, so a
    /// name is composed once.
    /// </summary>
    public SKImage Get(string name) => _pictures.GetOrAdd(name, _ => new(() => composer.Compose(book.Layers(name), Masters.Usual).Image)).Value;
}
