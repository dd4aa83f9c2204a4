/*
 * Turns the unlock row's name and category keys into localized text.
 */
namespace Game.Data;

public partial struct ExcelEventDungeonUnlockData
{
    public readonly string LocalizedDisplayName => Texts.Get(Display_Name);
    public readonly string LocalizedCategoryName => Texts.Get(Category_Name);
}
