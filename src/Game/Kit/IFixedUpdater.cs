/*
 * Receives the fixed step from GlobalUpdater between AddListenerFix and RemoveListenerFix.
 */
namespace Game.Tools;

public interface IFixedUpdater
{
    void CustomFixedUpdate(float dt);
}
