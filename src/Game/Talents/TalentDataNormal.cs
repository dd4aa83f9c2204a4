/*
 * Takes its progress from track 0, which Learn raises for this type.
 */
namespace Game.Talent;

public class TalentDataNormal : TalentData
{
    public override int Progress => TalentGlobal.DataProvider.GetTalent0Progress();
}
