namespace Game;

/// <summary>Names a feature of the game. Marks of the assembly are found at once, while a search through its types would cost each start a moment.</summary>
public abstract class FeatureAttribute : Attribute
{
    public abstract Type Type { get; }

    public abstract void Register();
    public abstract void Begin();
}

[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
public sealed class FeatureAttribute<T> : FeatureAttribute where T : IFeature
{
    public override Type Type => typeof(T);

    public override void Register() => T.Register();
    public override void Begin() => T.Begin();
}
