namespace Game;

/// <summary>Small values that a record can carry along without a member for each.</summary>
public class GenericStringKeySaveList
{
    public List<GenericStringKeySave> Saves = [];
}
