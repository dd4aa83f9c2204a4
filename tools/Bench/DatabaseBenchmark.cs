using Game.Data;
using Newtonsoft.Json.Linq;
using Toybox;

namespace Mislaid.Bench;

/// <summary>Building the whole database from the files, against merely parsing the texts of its tables.</summary>
sealed class DatabaseBenchmark : Benchmark
{
    public override string Name => "database";
    public override double Limit => 3;
    public override bool IsUpperLimit => true;

    public override double Measure()
    {
        using var bench = new BenchEngine();
        var texts = Assets.Texts("ExcelData");

        static void Build()
        {
            Database.Forget();
            Database.Initialize();
        }

        void Parse()
        {
            foreach (var (_, text) in texts) JArray.Parse(text);
        }

        return Race(Build, Parse, rounds: 20, withWaits: true).Ratio;
    }
}
