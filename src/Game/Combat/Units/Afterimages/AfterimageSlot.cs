namespace Game.Combat;

/// <summary>The copies of one figure. The oldest is used again first.</summary>
public sealed class AfterimageSlot(AfterimageItem[] items)
{
    int _head;

    public IReadOnlyList<AfterimageItem> Items => items;

    public AfterimageItem NextItem()
    {
        var item = items[_head];
        _head = (_head + 1) % items.Length;
        return item;
    }
}
