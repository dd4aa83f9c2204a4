namespace Game;

/// <summary>A source of rewards that grants them itself.</summary>
public interface IReward
{
    void Reward(int amount, string placement, bool claim, ReceiveRewardsCallBack receivedCallback);
}
