using Game.CodedAnimation;

namespace Game.Combat;

/// <summary>All that follows when a monster falls, whoever drove it: it tumbles off, leaves its gold, and is counted.</summary>
public sealed class MonsterDeath
{
    const string DropGoldSound = "Sound_Monster_DropGold";

    // Held for a moment, then off with a spin.
    static readonly MoveRotateScaleAnimation Usual = new()
    {
        _postionDelay = .04f, _positionDuration = .42f, _positionByMin = new(1.8f, .3f), _positionByMax = new(2.2f, .7f), _positionEase = Ease.OutCubic,
        _rotateDelay = .04f, _rotateDuration = .42f, _rotateTo = -360, _rotateEase = Ease.OutQuad, _scaleDelay = .16f, _scaleDuration = .3f, _scaleEase = Ease.InBack,
    };
    static readonly MoveRotateScaleAnimation Boss = new()
    {
        _postionDelay = .25f, _positionDuration = .7f, _positionByMin = new(1.8f, .2f), _positionByMax = new(2.2f, .5f), _positionEase = Ease.OutCubic,
        _rotateDelay = .25f, _rotateDuration = .7f, _rotateTo = -360, _rotateEase = Ease.InOutQuad, _scaleDelay = .45f, _scaleDuration = .5f, _scaleEase = Ease.InBack,
    };

    Sequence? _sequence;

    static MonsterDeath() => Engine.Changed += static () => GoldOnItsWay = 0;

    /// <summary>Dropped, and not yet in the purse.</summary>
    public static int GoldOnItsWay { get; private set; }

    public void Play(EnemyController monster)
    {
        // What still flies aims at where it fell, and not after the figure that tumbles off.
        if (monster.Object.Get<TargetPoint>()?.Point is { } aim) aim.SetParent(monster.Object);
        if (monster.Unit.Model is { } model)
        {
            model.PlayDieAnimation();
            // It falls as it stood when it was hit.
            model.SetSpeed(0);
            _sequence = (monster.IsBoss ? Boss : Usual).Animate(model.Object, monster.Rotator ?? model.Object, model.GetRendererTransform());
            _sequence.Link(model.Object);
        }
        DropGold(monster);
        DropRewards(monster);
        var sounds = monster.MonsterData.DeathSfxs;
        if (sounds.Count > 0) DefaultSoundConfig.PlaySound(sounds[ViewRng.Range(0, sounds.Count)]);
        MonsterKilledEvent.Trigger(monster);
    }

    public void Stop() => _sequence?.Kill();

    static void DropGold(EnemyController monster)
    {
        // A boss takes all that the wave still had; whoever falls after it finds nothing left.
        if (monster.IsBoss) monster.GoldDrop += IRunHost.Current?.TakeRemainGold() ?? 0;
        var (gold, bar) = (monster.GoldDrop, monster.GoldBar);
        if (gold <= 0) return;
        GoldOnItsWay += gold;
        CoinFX.CreateCombatVariant(monster.Object.WorldPosition, monster.GoldBarPosition, () =>
        {
            GoldOnItsWay -= gold;
            Globals.PlayerInfo.ReceiveResource(ResourceId.CombatGold, gold, Globals.RewardPlacement);
            if (bar.Exists()) bar.PlayImpactFX();
        });
        DefaultSoundConfig.PlaySound(DropGoldSound);
    }

    static void DropRewards(EnemyController monster)
    {
        var (drops, bar, at) = (monster.RewardDrops, monster.GoldBar, monster.Object.WorldPosition);
        foreach (var drop in drops)
        {
            if (drop.Id == ResourceId.CombatGold)
                CoinFX.CreateCombatVariant(at, monster.GoldBarPosition, () =>
                {
                    drops.Reward(Globals.RewardPlacement);
                    if (bar.Exists()) bar.PlayImpactFX();
                });
            else if (drop.IsVisualAvailable(out var visual)) ItemDropFX.CreateCombatVariantWitCustomIcon(at, visual.IconName);
        }
        if (drops.Count > 0) DefaultSoundConfig.PlaySound(DropGoldSound);
    }
}
