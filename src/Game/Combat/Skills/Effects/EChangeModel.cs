/*
 * Swaps a monster's visible model for another one through a Hex status. Execute checks the
 * monster, lets CreateBuff prepare the hidden model and hands the status to the StatusManager,
 * whose callbacks show, hide and finally destroy it. Death, Cancel and disposal take the status
 * back, which leads to the same end action.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Turns a monster into something else to look at. It goes on as before, and falls as itself.</summary>
public class EChangeModel(EChangeModelParams param) : SafeDisposeable, IEffect, IEffectCancelable
{
    const string HitFeedback = "HitFeedback";

    readonly List<StatusData> _statusDatas = [];
    DisposableBag _disposableBag;

    public float Intensity { get; set; } = 1;

    internal static void Register() => EffectFactory.Register("CHANGEMODEL", static p =>
        new EChangeModel(new(p.EffectSource, p.EffectData.Params.GetString(0), p.EffectData.Params.GetFloat(1))), durationParameter: 1);

    public void Execute(IEffectTarget? target)
    {
        // Monsters that are dead or in god mode keep their looks.
        if (target is not Component component || !component.Exists() || component.Object.Get<EnemyController>() is not { } monster || monster.Unit.health is not { GodMode: false } health || !health.IsAlive()) return;
        if (monster.Object.Get<StatusManager>() is not { } manager) return;
        var status = CreateBuff(monster);
        manager.Apply(status, allowStackSameSource: false, allowSameType: false);
        status.Activate(resetTimer: true);
        _statusDatas.Add(status);
        // Death ends the status early, so that the monster falls in its own shape.
        health.OnDie.Subscribe(_ => status.TakeBack()).AddTo(ref _disposableBag);
    }

    public void Cancel()
    {
        foreach (var status in _statusDatas) status.TakeBack();
        _statusDatas.Clear();
        _disposableBag.Dispose();
        // A disposed bag can't collect subscriptions any more; a new one lets Execute be used
        // again.
        _disposableBag = new();
    }

    protected override void DoDispose() => Cancel();

    StatusData CreateBuff(EnemyController monster)
    {
        var (own, health) = (monster.Unit.Model?.Object, monster.Unit.health);
        var model = Templates.Instantiate(KeeperModel.HexKey + param.ModelPath);
        // Stays hidden until the status is activated.
        model.Active = false;
        monster.Object.Add(model);
        var (ownHit, newHit) = (own?.Find(HitFeedback)?.Get<FeedbackPlayer>(), model.Find(HitFeedback)?.Get<FeedbackPlayer>());
        // A boss keeps its circle: the new model gets a copy with the same radius and position,
        // because the own model is about to be hidden.
        if (own?.Find(BossCircle.Name) is { Active: true } circle)
        {
            var copy = BossCircle.Build(circle.Require<BossCircle>().Radius);
            copy.Position = circle.Position;
            model.Add(copy);
        }
        return new()
        {
            Type = StatusType.Hex, Source = param.Source, Duration = param.Duration > 0 ? param.Duration : float.MaxValue,
            ActivateAction = Show, ResumeEffectAction = Show, PauseEffectAction = Hide, EndAction = () =>
            {
                // Hide has to come first: the own model and its feedback must be back before the
                // death feedback plays.
                Hide();
                model.Destroy();
                if (!health.IsAlive()) health.PlayDeathFeedback();
            },
        };

        void Show()
        {
            model.Active = true;
            model.Get<CharacterModel>()?.PlayMoveAnimation();
            monster.SetModelVisible(false);
            Use(newHit);
        }

        void Hide()
        {
            model.Active = false;
            monster.SetModelVisible(true);
            Use(ownHit);
        }

        void Use(FeedbackPlayer? feedback)
        {
            // Without feedback of its own, a model leaves the current one in use.
            if (feedback is null) return;
            feedback.Stop();
            health.SetDamageFeedback(feedback);
        }
    }
}
