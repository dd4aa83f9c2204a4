#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class EnemyController : Component
{
    public Unit Unit => throw new NotImplementedException();
    public MonsterData MonsterData => throw new NotImplementedException();
    public int PortalFrom { get; set; } = -1;
    public int GoldDrop { get; set; }
    public List<ResourceRewardData> RewardDrops { get; set; } = [];
    public GoldBar? GoldBar { get; set; }
    public Vector2 GoldBarPosition { get; set; }
    public bool CanBeKnockedback => throw new NotImplementedException();
    public double LastKnockbackTime { get; set; }

    public void CheckLastStandByPortal() => throw new NotImplementedException();
    public void SetKnockbackState(bool value) => throw new NotImplementedException();
    public void SetModelVisible(bool visible) => throw new NotImplementedException();
}
