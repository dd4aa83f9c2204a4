/*
 * Packs a real table with three weapons and a Tea, adds a GearOrganizer to the scene and checks
 * the doubles it sets round the hero over three fights. Begin and End switch the phase and give
 * the organizer time to react, and between fights one gear goes back to the shelf. The fights
 * build on each other, from three doubles to two to one, so their order can't change.
 */
using Game.Combat;

namespace Game.Tests.Combat;

/// <summary>The doubles of gears that fight beside the hero.</summary>
public class OrbitTests
{
    static readonly int[] Pens = [1, 2, 3];

    [Fact]
    public void Every_weapon_in_the_bag_has_a_double_in_its_place_for_each_fight()
    {
        using var table = new PackingTable([.. Pens, 11]);
        var gears = table.Shelf.GetAllGears();
        // Column i % 2 and row i / 2 fill a block of two by two: the fourth gear, i = 3, goes to
        // (1, 1).
        for (var i = 0; i < gears.Count; i++) table.Move(gears[i], table.Over(gears[i], i % 2, i / 2));
        Assert.Equal(4, table.Content.Gears.Count);
        var organizer = new GearOrganizer { Owner = Globals.GetPlayerUnit(1)!.Unit };
        Scenes.Active.Add(new SceneObject("Organizer") { organizer });
        table.Wait(.1);

        Begin();
        // Tea stays in the bag.
        Assert.Equal(Pens, organizer.OrbiterDatas.Select(static data => data.Gear.Id).Order());
        AssertPlaces((-30, 1), (0, 0), (30, 1));
        foreach (var (gear, orbiter) in organizer.OrbiterDatas) Assert.Same(orbiter.Object, gear.ActiveSkill!.Shooter.Options.Muzzle);

        // Kept before the move, because the organizer's list no longer holds this pair once the
        // next fight has begun.
        var leaving = organizer.OrbiterDatas[0];
        End();
        table.Move(leaving.Gear, BoardLayout.Shelf);
        Begin();
        AssertPlaces((-15, 1), (15, 1));
        table.Wait(.3);
        Assert.False(leaving.Orbiter.Exists());
        Assert.True(leaving.Gear.ActiveSkill.Exists(), "the gear keeps its attack");

        End();
        table.Move(organizer.OrbiterDatas[0].Gear, BoardLayout.Shelf);
        Begin();
        AssertPlaces((60, 1));

        void Begin()
        {
            Globals.GamePhase = GamePhase.Fight;
            table.Step(3);
            Assert.True(organizer.Ready);
        }

        void End()
        {
            FloatGearVisibleEvent.Trigger(false);
            Globals.GamePhase = GamePhase.Prepare;
            table.Wait(1);
            Assert.False(organizer.Ready);
            Assert.All(organizer.OrbiterDatas, static data => Assert.False(data.Orbiter.Object.Active));
        }

        void AssertPlaces(params (float Angle, float Aside)[] places)
        {
            Assert.Equal(places.Length, organizer.OrbiterDatas.Count);
            for (var i = 0; i < places.Length; i++)
            {
                var (sin, cos) = MathF.SinCos(places[i].Angle * MathF.PI / 180);
                // The sign pushes a place outward on its own side, and angle 0 gets no push. For
                // (-30, 1) that gives x = 1.3 * .866 = 1.126 and y = -.65 - 1 = -1.65.
                var expected = new Vector2(1.3f * cos, 1.3f * sin + MathF.Sign(places[i].Angle) * places[i].Aside);
                Assert.Equal(0, Vector2.Distance(expected, organizer.OrbiterDatas[i].Orbiter.Object.Position), .001f);
            }
        }
    }
}
