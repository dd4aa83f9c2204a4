/*
 * Asks the player whether to go on with a saved combat run or to give it up. Build lays out the
 * card, and OnStart fills it from the save: the wave that comes next and the chapter's sleeping
 * scene. The save and its campaign are remembered there, so that giving up can be tracked before
 * the save is cleared. PostHomeOpenScreens holds the rest of its greeting back until this page is
 * gone.
 */
using Game.Combat;

namespace Game;

/// <summary>A run was left half done: go on with it, or end it. Its Keepers fell asleep waiting.</summary>
public sealed class ContinueSavePopup : Component
{
    readonly UiObject _picture = new("Picture") { Rect = new(20, 20, 840, 664) };
    readonly UiObject _way = new("Progress") { Rect = new(70, 706, 740, 160) };
    readonly AskingButton _end;
    CombatSaveData? _saveData;
    Campaign? _savedCampaign;

    ContinueSavePopup()
    {
        var plain = new Button("CONTINUE/End", Tone.Gold, Style.Caption with { Size = 40 }) { Name = "Abandon", Radius = 38, OnClick = End };
        var sure = new Button("BATTLE/Reroll_Sure", Tone.Coral, Style.Caption with { Size = 40 }) { Name = "AbandonForSure", Radius = 38, OnClick = AbandonAndClose };
        // The plain button leads to End, which asks for the second one if waves would be lost; the
        // second gives up without a further question.
        _end = new("End", plain, sure) { Rect = new(260, 1126, 360, 92), IsGrave = true };
    }

    internal static SceneObject Build()
    {
        var popup = new ContinueSavePopup();
        var card = new Panel("Card", Style.Sheet)
        {
            Size = new(880, 1270), Y = 10,
            Children =
            [
                popup._picture,
                new Ribbon("CONTINUE/Title", Tone.Coral, Style.Title with { Size = 70 }) { Anchor = Anchor.Top, Pivot = new(.5f), Y = -8, Size = new(720, 124) },
                popup._way,
                new Button("CONTINUE/Continue", Tone.Green) { Name = "Continue", Rect = new(60, 910, 760, 180), Radius = 46, OnClick = popup.Continue },
                popup._end,
            ],
        };
        return new Popup(nameof(UINameType.Page_ContinueSavePopup), card) { popup };
    }

    /// <summary>
    /// Closes the page if the manager takes the run up; otherwise it stays, and the player can
    /// choose again.
    /// </summary>
    public void Continue()
    {
        // Pages that stay open come back with the home.
        if (CombatSaveManager.Continue()) Close();
    }

    public void Abandon()
    {
        // OnStart sets _saveData before _savedCampaign, so a known campaign means that there is a
        // save to report.
        if (_savedCampaign is not null) Globals.TrackRunGivenUp(_savedCampaign, _saveData!);
        // Forgotten at once: a second call still clears the save but doesn't track the same run
        // twice.
        _savedCampaign = null;
        CombatSaveManager.ClearSave();
    }

    protected override void OnStart()
    {
        if (!CombatSaveManager.HasSave)
        {
            // No campaign is remembered yet, so nothing is tracked here.
            AbandonAndClose();
            return;
        }
        _saveData = CombatSaveManager.Load()!;
        var campaign = _savedCampaign = Database.AllCampaigns.First(campaign => campaign.Id == _saveData.CampaignId);
        // Counts the wave to be played next: with 4 reached of 20, the label gets 5 and 20.
        var (wave, waves) = (_saveData.WaveReached + 1, campaign.LevelCount);
        _way.Add(new WaveWay(new("CONTINUE/Wave") { Values = [campaign.LocalizedName, wave, waves] }, wave, waves) { Anchor = Anchor.Stretch });
        Run(async () =>
        {
            await Landscape.Load(ChapterScene.LandscapeOf(campaign));
            var scene = new ChapterScene(campaign, ChapterMood.Asleep) { Nearness = 1.24f };
            _picture.Add(scene);
            scene.Enter(0);
        });
    }

    void End()
    {
        // Won waves don't come back.
        if (_saveData is { WaveReached: > 0 }) _end.Ask();
        else AbandonAndClose();
    }

    void AbandonAndClose()
    {
        Abandon();
        Close();
    }

    void Close() => UINagivator.Instance?.Close(this);
}
