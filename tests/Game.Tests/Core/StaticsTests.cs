using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using Mislaid.Shots;

namespace Game.Tests.Core;

/// <summary>A game leaves nothing in the process that the next one could find.</summary>
public class StaticsTests
{
    // What is true for every game: facts about types, files and the machine, and numbers that only have to be different.
    static readonly HashSet<string> OfTheProcess =
    [
        "CallbackKinds.Known", "DeviceNetwork._isReachable", "DeviceNetwork._nextAsk", "Engine.Changed", "FontTable.Files", "LocalSaveService._warmUp", "Log.Written",
        "NumberStyle.Known", "TableText.Columns", "TextPiece.Shapers", "TypeID.Ids", "TypeID._last", "UiObject._made", "Wavetable.Shared",
    ];

    static Dictionary<string, string> _fresh = [];

    // Before any game. A static that can't be made yet belongs to a game, and would fail here.
    [ModuleInitializer]
    internal static void Begin() => _fresh = Read();

    [Fact]
    public void An_ended_game_is_forgotten()
    {
        var engine = Play();
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();

        // Engine.Changed is the place to forget what is listed here.
        Assert.Equal([], Read().Where(now => _fresh.GetValueOrDefault(now.Key) != now.Value).Select(now => $"{now.Key}: {_fresh.GetValueOrDefault(now.Key)} -> {now.Value}"));
        Assert.False(engine.IsAlive);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference Play()
    {
        using var game = new HeadlessGame();
        Assert.True(game.WaitUntil(() => Globals.IsHomeNow() && !LoadingScreen.Visible));
        new RunHands(game).Begin(chapter: 2);
        new RunPlayer(game).PlayTo(wave: 3);
        // Whatever else a fight knows, in few seconds.
        new RandomFights(game).Play(2);
        return new(game.Engine);
    }

    static Dictionary<string, string> Read()
    {
        var types = new[] { typeof(Globals), typeof(Engine) }.SelectMany(type => type.Assembly.GetTypes()).SelectMany(WithBases).Distinct().Where(type => !type.ContainsGenericParameters);
        var fields = types.SelectMany(type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly));
        return fields.Where(field => !field.IsLiteral && !field.DeclaringType!.Name.StartsWith('<')).Select(field => (Name: NameOf(field), Value: Describe(field.GetValue(null))))
            .Where(field => !OfTheProcess.Contains(field.Name)).DistinctBy(field => field.Name).ToDictionary();
    }

    static IEnumerable<Type> WithBases(Type type)
    {
        for (var at = type; at is not null && at != typeof(object); at = at.BaseType) yield return at;
    }

    static string NameOf(FieldInfo field) => $"{field.DeclaringType!.Name}{string.Concat(field.DeclaringType.GenericTypeArguments.Select(type => $"<{type.Name}>"))}.{field.Name}";

    static string Describe(object? value) => value switch
    {
        null => "nothing",
        ICollection many => $"{many.Count} entries",
        string or ValueType => value.ToString()!,
        _ => value.GetType().Name,
    };
}
