namespace Game;

/// <summary>Every owned gear with this entry raises the chances of the merge line <see cref="Id"/> by <see cref="Weight"/>.</summary>
public sealed record WeightData(int Id, float Weight) : IHasWeight<int>
{
    int IHasWeight<int>.Value => Id;
}
