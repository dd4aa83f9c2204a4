using Mislaid.Shots;

namespace Mislaid.Bench;

/// <summary>The dearest frame of a great moment of the real game, without a graphics card: the least disturbed of a few.</summary>
abstract class MomentBenchmark : Benchmark
{
    const int Times = 5;

    public override double Limit => 33;
    public override bool IsUpperLimit => true;

    public sealed override double Measure()
    {
        using var game = new HeadlessGame();
        new Script(game).Play($"wait 8; visits 0; size 540x960; {Way}");
        var worst = new List<double>();
        // The first time finds nothing ready.
        for (var i = 0; i <= Times; i++)
        {
            using var pace = new Pace(game);
            Begin();
            pace.Run(3);
            if (i > 0) worst.Add(pace.Frames.Max());
            Console.WriteLine($"  {pace}");
            End(game);
        }
        return worst.Min();
    }

    /// <summary>Steps from the home to where it happens.</summary>
    protected virtual string Way => "";
    protected abstract void Begin();
    protected virtual void End(HeadlessGame game) { }
}
