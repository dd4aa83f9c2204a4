/*
 * Lists the run's traits as tiles in a grid, with a panel below that explains the one last tapped.
 * Open pushes the screen and Build makes it; each time it is enabled, the base class stops the
 * game and the grid is filled afresh from the player's received buffs. Each tile's click leads to
 * Explain, which fills the panel.
 */
namespace Game.Combat;

/// <summary>The traits that were gathered in this run. A tap on one tells what it does.</summary>
public sealed class SkillAcquiredPopup : PausePopup
{
    const float CardSize = 138;
    const int InRow = 5;

    readonly List<ItemTile> _skillAcquiredList = [];
    readonly Grid _skillPanelContent = new("Traits", InRow, new(CardSize), new(19, 26)) { Align = Anchor.Top };
    readonly Label _title = new("", Style.Heading with { Size = 42 }), _description = new("", Style.Body with { Size = 34 });
    readonly Panel _buffInfoPopup;

    SkillAcquiredPopup() => _buffInfoPopup = new("Info", Style.Well)
    {
        Anchor = Anchor.StretchTop, Height = 190,
        Children = [new Column(spacing: 6) { Anchor = Anchor.Stretch, Margin = new(24, 16), Children = [_title, _description] }],
    };

    public static void Open() => UINagivator.Instance?.Push(UINameType.Modal_SkillAcquired);

    internal static SceneObject Build()
    {
        var popup = new SkillAcquiredPopup();
        var card = new PopupCard("GEARSHOW/Traits", close: () => UINagivator.Instance?.Close(popup)) { popup._skillPanelContent, popup._buffInfoPopup };
        return new Popup(nameof(UINameType.Modal_SkillAcquired), card) { ClosesOutside = true, Components = [popup] };
    }

    /// <summary>
    /// Rebuilds the grid from nothing, so it can be called again at will. The number of columns
    /// follows the number of tiles within 1 to InRow: 3 traits give 3 columns, 8 give 5, and none
    /// still gives 1.
    /// </summary>
    public void ShowSkillAcquired(IReadOnlyCollection<BuffData> acquiredBuffs)
    {
        // The old tiles leave the scene before the list forgets them; the list is the only record
        // here of which tiles to destroy.
        foreach (var card in _skillAcquiredList) card.Destroy();
        _skillAcquiredList.Clear();
        // Buffs that aren't meant for display are left out here, so the text for no traits can
        // appear even when some buffs were received.
        foreach (var buff in acquiredBuffs.Where(static buff => buff.DisplayOnAcquired).OrderByDescending(static buff => buff.DisplayOrder))
        {
            var card = new ItemTile(buff.IconName, (int)buff.Rarity) { Name = "Trait" };
            card.OnClick = () => Explain(buff, card);
            _skillPanelContent.Add(card);
            _skillAcquiredList.Add(card);
        }
        // A few stand in the middle.
        _skillPanelContent.Columns = Math.Clamp(_skillAcquiredList.Count, 1, InRow);
        (_title.Text, _description.Text) = ("", _skillAcquiredList.Count > 0 ? "GEARSHOW/TapTrait" : "GEARSHOW/NoTraits");
    }

    protected override void OnEnable()
    {
        // The base class takes the pause here and gives it back in OnDisable, so an override must
        // go on calling it.
        base.OnEnable();
        ShowSkillAcquired(Globals.GetPassiveManager(1)?.ReceivedBuffs ?? []);
    }

    void Explain(BuffData buff, ItemTile card)
    {
        (_title.Text, _description.Text) = (buff.LocalizedName, buff.LocalizedDescription);
        // Brings a punch that still runs to its end, so that quick taps start from the panel's
        // resting scale and don't add up.
        Tween.Complete(_buffInfoPopup);
        Tween.PunchScale(_buffInfoPopup, .04f, .18f);
        Tween.PunchScale(card, .08f, .18f);
    }
}
