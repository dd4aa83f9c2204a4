using System.Numerics;

namespace Toybox;

/// <summary>The commonest tween writes its value without a detour: there may be thousands.</summary>
sealed class MoveTween(SceneObject target, Vector2 to, float duration) :
    ValueTween<SceneObject, Vector2, MixVector>(target, static o => o.Position, static (o, v) => o.Position = v, to, duration)
{
    protected override void Show(float part, float eased) => _target.Position = _from + (_to - _from) * eased;
}
