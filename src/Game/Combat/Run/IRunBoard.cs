namespace Game;

/// <summary>What the statistics ask about the gears of the run. The run's scene gives it to <see cref="Globals.Board"/>.</summary>
public interface IRunBoard
{
    /// <summary>The ids of all gears that are not destroyed, wherever they lie. Equal ones repeat.</summary>
    IEnumerable<int> GearIds { get; }
    int BenchCharges { get; }

    /// <summary>The bag as it is now.</summary>
    BackpackContextData Describe();
}
