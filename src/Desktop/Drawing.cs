namespace Mislaid.Desktop;

/// <summary>How the window is drawn. <see cref="Fastest"/> finds out what the machine has.</summary>
enum Drawing { Fastest, OpenGl, Software }
