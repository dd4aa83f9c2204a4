namespace Game.Combat;

/// <summary>A Keeper that runs much faster than it walks leaves faint copies of itself behind.</summary>
public sealed class ChargeTrail : Component
{
    const float Fast = 1.8f;

    readonly SceneObject _whole;
    EnemyAfterimageController? _images;
    Unit? _unit;

    ChargeTrail(SceneObject whole) => _whole = whole;

    /// <param name="key">Of the Keeper's picture; its figure consists of parts, which would leave as many copies.</param>
    public static SceneObject Build(string key, float height)
    {
        var sprite = Sprites.Get(key, height * Camera.CanvasUnits);
        var whole = new SceneObject("Whole") { Components = [new SpriteRenderer { Sprite = sprite, Height = height, Enabled = false }] };
        return new("Charge") { Components = [new ChargeTrail(whole)], Children = [whole] };
    }

    protected override void OnStart() => _unit = Object.GetInParents<Unit>();

    protected override void OnUpdate()
    {
        if (_unit is null) return;
        var charges = _unit.health.IsAlive() && _unit.Model?.IsMoving() == true && _unit.StatHolder.GetValue(StatName.MoveSpeed) * _unit.TimeScale >= Fast;
        // Who never charges needs no copies.
        if (charges && _images is null) _whole.Add(_images = new() { skillSpawnDist = .3f, skillLifetime = .6f, skillBrightness = .5f });
        if (charges) _images!.StartSkill();
        else _images?.StopSkill();
    }
}
