namespace Game.Talent;

public class TalentDataNormal : TalentData;
