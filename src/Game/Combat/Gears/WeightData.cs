namespace Game;

/// <summary>Every owned gear with this entry raises the chances of the merge line <see cref="Id"/> by <see cref="Weight"/>.</summary>
public class WeightData : IHasWeight<int>
{
    public int Id { get; init; }
    public float Weight { get; set; }

    int IHasWeight<int>.Value => Id;
}
