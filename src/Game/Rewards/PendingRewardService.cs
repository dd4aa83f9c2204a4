using Newtonsoft.Json;

namespace Game;

/// <summary>
/// Keeps reward popups that came when there was no screen to show them on, also over the end of the game. What they tell of
/// has been granted already.
/// </summary>
public sealed class PendingRewardService : Singleton<PendingRewardService>
{
    const string PrefsKey = "iap_pending_rewards";

    readonly Queue<(RewardPack Pack, Action? OnClose, bool DeliveryToBar)> _pendingRewards = new();
    bool _saveDirty;

    public static void QueueReward(RewardPack rewardPack, Action? onClose, bool deliveryToBar)
    {
        Instance._pendingRewards.Enqueue((rewardPack, onClose, deliveryToBar));
        Instance.ScheduleSave();
    }

    /// <summary>Shows them one after the other. Ends when the last one is closed.</summary>
    /// <param name="isPageReady">Whether a popup may open now.</param>
    public static Task ShowPendingRewardsAsync(Func<bool> isPageReady, CancellationToken ct = default) => Instance.Show(isPageReady, ct);

    // At the first use, so that nothing that was stored is written over.
    protected override void OnAwake() => LoadFromPrefs();

    async Task Show(Func<bool> isPageReady, CancellationToken ct)
    {
        while (_pendingRewards.Count > 0)
        {
            if (!isPageReady()) await Frame.Until(isPageReady, ct);
            var (pack, onClose, deliveryToBar) = _pendingRewards.Dequeue();
            SaveToPrefs();
            RewardReceivedPopup.Show(pack, onClose, deliveryToBar);
            await Frame.Until(static () => RewardReceivedPopup.VisibleCount == 0, ct);
        }
        Preferences.Delete(PrefsKey);
        Preferences.Flush();
    }

    // Several in one frame are written once.
    void ScheduleSave()
    {
        if (_saveDirty) return;
        _saveDirty = true;
        Run(async () =>
        {
            await Frame.Late();
            _saveDirty = false;
            SaveToPrefs();
        });
    }

    void SaveToPrefs()
    {
        var data = new PendingRewardData
        {
            entries = [.. _pendingRewards.Select(pending => new PendingRewardData.Entry
            {
                packId = pending.Pack.Id, deliveryToBar = pending.DeliveryToBar,
                items = pending.Pack.Rewards.ConvertAll(reward => new PendingRewardData.Item { id = reward.Id, value = reward.Value }),
            })],
        };
        Preferences.Set(PrefsKey, JsonConvert.SerializeObject(data));
        Preferences.Flush();
    }

    void LoadFromPrefs()
    {
        if (Preferences.GetText(PrefsKey) is not { Length: > 0 } text) return;
        try
        {
            foreach (var entry in JsonConvert.DeserializeObject<PendingRewardData>(text)?.entries?.OfType<PendingRewardData.Entry>() ?? [])
                _pendingRewards.Enqueue((new(entry.packId, [.. entry.items?.OfType<PendingRewardData.Item>().Select(static item => new ResourceRewardData(item.id, item.value)) ?? []]), null, entry.deliveryToBar));
        }
        catch (JsonException error)
        {
            Log.Error(error, PrefsKey);
            Preferences.Delete(PrefsKey);
        }
    }
}
