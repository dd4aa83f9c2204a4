namespace Game;

/// <summary>Tells its label the game's version.</summary>
public sealed class AppVersionText : Component
{
    protected override void OnStart() => ((Label)Object).SetValue(0, typeof(AppVersionText).Assembly.GetName().Version!.ToString(3));
}
