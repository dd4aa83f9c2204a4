namespace Mislaid.Tables.Combat;

/// <summary>How a stat is changed, by the numbers of the stat model.</summary>
internal enum Change { Flat = 0, Percent = 1, Override = 3 }
