namespace Mislaid.ArtPacker;

/// <summary>What hangs in a chapter's sky.</summary>
enum Air { Clouds, Rain, Dusk, Aurora, Haze, Panes, Storm, LowSun, Smoke, Mist, Words, Grill, Wires, None }
