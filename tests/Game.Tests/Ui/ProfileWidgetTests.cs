/*
 * Puts widgets on a canvas of a running test game, changes the player's profile or the features
 * they watch, and checks that they follow. The panel test uses the nested Feature as a stand-alone
 * feature whose visibility the test sets itself. The switch test goes both ways, from a click to
 * the profile and from the profile back to the switch.
 */
using Game.Helpers;

namespace Game.Tests.Ui;

/// <summary>Widgets that follow the player's profile.</summary>
public sealed class ProfileWidgetTests
{
    [Fact]
    public void A_panel_is_as_high_as_the_features_that_the_player_has()
    {
        using var game = new TestGame();
        // The first feature starts hidden, so two elements of 100, one gap of 10 and the padding
        // of 20 at both ends make 250.
        Feature[] features = [new(), new() { IsShown = true }, new() { IsShown = true }];
        var column = new Column(spacing: 10) { Padding = new(0, 20, 0, 20), Children = [.. features.Select(feature => feature.Element)] };
        var panel = new UiObject { Components = [new ExpandablePanel { _panel = column, _toggle = new(), _featureObjects = features, _heightOff = 30 }] };
        panel.Add(column);
        game.Running.Root.Add(new Canvas("Canvas") { panel });
        game.Step(15);
        Assert.Equal(20 + 100 + 10 + 100 + 20, column.Height, .01);
        features[0].IsShown = true;
        // Setting IsShown tells nobody; the unlocking in the profile makes the panel look at its
        // features again.
        game.Profile.SetUnlockFeature("Mine");
        game.Step(15);
        Assert.Equal(20 + 3 * 100 + 2 * 10 + 20, column.Height, .01);
        // Hide raises Hidden, and after the last one the panel has to be invisible and take no
        // input.
        foreach (var feature in features) feature.Hide();
        Assert.Equal((0, false), (panel.Alpha, panel.Interactable));
    }

    [Fact]
    public void Skipping_the_roll_is_remembered_for_each_mode()
    {
        using var game = new TestGame();
        var toggle = new Switch { Components = [new BuffRollSkipHandler()] };
        var locked = new Switch { Components = [new BuffRollSkipHandler { _unlockConditions = [new() { lockCondition = LockCondition.PlayerLevel }] }] };
        game.Running.Root.Add(new Canvas("Canvas") { toggle, locked });
        Assert.False(locked.Active);
        toggle.Click();
        Assert.True(game.Profile.PlayerData.SkipRollAnim.CampaignMode);
        Assert.False(game.Profile.PlayerData.SkipRollAnim.DungeonMode);
        game.Profile.SetSkipRollAnimation(false, isDungeonMode: false);
        // The profile was changed behind the switch's back; going inactive and active again makes
        // it read the kept value.
        toggle.Active = false;
        toggle.Active = true;
        Assert.False(toggle.IsOn);
    }

    sealed class Feature : IPanelFeature
    {
        public UiObject Element { get; } = new() { Size = new(100) };
        public bool IsShown { get; set; }
        public event Action? Hidden;

        public void Hide()
        {
            IsShown = false;
            Hidden?.Invoke();
        }
    }
}
