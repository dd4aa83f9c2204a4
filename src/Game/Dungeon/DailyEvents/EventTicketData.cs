/*
 * Ties a daily event to the resource that pays for it; Icon is empty when no currency has that id.
 */
namespace Game;

public class EventTicketData
{
    public int EventId { get; init; }
    public int TicketId { get; init; }
    public string Icon => Database.GetResource<CurrencyData>(TicketId)?.IconName ?? "";
    public int RebuyLimit { get; init; }
    public List<ResourceRequireData> RebuyCosts { get; init; } = [];
}
