/*
 * Checks which letters of the mail table reach the player at a visit and when one comes again.
 * Visit loads the start mail and compares the whole mailbox, so a letter too many fails as well.
 */
using Game.MailBox;

namespace Game.Tests.Mail;

public class MailTests
{
    const int Welcome = 1, Over = 2, Festival = 3;

    [Fact]
    public void Letters_of_the_table_come_once_in_their_time()
    {
        // Noon in the zone of the machine. Over ended 10 seconds before this moment, so the game's
        // clock must not stand earlier.
        var now = new DateTimeOffset(2026, 3, 5, 12, 0, 0, TimeZoneInfo.Local.GetUtcOffset(new DateTime(2026, 3, 5))).ToUnixTimeSeconds();
        using var game = new TestGame(storage => storage.MailRawDatas =
        [
            new() { ID = Welcome, Rewards = "103|200", FromStart = true },
            new() { ID = Over, FromStart = true, EndDay = now - 10 },
            new() { ID = Festival, Rewards = "103|50", FromStart = true, StartDay = now - 3600 },
            new() { ID = 4 },
        ]);
        Visit(Welcome, Festival);

        game.Profile.SetAllMailClaimed();
        game.Profile.DeleteAllReadMail();
        Visit();

        // The festival is held again.
        game.Profile.GetMail(Festival)!.SentTimeEpoch -= 7200;
        Visit(Festival);
        Assert.True(MailBoxCTANotification.HasUnclaimedMailRewards());
        // And again, before anybody opened the letter.
        game.Profile.GetMail(Festival)!.SentTimeEpoch -= 7200;
        Visit(Festival);
        // The unopened letter isn't doubled; it takes the new reward in: 50 + 50 = 100.
        Assert.Equal(100, game.Profile.GetMail(Festival)!.Rewards.Sum(reward => reward.Value));

        void Visit(params int[] letters)
        {
            MailHomeLoader.LoadStartMail();
            Assert.Equal(letters, game.Profile.GetAllMails().Select(mail => mail.Id));
        }
    }
}
