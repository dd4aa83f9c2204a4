/*
 * Plays the upgrade of a worn weapon through the real screens, from the home scene to the button,
 * and reads the level from the profile. Time passes only through the game's waits, so a long press
 * is a press, a wait and a release.
 */
using Mislaid.Shots;

namespace Game.Tests.Equipment;

public class UpgradeTests
{
    const int Hook = 530101, ToolPattern = 106;

    [Fact]
    public void A_tap_buys_one_level_and_a_long_press_as_many_as_can_be_paid()
    {
        using var game = new HeadlessGame(halfArt: true);
        Assert.True(game.WaitUntil(static () => Globals.IsHomeNow() && !LoadingScreen.Visible));
        var player = Globals.PlayerInfo;
        var hook = player.ReceiveItem(Hook, "test");
        player.EquipItem(hook);
        player.ReceiveResource(ResourceId.Gold, 100_000, "test");
        player.ReceiveResource(ToolPattern, 6, "test");
        game.Tap("Equipments");
        game.Wait(1);
        game.Tap("SlotWeapon");
        game.Wait(1);
        game.Tap("UPGRADE");
        game.Wait(1);
        Assert.Equal(1, Upgrades());
        // Middle counts y from the opposite edge to Press, hence the subtraction. The point is
        // taken once, so press and release meet at the same spot.
        var button = ((UiObject)Scenes.FindObject(static o => o is Label { ShownText: "UPGRADE" })!).Middle;
        var (x, y) = (button.X, game.Engine.Screen.Height - button.Y);
        game.Press(x, y);
        game.Wait(3);
        game.Release(x, y);
        game.Wait(1);
        // The press goes on from level 1 to 6 and ends there because the six patterns are used up.
        Assert.Equal(6, Upgrades());
        Assert.Equal(0, player.GetOwnedResourceValue(ToolPattern));
        Assert.Empty(game.Errors);

        int Upgrades() => player.GetEquipmentLevel(hook);
    }
}
