namespace Mislaid.Tables.Combat.Runs;

/// <summary>The parts in the plan of a wave; every chapter casts them anew.</summary>
internal enum Role { Grunt, Runner, Swarm, Shooter, Flyer, Tank, Elite, Boss }
