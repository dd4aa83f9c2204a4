namespace Game.Testing;

/// <summary>Waves to be played, each from the moment in which it was packed.</summary>
public sealed class TestProfileData
{
    public const int TYPE_MAIN_CAMPAIGN = 0, TYPE_DUNGEON = 1;

    public List<Sub> SaveDatas = [];

    public sealed class Sub
    {
        public int Type;
        /// <summary>Names chapter and wave, or dungeon and level.</summary>
        public CombatSaveData CombatSaveData = new();
    }
}
