namespace Game.Combat;

/// <summary>The traits of this run, sewn onto the Bag. The latest ones are seen.</summary>
public sealed class OwnedTraits : UiObject
{
    const int Places = 6;
    const float Tile = 124, Between = 153.6f;
    static readonly SKColor Patch = Palette.Hex("B92C60"), Seam = Palette.Hex("FFC2D3");

    readonly List<ItemTile> _tiles = [];

    public OwnedTraits() : base(nameof(OwnedTraits)) => Size = new((Places - 1) * Between + Tile, Tile);

    public void Show(IReadOnlyList<BuffData> traits)
    {
        foreach (var tile in _tiles) tile.Destroy();
        _tiles.Clear();
        // One place stays free: something is about to come.
        foreach (var trait in traits.TakeLast(Places - 1)) Put(Make(trait), _tiles.Count);
    }

    /// <summary>Lets a trait fly from a card to its place.</summary>
    public void Receive(BuffData trait, UiObject from, Action onLanded)
    {
        while (_tiles.Count >= Places) DropOldest();
        var tile = Make(trait);
        Put(tile, _tiles.Count);
        var place = tile.Position;
        tile.Position = ToLocal(from.Middle) - ToLocal(tile.Middle) + place;
        tile.Scale = new(1.5f);
        tile.MoveToFront();
        new Sequence()
            .Append(Tween.ShakePosition(tile, new(14), .1f, vibrato: 30))
            .Append(Tween.Move(tile, place, .3f).Ease(Ease.InBack))
            .Join(Tween.Scale(tile, 1, .3f).Ease(Ease.InCubic))
            .Then(() =>
            {
                Tween.PunchScale(tile, .2f, .2f);
                DefaultSoundConfig.PlaySound("UI_Trait_Store");
                onLanded();
            }).Link(tile);
    }

    protected override void OnDraw(SKCanvas c)
    {
        for (var i = 0; i < Places; i++)
        {
            var box = SKRect.Create(i * Between + 2, 2, Tile - 4, Tile - 4);
            c.Well(box, Patch, 32);
            using var seam = Paints.Dashed(Seam, 5, 14, 11);
            c.DrawRoundRect(box, 32, 32, seam);
        }
    }

    void DropOldest()
    {
        _tiles[0].Destroy();
        _tiles.RemoveAt(0);
        for (var i = 0; i < _tiles.Count; i++) Tween.MoveX(_tiles[i], PlaceOf(i), .2f);
    }

    void Put(ItemTile tile, int place)
    {
        tile.Rect = new(place * Between, 0, Tile, Tile);
        Add(tile);
        _tiles.Add(tile);
    }

    static float PlaceOf(int place) => place * Between + Tile / 2;

    static ItemTile Make(BuffData trait)
    {
        var tile = new ItemTile(trait.IconName, (int)trait.Rarity) { Name = "Trait", Sound = null };
        tile.OnClick = () => TooltipPopup.Show(trait.Name, trait.Description, tile, new(0, 80), TooltipType.Middle);
        return tile;
    }
}
