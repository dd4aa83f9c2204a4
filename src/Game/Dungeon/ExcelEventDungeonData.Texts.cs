/*
 * Turns two text keys of the dungeon's row into localized text.
 */
namespace Game.Data;

public partial struct ExcelEventDungeonData
{
    public readonly string LocalizedDisplayName => Texts.Get(Display_Name);
    public readonly string LocalizedBuffDescription => Texts.Get(Buff_Description);
}
