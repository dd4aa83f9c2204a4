/*
 * Checks how combat power follows from a profile's stats and how the popup reports a change to it.
 * Both tests call Show first, which puts the view on a canvas and steps the game 60 times, and
 * then alter the profile and read the view's parts. A stat changed by hand is announced with a
 * Trigger call before the next read.
 */
using Game.Tests.Equipment;

namespace Game.Tests.Player;

public class CombatPowerTests
{
    [Fact]
    public void Stats_count_by_their_weights_and_gear_upgrades_raise_them_all()
    {
        using var game = new TestGame(Wardrobe.Fill);
        var getter = Show(game).Require<CombatPowerGetter>();

        Assert.Equal(20, getter.CombatPower);
        game.Profile.GetStat(StatName.AttackSpeed)!.AddModifier(new(.5f, ModificationType.Flat, this));
        game.Profile.TriggerStatChanged();
        Assert.Equal(30, getter.CombatPower);
        // Half a point of attack speed was worth 10; one gear level then lifts the whole 30 by a
        // fifth, to 36.
        game.Profile.IncreaseGearUpgradeLevel(1);
        game.Profile.TriggerGearStatChanged();
        Assert.Equal(36, getter.CombatPower, .001);
    }

    [Fact]
    public void A_change_is_shown_once_it_stays()
    {
        using var game = new TestGame(Wardrobe.Fill);
        var popup = Show(game).Require<CombatPowerNotification>();
        var sword = game.Profile.ReceiveItem(Wardrobe.Sword, "test");

        // The sword comes off after two steps, too soon for the popup to open.
        game.Profile.EquipItem(sword);
        game.Step(2);
        game.Profile.UnequipItem(sword);
        game.Step(20);
        Assert.False(popup.Panel.Active);

        game.Profile.EquipItem(sword);
        game.Step(20);
        Assert.Equal((true, "20", "+30"), (popup.Panel.Active, popup.ValueText.Text, popup.DifferenceText.Text));
        game.Step(50);
        Assert.Equal(("50", ""), (popup.ValueText.Text, popup.DifferenceText.Text));
        game.Step(60);
        Assert.False(popup.Panel.Active);
    }

    static UiObject Show(TestGame game)
    {
        var view = CombatPowerNotification.Build();
        game.Running.Root.Add(new Canvas("Canvas") { view });
        game.Step(60);
        return view;
    }
}
