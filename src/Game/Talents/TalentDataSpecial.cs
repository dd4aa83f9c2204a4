/*
 * Takes its progress from track 1, independent of the normal talents.
 */
namespace Game.Talent;

public class TalentDataSpecial : TalentData
{
    public override int Progress => TalentGlobal.DataProvider.GetTalent1Progress();
}
