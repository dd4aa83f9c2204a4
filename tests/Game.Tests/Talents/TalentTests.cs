using Game.Tests.Equipment;

namespace Game.Tests.Talents;

public class TalentTests
{
    [Fact]
    public void Only_the_next_talent_of_each_track_calls_and_only_when_it_can_be_paid()
    {
        using var game = new TestGame(Wardrobe.Fill);
        var profile = game.Profile;
        Assert.False(profile.HasTalentUpgrade());
        profile.ReceiveResource(ResourceId.Gold, 10, "test");
        Assert.True(profile.HasTalentUpgrade());

        // The next one takes gold and a gem, and the special track waits for its chapter.
        profile.IncreaseTalent0Progress();
        profile.ReceiveResource(ResourceId.Gems, -100, "test");
        profile.ReceiveResource(ResourceId.Gold, 10, "test");
        Assert.False(profile.HasTalentUpgrade());
        profile.IncreaseMainCampaignProgress();
        Assert.True(profile.HasTalentUpgrade());
    }
}
