namespace Game.Combat;

/// <summary>
/// Shows the element that lasts on a unit: the newest of them hangs its mark on it and colours it. The colour strikes and
/// fades to a hint, for late in a run most Keepers ail all the time, and a red lobster is to stay a red lobster.
/// </summary>
public class AlimentVisual : Component
{
    const float Strike = .5f, Hint = .35f;

    readonly List<(Elemental Elemental, object? Source)> _sources = [];
    SceneObject? _vfx;
    string _vfxPrefab = "";

    public Vector2 VfxOffset { get; init; }

    public void Add(Elemental elemental, object? source)
    {
        _sources.Add((elemental, source));
        Show(elemental);
    }

    public void Remove(Elemental elemental, object? source)
    {
        var index = _sources.FindIndex(entry => entry.Elemental == elemental && Equals(entry.Source, source));
        if (index >= 0) _sources.RemoveAt(index);
        if (_sources.Count > 0) Show(_sources[^1].Elemental);
        else Put("", SKColors.White);
    }

    void Show(Elemental elemental)
    {
        switch (elemental)
        {
            case Elemental.Fire: Put(AilmentMark.Burning, Palette.Hex("FFAC80")); break;
            case Elemental.Plant: Put(AilmentMark.Poisoned, Palette.Hex("BDF58A")); break;
            case Elemental.Electric: Put(AilmentMark.Shocked, Palette.Hex("FFF8B8")); break;
            case Elemental.Ice: Put(AilmentMark.Cold, Palette.Hex("A8E0FF")); break;
        }
    }

    void Put(string prefab, SKColor colour)
    {
        if (prefab == _vfxPrefab) return;
        _vfxPrefab = prefab;
        Tween.Kill(this);
        if (Object.Get<Unit>()?.Model is { } model)
        {
            model.SetColor(colour);
            if (prefab != "") Tween.To(model, static it => it.GetColor(), static (it, value) => it.SetColor(value), Palette.Mix(SKColors.White, colour, Hint), Strike).Id(this).Link(this);
        }
        if (_vfx.Exists()) _vfx.Destroy();
        if (prefab == "") return;
        _vfx = Templates.Instantiate(prefab);
        _vfx.Position = VfxOffset;
        Object.Add(_vfx);
    }
}
