namespace Game.Data;

/// <summary>Hears what the tables hold that the game leaves out, replaces or cannot read.</summary>
/// <param name="table">The name of its text, as "GearConfig".</param>
/// <param name="row">From 1; 0 for the table itself.</param>
/// <param name="column">Empty for the whole row.</param>
public delegate void DataReport(string table, int row, string column, string problem);
