/*
 * Checks signing in and saving to the cloud without a real service. PlayerService.Account and
 * CloudSaveServices.Files are static places for the service in use; two tests put their own there
 * and restore them in a finally block, because the next test would otherwise inherit them.
 */
namespace Game.Tests.Player.Account;

public class AccountTests
{
    [Fact]
    public void A_device_has_one_player_without_any_network()
    {
        using var game = new TestGame();
        // Done as soon as the call returns; after the restart the same id has to come from what
        // the device kept.
        Assert.True(PlayerService.SignIn().IsCompletedSuccessfully);
        var id = PlayerService.PlayerId;
        Assert.NotEmpty(id);

        game.Restart();
        game.Wait(PlayerService.SignIn());
        Assert.Equal(id, PlayerService.PlayerId);
    }

    [Fact]
    public void A_failed_sign_in_waits_for_the_network_and_tries_again()
    {
        using var game = new TestGame();
        var account = new ShyAccount();
        PlayerService.Account = account;
        try
        {
            var signIn = PlayerService.SignIn();
            // 300 frames of a tenth of a second are half a minute: the sign-in neither gives up
            // nor tries again in a hurry, and logs its failure once.
            game.Step(300, .1);
            Assert.Equal((1, false), (account.Attempts, signIn.IsCompleted));
            Assert.Equal("Sign in fail: not yet", Assert.Single(game.Errors));
        }
        finally { PlayerService.Account = new DeviceAccount(); }
    }

    [Fact]
    public void The_cloud_gets_only_what_it_doesnt_have()
    {
        using var game = new TestGame();
        var cloud = new TestCloud { IsDown = true };
        CloudSaveServices.Files = cloud;
        try
        {
            game.Wait(CloudSaveServices.SaveCloudFile("PlayerData", "{\"CheckinDay\":3}"));
            Assert.False(CloudSaveServices.LatestSavingResult);
            cloud.IsDown = false;
            // The failed save must not count as something the cloud has, so the first round
            // writes; the second finds the same content and writes nothing.
            for (var i = 0; i < 2; i++) game.Wait(CloudSaveServices.SaveCloudFile("PlayerData", "{\"CheckinDay\":3}"));

            Assert.Equal((true, 1), (CloudSaveServices.LatestSavingResult, cloud.Saves));
            Assert.Equal(3, ((PlayerData)game.Wait(CloudSaveServices.LoadCloudSaveFile("PlayerData", typeof(PlayerData)))!).CheckinDay);
            // TestCloud.Load throws for a missing name, and the service has to turn that into
            // null.
            Assert.Null(game.Wait(CloudSaveServices.LoadCloudSaveFile("Other", typeof(PlayerData))));

            CloudSaveServices.DeleteGloudFile("PlayerData");
            // The deletion isn't awaited, so a frame gives it time to finish. Afterwards the same
            // content must be sent again, which makes two saves.
            game.Step();
            game.Wait(CloudSaveServices.SaveCloudFile("PlayerData", "{\"CheckinDay\":3}"));
            Assert.Equal(2, cloud.Saves);
        }
        finally { CloudSaveServices.Files = null; }
    }

    sealed class ShyAccount : IPlayerAccount
    {
        public int Attempts { get; private set; }
        public bool IsSignedIn => false;
        public string PlayerId => "";
        /// <summary>
        /// Counts first, so the condition holds and the call throws before there is a task; the
        /// other branch only gives the expression its type.
        /// </summary>
        public Task SignInAnonymously() => ++Attempts > 0 ? throw new HttpRequestException("not yet") : Task.CompletedTask;
    }

    sealed class TestCloud : ICloudFiles
    {
        readonly Dictionary<string, byte[]> _files = [];

        public bool IsDown { get; set; }
        public int Saves { get; private set; }

        public Task<byte[]> Load(string fileName) => Task.FromResult(_files[fileName]);
        public Task Delete(string fileName) => Task.FromResult(_files.Remove(fileName));

        public Task Save(string fileName, byte[] content)
        {
            // Throws before counting, so Saves holds successful writes alone.
            if (IsDown) throw new HttpRequestException("down");
            Saves++;
            _files[fileName] = content;
            return Task.CompletedTask;
        }
    }
}
