namespace Game.Combat;

/// <summary>The rows of a ranking are made once and used again.</summary>
static class GearLogRows
{
    /// <summary>The row at this place, in sight. It is made when there is none yet.</summary>
    public static GearLogItemUI Take(this List<GearLogItemUI> rows, int index, UiObject parent, bool isFull)
    {
        while (rows.Count <= index)
        {
            var added = GearLogItemUI.Build(isFull);
            parent.Add(added);
            rows.Add(added.Require<GearLogItemUI>());
        }
        rows[index].Object.Active = true;
        return rows[index];
    }

    public static void HideFrom(this List<GearLogItemUI> rows, int index)
    {
        for (; index < rows.Count; index++) rows[index].Object.Active = false;
    }
}
