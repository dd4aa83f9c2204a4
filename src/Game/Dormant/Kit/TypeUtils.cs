namespace _Game.Events.Utils;

/// <summary>Lists what can stand for an interface or a base class, for tools that let one choose.</summary>
public static class TypeUtils
{
    static readonly Dictionary<Type, Type[]> cacheImplement = [];

    public static Type[] GetAllTypeThatImplement(Type baseType)
    {
        if (!cacheImplement.TryGetValue(baseType, out var found))
            cacheImplement[baseType] = found = [.. AppDomain.CurrentDomain.GetAssemblies().Where(static assembly => !assembly.IsDynamic).SelectMany(static assembly => assembly.GetTypes()).Where(type => type is { IsInterface: false, IsAbstract: false } && baseType.IsAssignableFrom(type))];
        return found;
    }
}
