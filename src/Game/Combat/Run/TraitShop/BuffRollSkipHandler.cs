namespace Game.Helpers;

/// <summary>Lets its toggle skip the trait shop's roll, for chapters and dungeons apart. It shows only to who has unlocked it.</summary>
public sealed class BuffRollSkipHandler : Component
{
    public List<LockConditionData> _unlockConditions = [];

    Toggle Toggle => (Toggle)Object;

    public static bool IsSkipBuffRollAnimation()
    {
        var skips = Globals.PlayerInfo.PlayerData.SkipRollAnim;
        return Globals.IsEventDungeonCampaign ? skips.DungeonMode : skips.CampaignMode;
    }

    protected override void OnCreate()
    {
        if (!FeatureLockConditionResolver.Resolve(_unlockConditions)) Object.Active = false;
        Toggle.Changed += OnChanged;
    }

    protected override void OnEnable() => Toggle.IsOn = IsSkipBuffRollAnimation();
    protected override void OnDestroy() => Toggle.Changed -= OnChanged;

    static void OnChanged(bool isOn) => Globals.PlayerInfo.SetSkipRollAnimation(isOn, Globals.IsEventDungeonCampaign);
}
