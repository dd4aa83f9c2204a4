namespace Game.Talent;

public class TalentDataSpecial : TalentData;
