namespace Game;

/// <summary>Reward popups that wait for the home screen, as they are stored.</summary>
sealed class PendingRewardData
{
    public List<Entry>? entries = [];

    public sealed class Entry
    {
        public int packId;
        public bool deliveryToBar;
        public List<Item>? items = [];
    }

    public sealed class Item
    {
        public int id, value;
    }
}
