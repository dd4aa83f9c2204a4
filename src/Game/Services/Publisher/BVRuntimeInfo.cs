namespace BrelvoInternal;

/// <summary>What the machine tells of itself. A desktop has no ids for advertisers: they stay empty.</summary>
public sealed record BVRuntimeInfo(string language, string deviceModel, string idfa = "", string idfv = "");
