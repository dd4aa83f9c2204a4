/*
 * Registers the scene of a dungeon run and puts it together from the chapter's scene builder,
 * which gets its own player unit, controller, reward and fight phases and a bag board with the buy
 * slots' parts switched off. Build needs the finished run before it can hang the dungeon's extra
 * widgets beside the gold bar.
 */
using Game.Combat;

namespace Game.EventDungeon;

/// <summary>The scene of a run through a dungeon: that of a chapter, with the dungeon's own bag and rules.</summary>
static class EventDungeonScene
{
    public const string Name = "EventDungeonGameplay";

    public static void Register() => Scenes.Register(Name, Build, GameplayScene.Prepare);

    static SceneObject Build()
    {
        var player = PlayerUnit.Build(static (figure, place) => new EventDungeonPlayerUnit { KickOutTransform = figure, KillingBlowPosition = place });
        var run = GameplayScene.Build<EventDungeonRewardPhase, EventDungeonFightPhase>(new EventDungeonController(), player, Board());
        // Inactive objects are searched too, so the gold bar is found even while hidden; its
        // parent takes in the dungeon's widgets.
        var purse = (UiObject)run.GetInChildren<GoldBar>(includeInactive: true)!.Object;
        purse.Parent!.Add(EventDungeonInfoInGameplay.Build());
        if (GoldCaveGameplayData.IsGoldCave) purse.Parent!.Add(GoldBar.Build((text, icon) => new GoldCaveCoinBar { ValueText = text, Icon = icon, Purse = purse, NoCreateVfx = true }));
        return run;
    }

    static SceneObject Board()
    {
        var board = BagScene.Build([EventDungeonBags.Find(EventDungeonRun.Level?.item.Bag_ID)], new EventDungeonBagNewSlotManager());
        // There is nothing to buy.
        foreach (var part in board.GetInChildren<BuySlotView>()!.Object.Children) part.Active = false;
        return board;
    }
}
