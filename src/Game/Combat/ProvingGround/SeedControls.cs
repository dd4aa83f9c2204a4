/*
 * Binds five buttons to methods of the flames and lines them up in a row with a label at its end.
 * Each press goes through the same handler, which runs the action, logs its message and then shows
 * which seed is current.
 */
namespace Game.Combat;

/// <summary>Plays flames that share a seed, again with the same or with another one, and tells which it was.</summary>
sealed class SeedControls : Panel
{
    readonly Label _told = new("", Style.Small) { Size = new(420, 96) };

    public SeedControls(SyncSeedVFX flames) : base("Seeds", Style.Sheet)
    {
        BlocksHits = true;
        Add(new Row(spacing: 8)
        {
            Anchor = Anchor.Center,
            Children =
            [
                Order("New", "Played with new seed: {0}", flames.PlayWithNewSeed), Order("Seed", "New seed generated: {0}", flames.GenerateAndApplySeed), Order("Again", "Played all with existing seed: {0}", flames.PlayAllParticles),
                Order("Stop", "Stopped all particles", flames.StopAll), Order("Tell", "", () => Log.Info(flames.Describe())), _told,
            ],
        });

        Button Order(string name, string message, Action act) => new(name, Tone.Sky, Style.Cost with { Size = 32 })
        {
            Name = name, Size = new(116, 84), OnClick = () =>
            {
                act();
                // The seed is read after the action, so a newly made one is what gets reported.
                // Tell has an empty message because its action does its own logging.
                if (message != "") Log.Info($"[SyncSeedVFX] {string.Format(CultureInfo.InvariantCulture, message, flames.CurrentSeed)}");
                _told.Text = $"{name}: {flames.CurrentSeed}";
            },
        };
    }
}
