namespace Game.Talent;

/// <summary>The badge on the talents' tab, while one can be learnt.</summary>
public sealed class TalentCTANotification : ProfileCTANotification
{
    protected override string Feature => "Talent";

    protected override bool IsCalling(PlayerInfo player) => player.HasTalentUpgrade();

    protected override void Listen(PlayerInfo player, bool listens)
    {
        if (listens) player.OnTalentUpgraded += OnTalentUpgraded;
        else player.OnTalentUpgraded -= OnTalentUpgraded;
    }

    void OnTalentUpgraded(int track) => SetDirty();
}
