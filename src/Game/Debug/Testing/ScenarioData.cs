namespace Game.Testing;

/// <summary>A profile to be played by a player of this strength, so many times.</summary>
public sealed class ScenarioData
{
    /// <summary>Name of a file among the profiles, without folder and extension.</summary>
    public string ProfilePath = "";
    public float Atk;
    public float Hp;
    public int Loop;
    /// <summary>A word for the reader.</summary>
    public string DataPath = "";
    /// <summary>Played instead of the file.</summary>
    public TestProfileData? OverrideProfile;
}
