namespace Game.Combat;

/// <summary>Tells in full who has done what: in a fight, which waits meanwhile, and after the last one.</summary>
public sealed class GearDamagePage : PausePopup
{
    const int MostRows = 9;

    public static void Open() => UINagivator.Instance?.Push(UINameType.Page_GearStatusPopup, layer: 1);

    /// <summary>For the pages that end a run.</summary>
    public static Button BuildButton() => new(Tone.Sky) { Name = "Damage", Rect = new(28, 226, 100, 100), Radius = 30, OnClick = Open, Children = [new Image("crossed-swords", 70) { Y = 4 }] };

    internal static SceneObject Build()
    {
        var page = new GearDamagePage();
        Component board = FightPhase.Instance is { InCombat: true }
            ? new GearDealtDamgeBoard { MaxItems = MostRows, SortBeforeRefresh = true, RefreshOnEnable = true }
            : new GearDealtDamgeBoardOneTime { MaxItems = MostRows, RefreshOnEnable = true };
        var card = new PopupCard("GEARSHOW/Done", close: () => UINagivator.Instance?.Close(page)) { new Column(spacing: 10) { board } };
        return new Popup(nameof(UINameType.Page_GearStatusPopup), card) { ClosesOutside = true, Components = [page] };
    }
}
