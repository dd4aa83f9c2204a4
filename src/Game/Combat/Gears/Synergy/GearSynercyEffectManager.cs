#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class GearSynercyEffectManager : Component
{
    public void PlayEffects(IBagGridItem item, IReadOnlyList<BagSynercyMap.Data> datas, bool sequenceOther, FeedbackPlayer? feedback, float timeScale) => throw new NotImplementedException();
}
