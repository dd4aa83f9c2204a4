/*
 * Builds all copies in advance and lends them out in slots of maxPerCharacter. A figure rents a
 * slot, spawns copies from it while it moves, and returns it at its end. Spawn puts a copy into
 * _active, OnUpdate darkens it there, and Hide takes it out again. A copy is in _active exactly
 * while its IsFading is set, so both must change together.
 */
namespace Game.Combat;

/// <summary>All faint copies of the running game. Each figure has some of its own, for as long as it is there.</summary>
public sealed class AfterimagePool : Component
{
    static AfterimagePool? _instance;

    readonly List<AfterimageItem> _active = [];
    readonly Stack<AfterimageSlot> _returned = [];
    AfterimageItem[] _allItems = [];
    SKBlendMode _sharedMat = SKBlendMode.SrcOver;
    int _allocHead;

    static AfterimagePool() => Engine.Changed += static () => _instance = null;

    public int maxPerCharacter { get; init; } = 3;
    public int maxCharacters { get; init; } = 100;

    /// <summary>Made when the first figure asks for it; it survives all scenes.</summary>
    public static AfterimagePool Instance
    {
        get
        {
            if (_instance.Exists()) return _instance;
            _instance = new();
            Scenes.Persistent.Add(new SceneObject("AfterimagePool") { Components = [_instance] });
            return _instance;
        }
    }

    /// <returns>Null when all are given away.</returns>
    public AfterimageSlot? RentSlot()
    {
        if (_returned.TryPop(out var free)) return free;
        // Returned slots go first; only then is a new stretch cut from the array. With 3 copies
        // each for 100 figures, the 101st slot held at once is refused.
        if (_allItems.Length - _allocHead < maxPerCharacter)
        {
            Log.Warning("[AfterimagePool] Hết slot! Tăng maxCharacters.");
            return null;
        }
        var slot = new AfterimageSlot(_allItems[_allocHead..(_allocHead + maxPerCharacter)]);
        _allocHead += maxPerCharacter;
        return slot;
    }

    /// <summary>
    /// Copies still fading vanish at once. The caller must not use the slot afterwards, since the
    /// next figure may get it.
    /// </summary>
    public void ReturnSlot(AfterimageSlot slot)
    {
        foreach (var item in slot.Items) Hide(item);
        _returned.Push(slot);
    }

    public void Spawn(AfterimageSlot? slot, in AfterimageData data)
    {
        if (slot is null) return;
        var item = slot.NextItem();
        // The slot's oldest copy may still be fading. Without this it would stand in _active twice
        // and age at double speed.
        Hide(item);
        var (go, sr) = (item.go, item.sr);
        (sr.Sprite, sr.Size, sr.FlipX, sr.FlipY, sr.SortingLayer, sr.Order, sr.Blend) =
            (data.sprite, data.size, data.flipX, data.flipY, data.sortingLayer, data.orderInLayer, data.overrideMaterial ?? _sharedMat);
        (go.WorldPosition, go.Rotation, go.Scale, go.Z) = (data.position, data.rotation, data.scale, data.z);
        (item.timer, item.lifetime, item.startAlpha, item.IsFading) = (0, data.lifetime, data.brightness, true);
        sr.Color = Shade(data.brightness);
        go.Active = true;
        _active.Add(item);
    }

    public void SetMaterial(SKBlendMode? mat)
    {
        if (mat is not { } blend)
        {
            Log.Warning("[AfterimagePool] SetMaterial: material null, bỏ qua.");
            return;
        }
        _sharedMat = blend;
        // Reaches copies that are fading with a blend of their own, too; the next Spawn sets each
        // one's blend anew.
        foreach (var item in _allItems) item.sr.Blend = blend;
    }

    protected override void OnCreate()
    {
        _allItems = new AfterimageItem[maxPerCharacter * maxCharacters];
        for (var i = 0; i < _allItems.Length; i++)
        {
            var picture = new SpriteRenderer();
            var copy = new SceneObject($"AI_{i}") { Active = false, Components = [picture] };
            Object.Add(copy);
            _allItems[i] = new(copy, picture);
        }
    }

    protected override void OnUpdate()
    {
        // Backwards, because Hide removes the item from the list during the loop.
        for (var i = _active.Count - 1; i >= 0; i--)
        {
            var item = _active[i];
            item.timer += Time.Delta;
            // Fades slowly at first, then faster: halfway through its life a copy that began at .6
            // still has .6 * (1 - .25) = .45.
            var age = item.timer / item.lifetime;
            if (age >= 1) Hide(item);
            else item.sr.Color = Shade(item.startAlpha * (1 - age * age));
        }
    }

    void Hide(AfterimageItem item)
    {
        // Lets callers hide any copy without asking first, and spares resting ones the search
        // through the list.
        if (!item.IsFading) return;
        item.IsFading = false;
        item.go.Active = false;
        _active.Remove(item);
    }

    static SKColor Shade(float value)
    {
        // Clamped first, as a byte can't hold more than 255. Colour and alpha get the same part,
        // so .6 gives 153 in all four.
        var part = (byte)(Math.Clamp(value, 0, 1) * 255);
        return new(part, part, part, part);
    }
}
