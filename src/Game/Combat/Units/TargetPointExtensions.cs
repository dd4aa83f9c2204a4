namespace Game.Combat;

public static class TargetPointExtensions
{
    /// <summary>The aim point of anybody; without one, the middle of what is there.</summary>
    public static Vector2 GetTargetPointPosition(this Component? component) => component is null ? Vector2.Zero : component.GetTargetPoint().WorldPosition;

    public static SceneObject GetTargetPoint(this Component component) => component.Object.Get<TargetPoint>()?.Point ?? component.Object;
}
