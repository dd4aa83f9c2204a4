namespace Mislaid.ArtPacker;

/// <summary>Something that whoever writes the content can mend; the message says what and where.</summary>
sealed class ArtException(string message) : Exception(message);
