/*
 * Checks that the texts of the gear popups fit into their labels, for every gear in every
 * language. The test loops over languages and then gears, builds each popup on a canvas, fills it
 * and measures its labels, and destroys it before the next one. LabelsOf picks the labels and Fits
 * measures them at their smallest size.
 */
using Game.Combat;

namespace Game.Tests.Combat.Gears;

public sealed class GearTextTests
{
    [Fact]
    public void Cards_of_gears_hold_their_texts_in_every_language()
    {
        using var table = new PackedGears(146);
        var owner = Gear.AllGears[0].Owner!;
        // They take room on the card.
        foreach (var trait in Database.AllBuffs.Values) Globals.GetPassiveManager(1)!.AddPassive([], trait);
        var canvas = new Canvas("Cards");
        Scenes.Active.Add(canvas);
        foreach (var language in Texts.Languages)
        {
            // The language is global and has to be set before the popups are built and filled.
            Texts.Language = language;
            foreach (var data in Database.AllGears.Values)
            {
                var gear = data.CreateGear(owner).Require<Gear>();
                Scenes.Active.Add(gear.Object);
                Check<GearInfoPopup>(GearInfoPopup.Build, card => card.UpdateInfo(gear, data));
                Check<GearIntroPopup>(GearIntroPopup.Build, card => card.UpdateInfo(gear, static () => { }, static () => { }));
                // Only a gear without a next level can be celebrated as the highest.
                if (data.MergeTo is null) Check<GearLevel5Popup>(GearLevel5Popup.Build, card => card.UpdateInfo(gear, static () => { }));
                Check<GearUIUpgradePopup>(GearUIUpgradePopup.Build, card => card.UpdateInfo(data));
                gear.Object.Destroy();

                // The screen joins the canvas before it is filled and is measured without a frame
                // in between.
                void Check<T>(Func<SceneObject> build, Action<T> fill) where T : Component
                {
                    var screen = build();
                    canvas.Add(screen);
                    fill(screen.GetInChildren<T>(includeInactive: true)!);
                    foreach (var label in LabelsOf(screen)) Assert.True(Fits(label), $"{typeof(T).Name} of {data.Id}, {language}: \"{label.ShownText}\" needs more room than {label.Size}");
                    screen.Destroy();
                }
            }
            table.Wait(.03);
        }
    }

    /// <summary>
    /// An inactive object is skipped with everything below it, and a label counts only if it wraps.
    /// </summary>
    static IEnumerable<Label> LabelsOf(SceneObject at) => !at.Active ? [] : at.Children.SelectMany(LabelsOf).Concat(at is Label { Wraps: true } label ? [label] : []);

    /// <summary>As small as it may get.</summary>
    static bool Fits(Label label)
    {
        // A label set at 20 with a smallest size of 28 is measured at 20, since it doesn't grow to
        // shrink.
        var least = label.TextStyle with { Size = Math.Min(label.FontSize, label.SmallestSize) };
        var needed = new TextBlock(label.ShownText, least).Measure(label.Width);
        return needed.Width <= label.Width + 1 && needed.Height <= label.Height + 1;
    }
}
