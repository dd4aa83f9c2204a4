namespace Mislaid.Desktop.Services;

/// <param name="Delay">Seconds until the answer.</param>
public sealed record ServiceRule(ServiceAnswer Answer = ServiceAnswer.Ask, double Delay = 0);
