/*
 * Drives two gear slots, a list and a single place, with simulated drags, and checks that slots,
 * cards and the player's equipped gears agree. The test lays the two panels side by side, each 500
 * units wide, and Card fills the list with two gears. Drag then presses, moves and releases with
 * frames between, because the running game carries out the exchange.
 */
using static Game.Tests.Equipment.Wardrobe;

namespace Game.Tests.Equipment;

public class GearSlotTests
{
    [Fact]
    public void A_gear_that_is_carried_changes_places_with_the_one_that_lies_there()
    {
        using var game = new TestGame(Fill);
        var (list, place) = (new GearSlot { isGearInventory = true }, new GearSlot());
        var canvas = new Canvas("Canvas");
        canvas.Add(new Panel("List", static (_, _) => { }) { Rect = new(0, 0, 500, 500), Components = [list] });
        canvas.Add(new Panel("Place", static (_, _) => { }) { Rect = new(500, 0, 500, 500), Components = [place] });
        game.Running.Root.Add(canvas);
        var (dagger, late) = (Card(Dagger), Card(LateGear));
        game.Step();
        // With nothing in the place neither gear is equipped, although InventoryTests finds Dagger
        // worn by a new player with the same tables.
        Assert.Equal((false, false), (Globals.PlayerInfo.IsEquippedGear(Dagger), Globals.PlayerInfo.IsEquippedGear(LateGear)));

        Drag(250, 750);
        Assert.Equal((dagger, late), (place.currentItem, list.currentListItem.Single()));
        Drag(250, 750);
        Assert.Equal((late, dagger), (place.currentItem, list.currentListItem.Single()));
        Assert.Equal((false, true), (Globals.PlayerInfo.IsEquippedGear(Dagger), Globals.PlayerInfo.IsEquippedGear(LateGear)));
        // Let go beside every place, it returns.
        Drag(750, 1060);
        Assert.Equal((late, Vector2.Zero, true), (place.currentItem, late.Position, Globals.PlayerInfo.IsEquippedGear(LateGear)));

        UiObject Card(int gear)
        {
            var info = new GearItemUI();
            var card = new ItemTile { TakesHits = true, Components = [info, new ItemDragHandler()] };
            canvas.Add(card);
            // GetItem comes first, so a gear owned from the start isn't received a second time.
            info.UpdateGearInfo(Database.AllGears[gear], Globals.PlayerInfo.GetItem(gear) ?? Globals.PlayerInfo.ReceiveItem(gear, "test"));
            list.Put(card);
            return card;
        }

        void Drag(float from, float to)
        {
            var (input, screen) = (game.Running.Engine.Input, game.Running.Engine.Screen);
            input.Press(At(from).X, At(from).Y);
            game.Step();
            // From 250 to 750 the pointer passes 375, 500, 625 and 750, a frame at each, so it
            // already rests on the target before the release.
            for (var part = 1; part <= 4; part++)
            {
                var at = At(from + (to - from) * part / 4);
                input.Move(at.X, at.Y);
                game.Step();
            }
            input.Release(At(to).X, At(to).Y);
            game.Step(2);

            // 250 is the middle of the panels' height, counted here from the opposite edge of the
            // screen.
            Vector2 At(float x) => screen.ToPixels(new(x, screen.Height - 250));
        }
    }
}
