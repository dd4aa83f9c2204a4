/*
 * Sends a fallen player to the revive and defeat pages of the dungeons.
 */
using Game.Combat;

namespace Game.EventDungeon;

public sealed class EventDungeonPlayerUnit : PlayerUnit
{
    protected override string GetRevivePopupPage() => nameof(UINameType.Page_EventDungeonRevivePopup);
    protected override string GetDefeatPage() => nameof(UINameType.Page_EventDungeonDefeat);
}
