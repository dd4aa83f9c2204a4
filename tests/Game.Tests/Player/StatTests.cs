/*
 * Checks how a Stat turns its base value and modifiers into one number, when it announces a
 * change, and which modifiers go along when it is copied, merged or cleared of a source. Of builds
 * a modifier without a source, whose place follows from its type; the longer constructor sets an
 * explicit order.
 */
using static Game.ModificationType;

namespace Game.Tests.Player;

public class StatTests
{
    /// <summary>
    /// From a base of 100, adding gives 100 * (1 + .1 + .2) = 130 and multiplying 100 * 1.1 * 1.2 =
    /// 132. In the last row 100 * 1.1 + 10 = 120 is then multiplied by 1.2, because the second run
    /// still includes the first .1.
    /// </summary>
    public static TheoryData<string, float, StatModifier[]> Values => new()
    {
        { "no modifier", 100, [] },
        { "added per cents count as one", 130, [Of(.1f, PercentAdd), Of(.2f, PercentAdd)] },
        { "multiplied per cents count one after another", 132, [Of(.1f, PercentMul), Of(.2f, PercentMul)] },
        { "flat comes first, whenever it was added", 165, [Of(.5f, PercentAdd), Of(10, Flat)] },
        { "an override wins", 5, [Of(5, Override), Of(10, Flat)] },
        { "a second run of added per cents starts from the first one's sum", 144, [new(.1f, PercentAdd, 1, null, false), new(10, Flat, 2, null, false), new(.1f, PercentAdd, 3, null, false)] },
    };

    [Theory, MemberData(nameof(Values))]
    public void Value_follows_the_modifiers(string why, float expected, StatModifier[] modifiers)
    {
        var stat = new Stat(100, 0);
        foreach (var modifier in modifiers) stat.AddModifier(modifier);

        Assert.True(MathF.Abs(expected - stat.Value) < .001f, $"{why}: {stat.Value}");
    }

    [Fact]
    public void A_change_is_announced_once_and_at_the_next_read()
    {
        var stat = new Stat(1, 0);
        // The first read settles the value before anyone listens.
        _ = stat.Value;
        var heard = new List<float>();
        using var _1 = stat.OnValueChanged.Subscribe(heard.Add);

        // Setting the same base is no change, so the read after it announces nothing.
        stat.BaseValue = 1;
        _ = stat.Value;
        stat.AddModifier(Of(2, Flat));
        Assert.Empty(heard);
        _ = stat.Value;
        _ = stat.Value;

        Assert.Equal([3f], heard);
    }

    [Fact]
    public void Modifiers_go_with_their_source()
    {
        // The amounts are powers of two, so each sum tells which modifiers remain. Without the
        // sword's 1 and 4 it is 10, the earlier copy keeps all 15, and the heir gets only the
        // transferable 2.
        object sword = new(), ring = new();
        var stat = new Stat(0, 0);
        stat.AddModifier(new(1, Flat, sword));
        stat.AddModifier(new(2, Flat, ring, canTransfered: true));
        stat.AddModifier(new(4, Flat, sword));
        stat.AddModifier(new(8, Flat, null));
        var copy = new Stat(stat);
        var heir = new Stat(0, 0);
        heir.AddModifiers(stat);

        Assert.True(stat.RemoveAllModifiersFromSource(sword));
        // Null isn't a source to remove by, so the 8 without a source stays.
        Assert.False(stat.RemoveAllModifiersFromSource(null));

        Assert.Equal((10f, 15f, 2f), (stat.Value, copy.Value, heir.Value));
    }

    [Fact]
    public void A_filter_leaves_out_modifiers_and_every_override()
    {
        object buff = new();
        var stat = new Stat(100, 0);
        stat.AddModifier(new(10, Flat, null));
        stat.AddModifier(new(50, Flat, buff));
        stat.AddModifier(new(1, Override, null));

        // The override passes the filter but is still ignored, which gives 100 + 10.
        Assert.Equal(110, stat.GetValueCustom(modifier => !modifier.FromSource(buff)));
        Assert.Equal(1, stat.Value);
    }

    [Theory, InlineData(2.9f, 2), InlineData(-.5f, -1)]
    public void IntValue_rounds_down(float value, int expected) => Assert.Equal(expected, new Stat(value, 0).IntValue);

    static StatModifier Of(float value, ModificationType type) => new(value, type, source: null);
}
