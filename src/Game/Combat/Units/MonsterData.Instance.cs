#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game;

// How a monster comes into being.
public partial class MonsterData
{
    public SceneObject CreateInstance(SceneObject modelPrefab, int level, Unit target, float spawnAtkScale, float spawnHpScale) => throw new NotImplementedException();
}
