namespace Game.BattlePass;

/// <summary>What the player reads where there is no season now.</summary>
public static class BattlePassLockMessage
{
    const string _lockedKey = "BATTLEPASS/msg_locked", _expiredKey = "BATTLEPASS/msg_expired";

    public static string Text => BattlePassService.TryGetPayload(out var payload) && payload.IsSessionEnded ? _expiredKey : _lockedKey;

    public static void Show() => ToastNotification.Show(GameMessageType.Toast, Text, 2);

    /// <summary>For whoever sells something for the season: it would be gone at once.</summary>
    /// <returns>Whether it is over, and the player has been told so.</returns>
    public static bool ShowAfterEnd()
    {
        if (!BattlePassService.TryGetPayload(out var payload) || !payload.IsSessionEnded) return false;
        Show();
        return true;
    }
}
