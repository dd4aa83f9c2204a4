namespace Game.Combat;

/// <summary>How gears travel to their places. Each way begins where the gear is when it sets out.</summary>
static class GearMotion
{
    const float SettleTime = .1f, FlyTime = .24f;
    /// <summary>In units of the container: what is farther away flies on an arc.</summary>
    const float Near = 1.5f;

    /// <summary>Falls into a place right below, or flies to one far away.</summary>
    public static Tween Settle(SceneObject item, Vector2 place)
    {
        var far = Vector2.Distance(item.Position, place) > Near;
        return Fly(item, place, far ? FlyTime : SettleTime);
    }

    public static Tween Fly(SceneObject item, Vector2 place, float duration)
    {
        Vector2? start = null;
        return Tween.To(item, static _ => 0, (it, part) =>
        {
            var from = start ??= it.Position;
            var distance = Vector2.Distance(from, place);
            var height = distance > Near ? distance * .22f : 0;
            it.Position = part >= 1 ? place : Vector2.Lerp(from, place, part) + new Vector2(0, 4 * height * part * (1 - part));
        }, 1, duration).Ease(Ease.OutCubic);
    }
}
