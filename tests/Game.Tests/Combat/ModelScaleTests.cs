/*
 * Checks that ModelScaleStatApplier carries the ModelScale stat over to a model gradually and
 * tells each change of direction once.
 */
using Game.Combat;

namespace Game.Tests.Combat;

public sealed class ModelScaleTests : IDisposable
{
    readonly TestEngine _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_model_grows_with_its_stat_and_shrinks_back()
    {
        var model = new SceneObject("Model") { Scale = new(2) };
        var applier = new ModelScaleStatApplier { Model = model };
        var stats = new SimpleStatHolder();
        var told = "";
        applier.OnScaleUpEvent += () => told += "up";
        applier.OnScaleDownEvent += () => told += "down";
        _game.Root.Add(new SceneObject("Unit") { stats, applier, model });
        _game.Step(2);

        stats.Get(StatName.ModelScale).AddModifier(new(.5f, ModificationType.Flat, this));
        _game.Step(8);
        // Still on its way after eight steps; the range lets it swing past the final 3.
        Assert.InRange(model.Scale.X, 2.1f, 3.5f);
        _game.Step(12);
        // The stat multiplies the model's own scale: 2 × 1.5 = 3.
        Assert.Equal(3, model.Scale.X, .001f);
        stats.Get(StatName.ModelScale).RemoveAllModifiersFromSource(this);
        _game.Step(20);
        Assert.Equal(2, model.Scale.X, .001f);
        Assert.Equal("updown", told);
    }
}
