global using Game;
global using static Game.ModificationType;
