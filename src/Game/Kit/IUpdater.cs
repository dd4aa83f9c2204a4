namespace Game.Tools;

public interface IUpdater
{
    /// <param name="dt">Seconds of game time; 0 while the game stands still.</param>
    void CustomUpdate(float dt);
}
