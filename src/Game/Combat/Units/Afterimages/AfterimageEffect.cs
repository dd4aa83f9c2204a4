/*
 * Watches how far its object has moved and asks the shared AfterimagePool for a copy of the sprite
 * once the distance is reached. It rents a slot on creation and gives it back on destruction.
 */
namespace Game.Combat;

/// <summary>Lets a moving sprite leave faint copies behind.</summary>
public sealed class AfterimageEffect : Component
{
    SpriteRenderer _sr = null!;
    Vector2 _lastSpawnPos;
    AfterimageSlot? _slot;

    public float spawnDistance { get; set; } = .2f;
    public float lifetime { get; set; } = .3f;
    public float startBrightness { get; set; } = .6f;
    public SKBlendMode? overrideMaterial { get; set; }

    protected override void OnCreate() => (_sr, _lastSpawnPos, _slot) = (Object.Require<SpriteRenderer>(), Object.WorldPosition, AfterimagePool.Instance.RentSlot());

    protected override void OnUpdate()
    {
        var at = Object.WorldPosition;
        // Distance counts, not time: with .2 and steps of .15, every second step leaves a copy.
        if (Vector2.Distance(at, _lastSpawnPos) < spawnDistance) return;
        _lastSpawnPos = at;
        // The slot may be null when the pool had none left; Spawn then does nothing. One order
        // lower puts the copy behind the sprite.
        AfterimagePool.Instance.Spawn(_slot, new()
        {
            sprite = _sr.Sprite, size = _sr.DrawnSize, brightness = startBrightness, position = at, z = Object.WorldZ, rotation = Object.WorldRotation, scale = Object.WorldScale, flipX = _sr.FlipX, flipY = _sr.FlipY,
            sortingLayer = _sr.SortingLayer, orderInLayer = _sr.Order - 1, overrideMaterial = overrideMaterial, lifetime = lifetime,
        });
    }

    protected override void OnDestroy()
    {
        if (_slot is not null) AfterimagePool.Instance.ReturnSlot(_slot);
    }
}
