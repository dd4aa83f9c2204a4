/*
 * Builds the panel that steers a ProvingGround: three pickers over the gear, monster and buff
 * tables, and a row of buttons for bare movements. A picker holds a fixed list and the index of
 * the chosen entry; arrows and search only move that index, and the order buttons pass the entry
 * to the ground. Undress and Clear ignore the entry they are given.
 */
namespace Game.Combat;

/// <summary>Chooses who fights. What is typed into a field finds the first that fits; the arrows go on from there.</summary>
sealed class ProvingControls : Panel
{
    public ProvingControls(ProvingGround ground) : base("Controls", Style.Sheet)
    {
        BlocksHits = true;
        // Gears without a positive group are left out; the levels of a group follow one another.
        var gears = Database.AllGears.Values.Where(static gear => gear.GroupId > 0).OrderBy(static gear => gear.GroupId).ThenBy(static gear => gear.MergeLevel).Select(static gear => ($"{gear.LocalizedName} {gear.MergeLevel}", gear)).ToArray();
        var keepers = Database.AllMonsters.Values.Select(static monster => ($"{monster.Id} {Texts.Get(monster.Name)}", monster)).ToArray();
        var traits = Database.AllBuffs.Values.Select(static buff => ($"{buff.Id} {buff.LocalizedName}", buff)).ToArray();
        Add(new Column(spacing: 10)
        {
            Anchor = Anchor.Top, Y = -18,
            Children =
            [
                new Picker<GearData>("Gear", gears, ("Equip", gear => ground.Equip(gear)), ("Undress", _ => ground.Undress())),
                new Picker<MonsterData>("Keeper", keepers, ("Send", keeper => ground.Send(keeper)), ("Send 8", keeper => ground.Send([.. Enumerable.Repeat(keeper, 8)]))),
                new Picker<BuffData>("Trait", traits, ("Learn", ground.Learn), ("Clear", _ => ground.Clear())),
                Acts(("Recoil", ground.PlayRecoil), ("Slash", ground.PlaySlash), ("Thrust", ground.PlayThrust), ("Attack", ground.TestAttack), ("Move", ground.TestMove), ("Idle", ground.TestIdle)),
            ],
        });
    }

    static Row Acts(params (string Name, Action Do)[] acts)
    {
        var row = new Row(spacing: 10);
        foreach (var (name, act) in acts) row.Add(new Button(name, Tone.Sky, Style.Cost with { Size = 32 }) { Name = name, Size = new(155, 76), OnClick = act });
        return row;
    }

    sealed class Picker<T> : Row
    {
        const float High = 90;

        readonly (string Name, T Value)[] _all;
        readonly TextInput _search;
        int _chosen;

        /// <summary>
        /// The first entry is chosen from the start and shown as the placeholder. Orders take the
        /// chosen entry, so typed text counts only once it is submitted. With an empty list the
        /// buttons do nothing.
        /// </summary>
        public Picker(string name, (string, T)[] all, params (string Name, Action<T> Do)[] orders) : base(spacing: 10)
        {
            _all = all;
            _search = new() { Placeholder = all.Length > 0 ? all[0].Item1 : "", Name = name, Size = new(400, High) };
            _search.Submitted += Search;
            Add(new Button("<", Tone.Sky, Style.Cost) { Size = new(70, High), OnClick = () => Go(-1) });
            Add(_search);
            Add(new Button(">", Tone.Sky, Style.Cost) { Size = new(70, High), OnClick = () => Go(1) });
            foreach (var order in orders)
                Add(new Button(order.Name, Tone.Green, Style.Cost with { Size = 36 }) { Name = order.Name, Size = new(200, High), OnClick = () => { if (_all.Length > 0) order.Do(_all[_chosen].Value); } });
        }

        /// <summary>
        /// Wraps at both ends: with 5 entries, -1 from index 0 gives (0 - 1 + 5) % 5 = 4. A step of
        /// 0 just clears the field and shows the chosen name.
        /// </summary>
        void Go(int by)
        {
            if (_all.Length == 0) return;
            _chosen = (_chosen + by + _all.Length) % _all.Length;
            (_search.Text, _search.Placeholder) = ("", _all[_chosen].Name);
        }

        /// <summary>
        /// Takes the first entry that contains the text, whatever its case, so 12 also fits 112.
        /// Blank text is ignored; without a match the choice stays, but the field is still cleared.
        /// </summary>
        void Search(string text)
        {
            if (text.Trim() == "") return;
            var found = Array.FindIndex(_all, entry => entry.Name.Contains(text.Trim(), StringComparison.OrdinalIgnoreCase));
            if (found >= 0) _chosen = found;
            Go(0);
        }
    }
}
