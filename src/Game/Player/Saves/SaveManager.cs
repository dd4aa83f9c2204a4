namespace Game;

/// <summary>The queue of changed records. A change only queues its record; a flush writes it.</summary>
public class SaveManager
{
    static SaveManager? _instance;

    readonly List<SaveOrder> _saveOrders = [];

    /// <summary>One for each running game.</summary>
    public static SaveManager Instance => _instance ??= new();

    /// <summary>A record that is queued already keeps its place.</summary>
    public void AddSaveOrder(string fileName, object objectToSave)
    {
        var order = new SaveOrder(fileName, objectToSave);
        var queued = _saveOrders.FindIndex(order => order.FileName == fileName);
        if (queued < 0) _saveOrders.Add(order);
        else _saveOrders[queued] = order;
    }
}
