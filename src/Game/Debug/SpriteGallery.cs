/*
 * Shows packed sprites as a grid with a search field and a large view of the chosen one. Search
 * filters the sorted keys of _all into _found, and OnResized works out _columns and _tile from the
 * width; both reload the list, which gets its rows through the IListSource members. A tile's Name
 * holds its sprite key, and the tap handler reads it from there.
 */
namespace Game;

/// <summary>All packed sprites in a list that can be searched. A tap on one shows it large and copies its key.</summary>
public sealed class SpriteGallery : Group, IListSource
{
    public const string SceneName = "SpriteGallery";

    const float FieldHeight = 84, ShownHeight = 220, LeastTile = 140;
    const int MostColumns = 12;

    readonly TextInput _search = new() { Placeholder = "GALLERY/Search", Anchor = Anchor.StretchTop, Margin = new(0, 0, 250, 0), Height = FieldHeight };
    readonly Label _count = new("GALLERY/Count", Style.Quiet with { Align = SKTextAlign.Right }) { Anchor = Anchor.TopRight, Size = new(230, FieldHeight) };
    readonly Image _shown = new() { Anchor = Anchor.Left, X = 30, Size = new(180) };
    readonly Label _key = new("", Style.Heading with { Size = 44, Align = SKTextAlign.Left }) { Anchor = Anchor.StretchMiddle, Margin = new(240, 0, 24, 0), Height = 70, Y = 34, Wraps = false };
    readonly Label _facts = new("GALLERY/Facts", Style.Quiet with { Align = SKTextAlign.Left }) { Anchor = Anchor.StretchMiddle, Margin = new(240, 0, 24, 0), Height = 50, Y = -34, Wraps = false };
    readonly RecyclingList _list = new() { Anchor = Anchor.Stretch, Margin = new(0, FieldHeight + ShownHeight + 2 * Style.Gap, 0, 0), Spacing = Style.Gap };
    readonly string[] _all = [.. Sprites.Keys.Order(StringComparer.Ordinal)];
    string[] _found = [];
    int _columns = 1;
    float _tile = LeastTile;

    public SpriteGallery() : base(SceneName)
    {
        Add(_search);
        Add(_count);
        Add(new Panel("Shown", Style.Well) { Anchor = Anchor.StretchTop, Y = -FieldHeight - Style.Gap, Height = ShownHeight, Children = [_shown, _key, _facts] });
        Add(_list);
        _search.Changed += Search;
        _list.Source = this;
        // The empty search fills _found, which the next line needs for its first picture.
        Search("");
        if (_found.Length > 0) Show(_found[0]);
    }

    /// <summary>The gallery as a scene of its own.</summary>
    public static SceneObject BuildScene() => new(SceneName)
    {
        new Canvas("Canvas") { new Panel("Sheet", static (c, box) => c.DrawColor(Palette.Cream)) { Anchor = Anchor.Stretch, Children = [new SpriteGallery { Margin = new(Style.ScreenEdge) }] } },
    };

    /// <summary>
    /// Rounds up so that a partly filled last row counts: 25 sprites in 12 columns give 3 rows.
    /// </summary>
    int IListSource.Count => (_found.Length + _columns - 1) / _columns;
    float IListSource.SizeOf(int index) => _tile;

    UiObject IListSource.ViewOf(RecyclingList list, int index)
    {
        var row = list.Take("row", BuildRow);
        for (var i = 0; i < row.Children.Count; i++)
        {
            var (tile, number) = ((Button)row.Children[i], index * _columns + i);
            // A row has MostColumns tiles whatever the width, so those beyond the current columns
            // or past the last sprite are switched off.
            tile.Active = i < _columns && number < _found.Length;
            (tile.X, tile.Size) = (i * (_tile + Style.Gap), new(_tile));
            if (tile.Active) ((Image)tile.Children[0]).Key = tile.Name = _found[number];
        }
        return row;
    }

    protected override void OnResized()
    {
        // A row of n tiles has n - 1 gaps, so one gap is added before dividing. With a gap of 20
        // and a width of 1000, 1020 / 160 gives 6 columns, and each tile grows to 150.
        _columns = Math.Clamp((int)((Size.X + Style.Gap) / (LeastTile + Style.Gap)), 1, MostColumns);
        _tile = (Size.X + Style.Gap) / _columns - Style.Gap;
        _list.Reload();
    }

    /// <param name="part">Of the key. Parts of creatures, whose keys have a slash, are left out unless one is typed.</param>
    void Search(string part)
    {
        _found = [.. _all.Where(key => key.Contains(part.Trim(), StringComparison.OrdinalIgnoreCase) && (part.Contains('/') || !key.Contains('/')))];
        _count.Values = [_found.Length];
        _list.Reload();
        // Back to the top, since the old position belongs to the previous result.
        _list.Offset = 0;
    }

    void Show(string key)
    {
        var sprite = Sprites.Fit(key, 180);
        (_shown.Key, _key.Text, _facts.Values) = (key, key, [MathF.Round(sprite.Size.Width), MathF.Round(sprite.Size.Height)]);
    }

    UiObject BuildRow()
    {
        var row = new UiObject("Row");
        // Rows are reused after a change of width, so each is built with the most tiles it can
        // ever need.
        for (var i = 0; i < MostColumns; i++)
        {
            var tile = new Button { Look = Style.Well, Anchor = Anchor.Left, Children = [new Image { Anchor = Anchor.Stretch, Margin = new(20) }] };
            tile.OnClick = () =>
            {
                // The name is read at the tap, because a reused tile may have been given another
                // sprite since it was built.
                Show(tile.Name);
                Engine.Current.Platform.Clipboard = tile.Name;
            };
            row.Add(tile);
        }
        return row;
    }
}
