namespace Game.BattlePass;

/// <summary>How the pass's seasons follow each other.</summary>
public sealed class UnlockChapterCycle : SessionCycle;
