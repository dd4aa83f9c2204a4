namespace Game.Combat;

/// <summary>The traits of this run, sewn onto the Bag, each once with its level. The latest ones are seen.</summary>
public sealed class OwnedTraits() : BagPatches(nameof(OwnedTraits))
{
    // Each trait lies in a place that can move on while the trait is still flying to it.
    readonly List<(int Trait, UiObject At)> _places = [];

    public void Show(IReadOnlyList<BuffData> traits)
    {
        foreach (var place in _places) place.At.Destroy();
        _places.Clear();
        // One place stays free: something is about to come.
        foreach (var trait in traits.GroupBy(static trait => trait.GroupId).Select(static levels => levels.Last()).TakeLast(Places - 1)) Put(trait);
    }

    /// <summary>Lets a trait fly from a card to its place.</summary>
    public void Receive(BuffData trait, UiObject from, Action onLanded)
    {
        var lower = _places.Find(place => place.Trait == trait.GroupId).At?.Children.ToArray() ?? [];
        while (lower.Length == 0 && _places.Count >= Places) DropOldest();
        var tile = Put(trait);
        var place = (UiObject)tile.Parent!;
        var start = place.Position + ToLocal(from.Middle) - ToLocal(tile.Middle);
        var way = 0f;
        Fly(0);
        tile.Scale = new(1.5f);
        new Sequence()
            .Append(Tween.PunchRotation(tile, 14, .1f))
            .Append(Tween.To(tile, _ => way, (_, to) => Fly(to), 1, .3f).Ease(Ease.InBack))
            .Join(Tween.Scale(tile, 1, .3f).Ease(Ease.InCubic))
            .Then(() =>
            {
                foreach (var old in lower) old.Destroy();
                Tween.PunchScale(tile, .2f, .2f);
                DefaultSoundConfig.PlaySound("UI_Trait_Store");
                onLanded();
            }).Link(tile);

        void Fly(float to)
        {
            way = to;
            tile.Position = (1 - way) * (start - place.Position);
        }
    }

    void DropOldest()
    {
        _places[0].At.Destroy();
        _places.RemoveAt(0);
        for (var i = 0; i < _places.Count; i++)
        {
            Tween.Kill(_places[i].At);
            Tween.MoveX(_places[i].At, XOf(i), .2f);
        }
    }

    ItemTile Put(BuffData trait)
    {
        var tile = new ItemTile(trait.IconName, (int)trait.Rarity, trait.Level > 0 ? Texts.Get("PAUSE/Level", trait.Level + 1) : "") { Name = "Trait", Sound = null, Size = new(Tile), Anchor = Anchor.Center };
        tile.OnClick = () => TooltipPopup.Show(trait.Name, trait.Description, tile, new(0, 80), TooltipType.Middle);
        if (_places.Find(place => place.Trait == trait.GroupId).At is { } known)
        {
            known.Add(tile);
            return tile;
        }
        var place = new UiObject("Place") { Rect = new(0, 0, Tile, Tile), Children = [tile] };
        place.X = XOf(_places.Count);
        Add(place);
        _places.Add((trait.GroupId, place));
        return tile;
    }
}
