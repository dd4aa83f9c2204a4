using Toybox;

namespace Mislaid.Bench;

/// <summary>Cost of 2,000 components with an update, in times a plain loop of virtual calls.</summary>
sealed class ComponentBenchmark : Benchmark
{
    const int Count = 2000, Rounds = 20;

    public override string Name => "components";
    public override double Limit => 2;
    public override bool IsUpperLimit => true;

    public override double Measure()
    {
        using var bench = new BenchEngine();
        for (var i = 0; i < Count; i++) Scenes.Persistent.Add(new SceneObject { i % 2 == 0 ? new Counter() : new OtherCounter() });
        bench.Engine.Step(1 / 60d);
        // The same objects, so that only the way they are called differs.
        Component[] plain = [.. Scenes.FindAll<Component>()];

        return Race(
            () => { for (var i = 0; i < Rounds; i++) bench.Engine.Objects.Update(); },
            () => { for (var i = 0; i < Rounds; i++) foreach (var component in plain) component.CallUpdate(); }).Ratio;
    }

    sealed class Counter : Component
    {
        int _count;
        protected override void OnUpdate() => _count++;
    }

    sealed class OtherCounter : Component
    {
        int _count;
        protected override void OnUpdate() => _count += 2;
    }
}
