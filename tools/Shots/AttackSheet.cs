/*
 * Draws one PNG with a row for each gear of a merge level and twelve moments of its attack from
 * left to right. For each row, Save opens a fresh proving ground, equips the gear, sets up
 * standing targets, waits until a cast is near and then alternates drawing and waiting. All of it
 * shares the one HeadlessGame, whose time passes only while it is stepped.
 */
using System.Numerics;
using Game;
using Game.Combat;
using Game.Data;
using SkiaSharp;
using Toybox;

namespace Mislaid.Shots;

/// <summary>How every family of gears attacks, one below the other: pictures of the field from shortly before a cast on.</summary>
public sealed class AttackSheet(HeadlessGame game)
{
    const int Columns = 12, Width = 260, Keeper = 101;
    const double Patience = 6;
    const float Before = .3f;

    static readonly Vector2[] Places = [RunLayout.At(680, 1180), RunLayout.At(860, 1040)];

    /// <summary>
    /// Cut out of the drawn picture in its pixels, which match canvas units at a width of 1080. A
    /// cell keeps its proportions: 260 * 760 / 1000 gives a height of 197.
    /// </summary>
    static readonly SKRect Field = SKRect.Create(0, 600, 1000, 760);

    /// <param name="level">Of the gears, from 1.</param>
    /// <param name="pause">Seconds from one picture to the next.</param>
    public void Save(string pngPath, int level, double pause)
    {
        GearData[] gears = [.. Database.AllGears.Values.Where(gear => gear.GroupId > 0 && gear.MergeLevel == level).OrderBy(static gear => gear.GroupId)];
        var height = (int)(Width * Field.Height / Field.Width);
        using var sheet = SKSurface.Create(new SKImageInfo(Columns * Width, gears.Length * height, SKColorType.Rgba8888, SKAlphaType.Premul));
        for (var row = 0; row < gears.Length; row++)
        {
            var ground = Open();
            ground.Equip(gears[row]);
            ground.Send([.. Enumerable.Repeat(Database.AllMonsters[Keeper], Places.Length)]);
            foreach (var (unit, place) in ListUnits.GetByTeam(Team.TeamB).Units.Zip(Places))
            {
                // They stand there, and stand it all.
                unit.StatHolder.Get(StatName.MaxHealth).BaseValue *= 50;
                // Health is filled up after the maximum was raised, or the targets would start
                // with only a fraction of it.
                unit.health.SetMaxCurrentHp();
                (unit.Object.WorldPosition, unit.Object.Require<EnemyController>().MoveTo) = (place, null);
            }
            game.Wait(1.5);
            var skill = ground.Gears[0].ActiveSkill;
            // A changed start time means that a cast has begun; the second wait then runs until
            // less than .3 seconds remain before the next. Without a skill both sides stay null,
            // the first wait runs out after 6 seconds, and the row is drawn all the same.
            var last = skill?.StartCastingTime;
            if (game.WaitUntil(() => skill?.StartCastingTime != last, Patience)) game.WaitUntil(() => skill!.RemainTime is > 0 and < Before, Patience);
            for (var column = 0; column < Columns; column++)
            {
                using var image = game.Draw();
                sheet.Canvas.DrawImage(image, Field, SKRect.Create(column * Width, row * height, Width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
                game.Wait(pause);
            }
        }
        using var all = sheet.Snapshot();
        HeadlessGame.Save(all, pngPath);
    }

    ProvingGround Open()
    {
        // Copied first, because unloading changes the list that is being walked.
        foreach (var scene in Scenes.Loaded.ToArray()) Scenes.Unload(scene);
        game.Step();
        Scenes.Open(ProvingGround.SceneName);
        game.Step(2);
        return Scenes.Find<ProvingGround>()!;
    }
}
