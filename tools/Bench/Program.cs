using System.Reflection;
using Mislaid.Bench;
using Toybox;

// dotnet run -c Release --project tools/Bench [-- --check] [part of a name]
const int attempts = 3;
var check = args.Contains("--check");
var wanted = args.FirstOrDefault(a => !a.StartsWith('-')) ?? "";
if (typeof(Engine).Assembly.GetCustomAttribute<System.Diagnostics.DebuggableAttribute>() is { IsJITOptimizerDisabled: true })
    Console.Error.WriteLine("This is a debug build: run it with -c Release, or the numbers mean nothing.");

var failed = false;
foreach (var type in typeof(Benchmark).Assembly.GetTypes().Where(t => t.IsSubclassOf(typeof(Benchmark)) && !t.IsAbstract).OrderBy(t => t.Name))
{
    var benchmark = (Benchmark)Activator.CreateInstance(type)!;
    if (!benchmark.Name.Contains(wanted, StringComparison.OrdinalIgnoreCase)) continue;
    // What other programs do can spoil one measure, and now and then a second; what is really too slow misses all.
    var passed = false;
    for (var attempt = 1; attempt <= attempts && !passed; attempt++)
    {
        var ratio = benchmark.Measure();
        passed = benchmark.IsUpperLimit ? ratio <= benchmark.Limit : ratio >= benchmark.Limit;
        Console.WriteLine($"{benchmark.Name}: {ratio:0.00} ({(benchmark.IsUpperLimit ? "at most" : "at least")} {benchmark.Limit}){(passed ? "" : " MISSED")}");
    }
    failed |= !passed;
}
return check && failed ? 1 : 0;
