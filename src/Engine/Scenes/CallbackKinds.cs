/*
 * Caches per type which callbacks a component overrides, so that LiveObjects registers it only in
 * the lists it needs.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Toybox;

/// <summary>Which per-frame callbacks a component's type really has.</summary>
sealed record CallbackKinds(bool FixedUpdate, bool Update, bool LateUpdate, bool HearsTriggers)
{
    public static readonly CallbackKinds None = new(false, false, false, false);

    static readonly ConcurrentDictionary<Type, CallbackKinds> Known = new();

    public static CallbackKinds Of(Type type) => Known.GetOrAdd(type, static t => new(Has(t, "OnFixedUpdate"), Has(t, "OnUpdate"), Has(t, "OnLateUpdate"), t.IsAssignableTo(typeof(ITriggerListener))));

    /// <summary>
    /// The lookup finds the most derived method: DeclaringType is Component only while no class in
    /// between overrides it.
    /// </summary>
    static bool Has(Type type, string callback) =>
        type.GetMethod(callback, BindingFlags.Instance | BindingFlags.NonPublic, [])!.DeclaringType != typeof(Component);
}
