namespace Mislaid.ArtPacker;

/// <summary>A landscape before it is painted: its layers back to front, measured from the middle of the horizon.</summary>
sealed record BackdropPlan(string Key, params PlanLayer[] Layers);
