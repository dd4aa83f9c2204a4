/*
 * Pairs a stat with its starting value; the default entry's 0 serves stats that SimpleStatHolder
 * doesn't find listed.
 */
namespace Game;

public readonly record struct StatDefault(StatName StatName, float Value);
