namespace Mislaid.Desktop.Services;

/// <summary>How a stand-in answers.</summary>
public enum ServiceAnswer
{
    /// <summary>As the player chooses.</summary>
    Ask,
    /// <summary>Without a question: it works, the advert was watched, the pack bought.</summary>
    Yes,
    /// <summary>Without a question: the player closed the advert early, or didn't buy.</summary>
    No,
    /// <summary>There is nothing to be had.</summary>
    Refuse,
    /// <summary>There seems to be something, but it breaks.</summary>
    Fail,
}
