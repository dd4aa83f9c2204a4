namespace Mislaid.Tables.Meta;

/// <summary>The four lines of materials, in the order of their ids.</summary>
public enum Element { Fire, Ice, Plant, Electric }
