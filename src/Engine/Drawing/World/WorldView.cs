using SkiaSharp;

namespace Toybox;

/// <summary>Draws everything of the world through its cameras.</summary>
sealed class WorldView
{
    readonly SpriteBatch _batch = new();
    readonly SKPaint _fade = new();
    Entry[] _entries = new Entry[256];
    int _count;
    uint _numbers;

    public List<Camera> Cameras { get; } = [];
    /// <summary>Sprite draws of the last frame, over all cameras.</summary>
    public int Draws { get; private set; }

    /// <summary>The age of renderers and groups: the younger stands in front where nothing else decides.</summary>
    public uint NextNumber() => ++_numbers;

    public void Enter(Renderer renderer)
    {
        if (renderer.View == this) return;
        renderer.View?.Leave(renderer);
        if (_count == _entries.Length)
        {
            DropInactive();
            if (_count > _entries.Length / 2) Array.Resize(ref _entries, _entries.Length * 2);
        }
        renderer.View = this;
        _entries[_count++].Renderer = renderer;
    }

    // What is switched off leaves with the next frame. Only what comes back elsewhere before that leaves at once.
    void Leave(Renderer renderer)
    {
        var at = Array.FindIndex(_entries, 0, _count, entry => entry.Renderer == renderer);
        _entries.AsSpan(at + 1, --_count - at).CopyTo(_entries.AsSpan(at));
        _entries[_count] = default;
    }

    public void Draw(SKCanvas canvas)
    {
        Draws = 0;
        DropInactive();
        Order();
        // Two or three, and their depth hardly ever changes.
        for (var i = 1; i < Cameras.Count; i++)
            for (var j = i; j > 0 && Cameras[j - 1].Depth > Cameras[j].Depth; j--) (Cameras[j - 1], Cameras[j]) = (Cameras[j], Cameras[j - 1]);
        foreach (var camera in Cameras) Draw(canvas, camera);
    }

    void Draw(SKCanvas canvas, Camera camera)
    {
        canvas.Save();
        camera.Enter(canvas);
        DrawAll(canvas, camera);
        canvas.Restore();
    }

    /// <summary>Everything, straight from the front, into a canvas that measures world units.</summary>
    public void DrawPlain(SKCanvas canvas)
    {
        DropInactive();
        Order();
        DrawAll(canvas, null);
    }

    void DrawAll(SKCanvas canvas, Camera? camera)
    {
        _batch.Begin(canvas, camera);
        var saves = canvas.SaveCount;
        DrawGroup? group = null;
        var isFading = false;
        for (var i = 0; i < _count; i++)
        {
            var renderer = _entries[i].Renderer;
            if (camera?.Sees(renderer) == false) continue;
            if (renderer.Group != group)
            {
                if (isFading) _batch.Canvas.Restore();
                group = renderer.Group;
                isFading = group is { Opacity: < 1 };
                if (isFading) BeginFade(group!, i);
            }
            if (group is { Opacity: <= 0 }) continue;
            try { renderer.Draw(_batch); }
            catch (Exception error)
            {
                Log.Error(error, $"{renderer.Place}.Draw");
                // It may have left the canvas turned or clipped; the others must not suffer from it.
                _batch.Canvas.RestoreToCount(isFading ? saves + 1 : saves);
            }
        }
        if (isFading) _batch.Canvas.Restore();
        _batch.End();
        Draws += _batch.Draws;
    }

    /// <summary>The group is drawn aside and then laid over the picture as one.</summary>
    void BeginFade(DrawGroup group, int first)
    {
        var bounds = SKRect.Empty;
        for (var i = first; i < _count && _entries[i].Renderer.Group == group; i++)
        {
            var own = _entries[i].Renderer.Bounds;
            bounds = bounds.IsEmpty ? own : own.IsEmpty ? bounds : SKRect.Union(bounds, own);
        }
        _fade.Color = SKColors.White.Fade(group.Opacity);
        _batch.Canvas.SaveLayer(bounds, _fade);
    }

    void DropInactive()
    {
        var to = 0;
        for (var from = 0; from < _count; from++)
        {
            var renderer = _entries[from].Renderer;
            if (renderer.IsActive) _entries[to++] = _entries[from];
            else renderer.View = null;
        }
        Array.Clear(_entries, to, _count - to);
        _count = to;
    }

    /// <summary>In most frames everything is in order already. A few that overtake each other are moved; only much disorder is sorted anew.</summary>
    void Order()
    {
        var patience = _count * 4 + 64;
        for (var i = 0; i < _count; i++)
        {
            _entries[i].Order = _entries[i].Renderer.Refresh();
            if (i == 0 || patience <= 0 || !DrawOrder.IsBefore(_entries[i].Order, _entries[i - 1].Order)) continue;
            var moved = _entries[i];
            var to = i;
            for (; to > 0 && DrawOrder.IsBefore(moved.Order, _entries[to - 1].Order); to--) _entries[to] = _entries[to - 1];
            _entries[to] = moved;
            patience -= i - to;
        }
        if (patience <= 0) _entries.AsSpan(0, _count).Sort();
    }

    struct Entry : IComparable<Entry>
    {
        public Renderer Renderer;
        public DrawOrder Order;

        public readonly int CompareTo(Entry other) => DrawOrder.IsBefore(Order, other.Order) ? -1 : DrawOrder.IsBefore(other.Order, Order) ? 1 : 0;
    }
}
