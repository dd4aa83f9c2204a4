namespace Game.Combat;

/// <summary>For controls of a scene that give up the saved run.</summary>
public sealed class GameSaveMethods : Component
{
    public void RemoveCombatSave() => CombatSaveManager.ClearSave();
}
