// Short names for the game's own enumerations, which the facts here name by the dozen.
global using Change = Game.ModificationType;
global using Element = Game.Elemental;
global using Stat = Game.StatName;
