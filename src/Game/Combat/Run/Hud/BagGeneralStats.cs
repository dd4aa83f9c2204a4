#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class BagGeneralStats : Component, IBagStats
{
    public float PlayerCp => throw new NotImplementedException();

    public static string FormatStatValue(float value, bool min1) => throw new NotImplementedException();

    public void Fetch(IEnumerable<IBagGridItem> items) => throw new NotImplementedException();
    public void Compare(IEnumerable<IBagGridItem> items) => throw new NotImplementedException();
    public void AddSynercyText(string text) => throw new NotImplementedException();
    public void ClearSynercyText() => throw new NotImplementedException();
}
