/*
 * Collects the run's displayable traits and shows them as a row of round slots; a tap on the row
 * opens the full list. Add only records a trait, so RefreshList must follow before it is seen:
 * that sorts the records, gives each a slot and shrinks the row if it gets too long. The current
 * manager can be reached through Instance from OnCreate to OnDestroy.
 */
namespace Game.Combat;

/// <summary>The traits of this run that have something to show, the best first.</summary>
public class SupportSkillUIManager : Component
{
    const float Tile = 100;
    const int Places = 7;

    readonly List<SupportSkillSlot> _supportSkillSlots = [];
    readonly List<Data> _datas = [];
    int _addTime;

    /// <summary>
    /// A static value would outlive the engine it belongs to, so it is dropped when the engine
    /// changes.
    /// </summary>
    static SupportSkillUIManager() => Engine.Changed += static () => Instance = null;

    public static SupportSkillUIManager? Instance { get; private set; }

    public IReadOnlyList<Data> Datas => _datas;

    public static UiObject Build()
    {
        var row = new Row("Traits", spacing: 20) { Rect = new(90, 36, 900, Tile), Align = Anchor.Center };
        row.Add(new SupportSkillUIManager());
        row.GetOrAdd<PointerEvents>().Clicked += static _ => SkillAcquiredPopup.Open();
        return row;
    }

    /// <param name="automatic">Its last skill that casts by itself.</param>
    public void Add(BuffData buff, SimpleSkill? automatic, List<SimpleSkill> skills)
    {
        // The counter goes up only for traits that are kept, and gives otherwise equal ones the
        // order in which they came.
        if (buff.DisplayOnAcquired) _datas.Add(new(buff, automatic, skills, _addTime++));
    }

    public void RefreshList()
    {
        // The smallest value comes first. With a sorting order of 0, a trait of rarity 2 added
        // fourth has 3 - 2000 = -1997 without a casting skill, and 98003 with one.
        _datas.Sort(static (a, b) => a.CompareValue.CompareTo(b.CompareValue));
        // Runs to the longer of the two lists, so that slots left over from a longer list are
        // switched off and missing ones are made.
        for (var i = 0; i < Math.Max(_datas.Count, _supportSkillSlots.Count); i++)
        {
            if (i >= _datas.Count)
            {
                _supportSkillSlots[i].Object.Active = false;
                continue;
            }
            if (i >= _supportSkillSlots.Count)
            {
                var slot = SupportSkillSlot.Build(Tile, Tile / 2);
                Object.Add(slot);
                _supportSkillSlots.Add(slot.Require<SupportSkillSlot>());
            }
            _supportSkillSlots[i].Object.Active = true;
            _supportSkillSlots[i].UpdateInfo(_datas[i].BuffData.IconName, _datas[i].ActiveSkill, _datas[i].BuffData.Rarity);
        }
        // Up to 7 traits keep full size; 10 shrink the row to .7.
        HudArt.Squeeze(Object, _datas.Count, Places);
    }

    protected override void OnCreate() => Instance = this;

    protected override void OnDestroy()
    {
        // A newer manager may have taken the place already, and must not be cleared by the old
        // one's end.
        if (Instance == this) Instance = null;
    }

    public sealed record Data(BuffData BuffData, SimpleSkill? ActiveSkill, List<SimpleSkill> Skills, int AddedTime)
    {
        /// <summary>First those that need no watching, then the rare ones, then in the order of the table.</summary>
        public float CompareValue => BuffData.GetSortingOrder() + ((ActiveSkill is null ? 0 : 100000) + AddedTime - 1000 * (int)BuffData.Rarity);
    }
}
