/*
 * Adds the drawer's rows that set off single features at will, such as a trait shop or a spawn
 * group by id. AddTrials runs while the drawer is filled and puts its rows into _inRun or _atHome,
 * which decide the scenes they show in. Handlers that need a scene object look it up at the tap
 * and do nothing to it when it is absent.
 */
using Game.Combat;
using Game.EquipmentSystem;
using Game.EventDungeon;
using Game.Talent;

namespace Game.Testing;

// What a run or the home shows by itself only now and then.
public sealed partial class CheatUI
{
    void AddTrials()
    {
        var shop = Number("shop");
        _inRun.Add(Line("Trait shop", shop, Do("Open", () => { if (Whole(shop) is { } id) OpenTraitShop(id); })));
        var group = Number("group");
        _inRun.Add(Line("Spawn", group, Do("Send", () => { if (Whole(group) is { } id) SpawnGroup(id); }), Do("Clear shelf", static () => CounterDropArea.Instance?.RemoveAll()), Do("Jog bin", static () => Scenes.Find<RecyleDropArea>()?.TestPunchScale())));
        _atHome.Add(Line("Offers", Do("Chapter pack", static () => Home?.TestTriggerShowOffer()), Do("No adverts", static () => Home?.TestShowNoAdsOffer()), Do("New dungeon", static () => ModalEventDungeonUnlocked.TestShowEventDungeonUnlock())));
        _atHome.Add(Line("Growth", Do("Log fuses", LogFuses), Do("Waves pay again", ChapterRewardPopup.ClearPlayer), Do("Sew on", ShowSewing),
            Do("One price", ShowOnePrice)));
    }

    static PostHomeOpenScreens? Home => Scenes.Find<PostHomeOpenScreens>();

    static void LogFuses()
    {
        var fuses = new FuseMap();
        fuses.Build();
        fuses.LogFuseMap();
    }

    void ShowSewing()
    {
        CheatTab.Active = false;
        (Scenes.FindObject(static o => o is TalentPanel2 { ActiveInHierarchy: true }) as TalentPanel2)?.TestSpecialAnimation();
    }

    void ShowOnePrice()
    {
        CheatTab.Active = false;
        UINagivator.Instance?.Push<HeroesPanel>(HeroesPanel.ScreenName, 0, static heroes => heroes.TestAutoSize());
    }

    void OpenTraitShop(int id)
    {
        // The shop is inactive until it opens, so the search has to include inactive objects; an
        // unknown id or a shop that is already open ends it here.
        if (Database.GetCombatChestData(id) is not { } data || Scenes.Find<RewardPhaseTraitShop>(includeInactive: true) is not { } shop || shop.Object.ActiveInHierarchy) return;
        CheatTab.Active = false;
        Frame.Run(() => shop.Open(new([data], [], saveOnGetItem: true) { ignoreWaveLimit = true }));
    }

    void SpawnGroup(int id)
    {
        if (FightPhase.Instance is not { InCombat: true } fight || Database.GetSpawnData(id) is null) return;
        CheatTab.Active = false;
        // The id goes in first: the count and the spawn take no argument and work on the group the
        // spawner holds.
        fight.Spawner.SpawnId = id;
        fight.Spawner.CalculateTotalSpawnCount();
        fight.Spawner.Spawn();
    }
}
