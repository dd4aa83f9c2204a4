namespace Game.BattlePass;

/// <summary>What the player reads where there is no season now.</summary>
public static class BattlePassLockMessage
{
    const string _lockedKey = "BATTLEPASS/msg_locked", _expiredKey = "BATTLEPASS/msg_expired";

    public static string Text => BattlePassService.TryGetPayload(out var payload) && payload.IsSessionEnded ? _expiredKey : _lockedKey;

    public static void Show() => ToastNotification.Show(GameMessageType.Toast, Text, 2);
}
