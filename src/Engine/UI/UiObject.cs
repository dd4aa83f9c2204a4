using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>
/// An element of the interface: a scene object with a rectangle, drawn above the world when it stands below a
/// <see cref="Canvas"/>. As it is, it groups others; opacity, input and clipping hold for everything inside it.
/// </summary>
public partial class UiObject : SceneObject
{
    static long _made;

    float _alpha = 1;
    int _textVersion;
    bool _interactable = true, _recorded, _moves;
    int? _sortingOrder;
    Look? _look;
    SKPicture? _picture;
    Snapshot? _snapshot;
    StillPicture? _still;
    SKRoundRect? _clip;

    public UiObject() : this("") { }
    public UiObject(string name, Look? look = null) : base(name) => _look = look;

    /// <summary>Painted behind its children.</summary>
    public Look? Look { get => _look; set { _look = value; Redraw(); } }

    /// <summary>How far its own drawing may reach out of the rectangle: shadows, outlines, light.</summary>
    public float Overhang { get; set; } = 64;

    /// <summary>Opacity of this and everything inside, faded as one picture.</summary>
    public float Alpha { get => _alpha; set => _alpha = Math.Clamp(value, 0, 1); }

    /// <summary>
    /// Nothing in it needs to move just now, because something covers it or it flies by: where there is no graphics card
    /// it is drawn once and shown as one picture.
    /// </summary>
    public bool IsStill
    {
        get;
        set
        {
            field = value;
            _still?.Dispose();
        }
    }

    /// <summary>Whether this and everything inside answers to the pointer. What doesn't still stops it.</summary>
    public bool Interactable { get => _interactable; set { if (_interactable != value) { _interactable = value; OnInteractableChanged(); } } }

    /// <summary>Off, the pointer goes through this and everything inside as if they weren't there.</summary>
    public bool BlocksHits { get; set; } = true;

    /// <summary>Whether the rectangle itself catches the pointer. Unless set, it does when it or a component handles pointer events.</summary>
    public bool? TakesHits { get; set; }

    /// <summary>Shows only what lies inside the rectangle, for the eye and for the pointer.</summary>
    public bool Clips { get; set; }
    public float ClipRadius { get; set; }

    /// <summary>
    /// Lifts this and everything inside out of its place into the order of the canvases; null puts it back. Opacity and
    /// input of what stands above it in the tree still count, clipping doesn't.
    /// </summary>
    public int? SortingOrder
    {
        get => _sortingOrder;
        set
        {
            if (_sortingOrder == value) return;
            _sortingOrder = value;
            if (Engine.IsRunning) Engine.Current.Interface.Enlist(this);
        }
    }

    /// <summary>Whether everything above it lets it answer, too.</summary>
    public bool IsInteractable
    {
        get
        {
            for (SceneObject? at = this; at is not null; at = at.Parent)
                if (at is UiObject { Interactable: false }) return false;
            return true;
        }
    }

    /// <summary>The canvas it stands on.</summary>
    public Canvas? Canvas
    {
        get
        {
            for (SceneObject? at = this; at is not null; at = at.Parent)
                if (at is Canvas canvas) return canvas;
            return null;
        }
    }

    /// <summary>Places everything below it now instead of in this frame's layout, also in a tree that isn't live yet.</summary>
    public void LayoutNow() => LayoutBelow(this);

    /// <summary>Paints anew in the next frame.</summary>
    public void Redraw() => _recorded = false;

    /// <summary>Paints the element, from its upper left, y downwards. Kept until <see cref="Redraw"/>.</summary>
    protected virtual void OnDraw(SKCanvas canvas) { }

    /// <summary>Paints above the recorded part, anew in every frame: for what must not be kept or never stays the same.</summary>
    protected virtual void OnDrawLive(SKCanvas canvas) { }

    /// <summary>Whether it catches the pointer when <see cref="TakesHits"/> doesn't say.</summary>
    protected internal virtual bool CatchesPointer => HitTest.Handles(this);

    /// <summary>
    /// Keeps something moving: called every frame in real time until it answers false. What is switched off meanwhile goes
    /// on when it comes back. See <see cref="Animate"/>.
    /// </summary>
    protected virtual bool OnAnimate(float delta) => false;

    protected void Animate()
    {
        _moves = true;
        Engine.Current.Interface.Animate(this);
    }

    /// <summary>How its children are drawn: a pressed button takes them along, a disabled one dims them.</summary>
    protected internal virtual ContentLook ContentLook => default;

    /// <summary>Draws it with its content larger or smaller without changing its place: what a press does to pictures.</summary>
    protected internal virtual float Swelling => 0;

    protected virtual void OnInteractableChanged() { }
    /// <summary>The language or its fonts changed. Comes at the next activation to what is switched off meanwhile.</summary>
    protected virtual void OnTextsChanged() { }

    protected override void OnParentChanged() => Spread();

    protected override void OnActiveChanged()
    {
        if (Parent is LayoutGroup group && !_ignoresLayout) group.OnChildTouched();
        if (_sortingOrder is not null) Engine.Current.Interface.Enlist(this);
        if (!ActiveInHierarchy)
        {
            Forget();
            return;
        }
        FollowTexts();
        if (_moves) Animate();
    }

    /// <summary>Rises from element to element: among canvases of one order the younger one is in front.</summary>
    internal long MadeAs { get; } = ++_made;

    internal bool RunAnimation(float delta)
    {
        _moves = false;
        try
        {
            var goesOn = OnAnimate(delta);
            _moves |= goesOn;
        }
        catch (Exception error) { Log.Error(error, $"{Path}.OnAnimate"); }
        return _moves;
    }

    internal void DrawLive(SKCanvas canvas)
    {
        try { OnDrawLive(canvas); }
        catch (Exception error) { Log.Error(error, $"{Path}.OnDrawLive"); }
    }

    internal void FollowTexts()
    {
        var version = Engine.Current.Interface.TextVersion;
        if (_textVersion == version) return;
        _textVersion = version;
        Redraw();
        try { OnTextsChanged(); }
        catch (Exception error) { Log.Error(error, $"{Path}.OnTextsChanged"); }
    }

    /// <summary>The recorded picture, or null when there is nothing to see.</summary>
    internal SKPicture? Picture
    {
        get
        {
            if (_recorded) return _picture;
            Forget();
            _recorded = true;
            var box = SKRect.Create(Size.X, Size.Y);
            using var recorder = new SKPictureRecorder();
            var canvas = recorder.BeginRecording(new(-Overhang, -Overhang, box.Right + Overhang, box.Bottom + Overhang));
            try
            {
                _look?.Invoke(canvas, box);
                OnDraw(canvas);
            }
            catch (Exception error) { Log.Error(error, $"{Path}.OnDraw"); }
            var picture = recorder.EndRecording();
            if (picture.ApproximateOperationCount > 0) _picture = picture;
            else picture.Dispose();
            return _picture;
        }
    }

    /// <summary>From the picture's space, y downwards from the upper left, to the element's own.</summary>
    internal Matrix3x2 PictureSpace
    {
        get
        {
            var size = Size;
            return new(1, 0, 0, -1, -Pivot.X * size.X, (1 - Pivot.Y) * size.Y);
        }
    }

    /// <summary>What this and everything inside may cover on the canvas.</summary>
    internal SKRect Reach
    {
        get
        {
            var box = LocalBox;
            box.Inflate(Overhang, Overhang);
            var reach = World.Map(box);
            if (!Clips) AddReach(this, ref reach);
            return reach;
        }
    }

    internal void ClipTo(SKCanvas canvas)
    {
        var box = SKRect.Create(Size.X, Size.Y);
        if (ClipRadius <= 0) { canvas.ClipRect(box); return; }
        _clip ??= new();
        if (_clip.Rect != box || _clip.GetRadii(SKRoundRectCorner.UpperLeft).X != ClipRadius) _clip.SetRect(box, ClipRadius, ClipRadius);
        canvas.ClipRoundRect(_clip, antialias: true);
    }

    static void AddReach(SceneObject at, ref SKRect reach)
    {
        for (var i = 0; i < at.Children.Count; i++)
        {
            var child = at.Children[i];
            if (!child.ActiveInHierarchy) continue;
            if (child is UiObject element) reach.Union(element.Reach);
            else AddReach(child, ref reach);
        }
    }

    internal Snapshot Snapshot => _snapshot ??= new();
    internal StillPicture Still => _still ??= new();

    void Forget()
    {
        _snapshot?.Dispose();
        _still?.Dispose();
        _picture?.Dispose();
        _picture = null;
        _recorded = false;
    }

    static void LayoutBelow(SceneObject at)
    {
        if (at is LayoutGroup group) group.RunLayout();
        for (var i = 0; i < at.Children.Count; i++) LayoutBelow(at.Children[i]);
    }
}
