using Mislaid.Shots;

// dotnet run --project tools/RandomTaps [-- number of actions [seed [stage]]]
// A player without a plan goes through all menus, at four stages of the game: taps, buys, claims, lets days pass, and has the
// program killed. See RandomPlayer for what must hold.
var actions = args.Length > 0 ? int.Parse(args[0]) : 2000;
var seed = args.Length > 1 ? int.Parse(args[1]) : 1;
var stages = args.Length > 2 ? [int.Parse(args[2])] : Enumerable.Range(0, RandomPlayer.Stages.Length);
foreach (var stage in stages)
{
    using var player = new RandomPlayer(seed) { Preparation = RandomPlayer.Stages[stage] };
    try
    {
        player.Play(actions);
    }
    catch (ScriptException fault)
    {
        Console.Error.WriteLine($"Stage {stage}: {fault.Message}");
        return 1;
    }
    Console.WriteLine($"Stage {stage}: {actions} actions, {player.Kills} kills, {player.Taps.Count} different buttons");
    if (args.Length <= 2) continue;
    foreach (var (name, taps) in player.Taps.OrderBy(static tap => tap.Key)) Console.WriteLine($"{taps,5} {name}");
    foreach (var ((source, resource, _), amount) in player.Flow.OrderBy(static flow => flow.Key)) Console.WriteLine($"{source}: {amount} of {resource}");
}
return 0;
