using Game.Combat;

namespace Game.EventDungeon;

/// <summary>Which level of a dungeon is played, and which of its rounds.</summary>
public sealed class EventDungeonInfoInGameplay : Component
{
    readonly Label _levelTxt = new("", Letters) { Wraps = false }, _roundTxt = new("", Letters) { Wraps = false };
    int _shownWave = -1;

    static TextStyle Letters => Style.Caption with { Size = 32 };

    /// <summary>Below the gold, and above the next boss.</summary>
    public static UiObject Build()
    {
        var info = new EventDungeonInfoInGameplay();
        return new Row("Level", 30) { Rect = new(690, 112, 362, 40), Align = Anchor.Right, Components = [info], Children = [info._levelTxt, info._roundTxt] };
    }

    protected override void OnStart() => _levelTxt.Text = Texts.Get("ED/Level", Globals.EventDungeonLevel);

    protected override void OnUpdate()
    {
        // The name of a boss needs the room, and so does the page of a gear.
        ((UiObject)Object).Alpha = BossManager.Instance is { HasBoss: true } || GearInfoPopup.CoversField ? 0 : 1;
        if (_shownWave == Globals.Wave) return;
        _shownWave = Globals.Wave;
        _roundTxt.Text = Texts.Get("ED/Round", Globals.Wave + 1, Globals.LevelCount);
    }
}
