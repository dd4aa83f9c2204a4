/*
 * Open works out how far the run got, picks the reward pack for it and rebuilds the reward views.
 * It has to come before the player's choice, since NoThanksBtn pays whatever pack Open stored
 * last. Reviving hides the panel without paying; declining loads the Home scene and grants the
 * pack.
 */
namespace Game.Combat;

/// <summary>An end of a run that pays the share of the chapter's reward that was reached, and offers to get up again.</summary>
public sealed class GameoverPhase : Component
{
    RewardPack _rewardPack = new(0);
    float _progress;

    public required Unit Player { get; init; }
    /// <summary>Holds the rewards.</summary>
    public required Row Rewards { get; init; }
    public required ProgressBar Progress { get; init; }
    public required Label Progress01Txt { get; init; }
    public required Label WaveProgressTxt { get; init; }
    public required Button ReviveBtn { get; init; }
    public required Button NoThanksBtn { get; init; }

    public void Open()
    {
        Object.Active = true;
        var campaign = Globals.GetCurrentCampaign()!;
        var wave = Globals.Wave + 1;
        // The cast avoids an integer division, which would give 0 until the last wave. Wave 5 of
        // 20 gives .25, and the clamp holds the share at 1 if the wave number runs past the count.
        _progress = Math.Clamp((float)wave / Globals.LevelCount, 0, 1);
        Progress.Value = _progress;
        (Progress01Txt.Text, WaveProgressTxt.Text) = ($"{MathF.Ceiling(_progress * 100)}%", $"{wave}/{Globals.LevelCount}");
        // With an Index of 3, a progress of 3 counts as cleared and leads to the reduced reward, a
        // progress of 2 to the full one.
        var isCleared = Globals.PlayerInfo.GetMainCampaignProgress() > campaign.Index - 1;
        _rewardPack = Database.AllRewardPacks[isCleared ? campaign.ReducedRewardId : campaign.RewardId].Clone(_progress);
        // Open may run again after a revival, so the old views go first. The array is a snapshot,
        // because destroying children can change the list being walked.
        foreach (var old in Rewards.Children.ToArray()) old.Destroy();
        foreach (var reward in _rewardPack.Rewards)
        {
            var view = CurrencyView.Build(176);
            view.Require<CurrencyView>().UpdateInfo(reward.Id, reward.Value);
            Rewards.Add(view);
        }
        // Declining switches the button off, so each opening has to switch it on again.
        NoThanksBtn.Interactable = true;
    }

    protected override void OnStart()
    {
        ReviveBtn.OnClick = () =>
        {
            Player.health.Revive();
            Object.Active = false;
        };
        NoThanksBtn.OnClick = () =>
        {
            // Refused while another scene change is under way: then nothing is granted either.
            if (!AdditiveSceneLoader.LoadScene("Home", LoadingSceneSettings.Default)) return;
            // The scene change has been accepted; switching off the button before paying keeps a
            // second press from paying twice.
            NoThanksBtn.Interactable = false;
            _rewardPack.Rewards.Reward(Globals.RewardPlacement);
        };
    }
}
