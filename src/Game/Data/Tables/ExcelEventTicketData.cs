namespace Game.Data;

/// <summary>A row of EventTicketConfig: its fields are the columns.</summary>
public sealed class ExcelEventTicketData
{
    public int Event_ID;
    public int Ticket_ID;
    public int Rebuy_Limit;
    public string Rebuy_Cost = "";
}
