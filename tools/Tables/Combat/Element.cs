namespace Mislaid.Tables.Combat;

/// <summary>In the order of the counter table.</summary>
internal enum Element { Physical, Fire, Plant, Electric, Ice }
