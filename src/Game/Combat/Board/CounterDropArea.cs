#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class CounterDropArea : DropArea
{
    public static CounterDropArea? Instance { get; private set; }

    public List<SceneObject> Items => throw new NotImplementedException();
    public bool DontRefreshPosition { get; set; }
    public bool LockMerge { get; set; }

    public List<Gear> GetAllGears() => throw new NotImplementedException();
    public void RemoveAll() => throw new NotImplementedException();
    public void RemoveAllButNotDestroy() => throw new NotImplementedException();
    public void SafeRefreshItemPositions() => throw new NotImplementedException();
    public void RefreshItemPositions() => throw new NotImplementedException();
    public void RefreshItemPositionsNoAnim() => throw new NotImplementedException();
    public Vector2 GetContainerCenter() => throw new NotImplementedException();
}
