namespace Game;

public class EventTicketData
{
    public int EventId { get; init; }
    public int TicketId { get; init; }
    public int RebuyLimit { get; init; }
    public List<ResourceRequireData> RebuyCosts { get; init; } = [];
}
