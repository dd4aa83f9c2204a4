namespace Game.Combat;

/// <summary>What a chapter does to gears and Keepers: its weather, and how elements beat each other.</summary>
public sealed class GameplayEnvironmentInfoGroup : Component
{
    const float Size = 60, Gap = 12, FadeTime = .16f;

    readonly UiObject _weather = EnvironmentEffectview.Build(Size), _elements = ElementalCounterView.Build(Size);

    public static UiObject Build()
    {
        var group = new GameplayEnvironmentInfoGroup();
        return new Row("Environment", Gap) { Rect = new(40, 142, 2 * Size + Gap, Size), Align = Anchor.Left, Components = [group], Children = [group._weather, group._elements] };
    }

    protected override void OnStart()
    {
        // A gear's card would leave a strip of them in sight.
        GearInfoPopup.ActiveChanged.Subscribe(_ =>
        {
            Tween.Kill(Object);
            Tween.Fade((UiObject)Object, GearInfoPopup.CoversField ? 0 : 1, FadeTime).Unscaled();
        }).RegisterTo(DestroyToken);
        var campaign = Globals.GetCurrentCampaign()!;
        var view = _weather.Require<EnvironmentEffectview>();
        view.UpdateInfo(campaign);
        _weather.Active = view.HasLevelEfffect;
        // The first chapter has enough to teach.
        _elements.Active = Globals.IsEventDungeonCampaign || campaign.Index > 1;
        if (!_weather.Active || !_elements.Active) return;
        view.Neighbour = Size + Gap;
        // Two leave room for a boss.
        ((UiObject)Object).X -= 28;
    }
}
