namespace Game;

/// <summary>How rewards fly from where they were claimed to the bars that count them.</summary>
public sealed class FlyToBarProfile
{
    /// <summary>The most icons of one resource.</summary>
    public int MaxNumber { get; init; } = 10;
    /// <summary>Seconds before the first sets off, and by how much each further one is later.</summary>
    public float InitialDelay { get; init; } = .8f;
    public float DelayIncreasement { get; init; } = .01f;
    /// <summary>For the flight itself: so much longer the bars stay above popups.</summary>
    public float ExtraDuration { get; init; } = 1;
    /// <summary>Once for all of them.</summary>
    public string DeliverySound { get; init; } = "";

    /// <summary>Sends icons on their way. Each bar first goes back to the amount before the reward, then counts up as they arrive.</summary>
    /// <param name="source">Points of the canvas.</param>
    /// <returns>About how long it takes.</returns>
    public float Delivery(IEnumerable<(int currencyId, int value, Vector2 spawnCenterPosition)> source)
    {
        var rewards = source.ToList();
        var most = rewards.Select(reward => reward.value).DefaultIfEmpty().Max();
        var duration = ExtraDuration + InitialDelay + DelayIncreasement * Math.Min(MaxNumber, most);
        foreach (var (currencyId, value, position) in rewards)
        {
            var icons = Math.Min(MaxNumber, value);
            Globals.CreateResourceIconThatFlyToBar(currencyId, icons, position, duration, InitialDelay, DelayIncreasement, CountUp(currencyId, value, icons));
        }
        DefaultSoundConfig.PlaySound(DeliverySound);
        return duration;
    }

    /// <summary>What every arrival does to the bar.</summary>
    static Action CountUp(int currencyId, int value, int icons)
    {
        if (icons <= 0 || !Globals.TryGetCurrencyBarPosition(currencyId, out var target) || target.Object.Get<IResourceReturnValueUI>() is not { } bar) return static () => { };
        bar.SetDisplayValueOffset(-value);
        var hits = 0;
        return () =>
        {
            hits++;
            var part = Math.Clamp((float)hits / icons, 0, 1);
            bar.SetDisplayValueOffset((int)(value * part + -value));
        };
    }
}
