namespace Game;

/// <summary>How a button shows that its feature is still to come.</summary>
public enum LockType
{
    /// <summary>A lock lies on it, and a tap tells when it opens.</summary>
    ShowLockIcon = 0,
    /// <summary>It isn't there yet.</summary>
    DisableButton = 1,
}
