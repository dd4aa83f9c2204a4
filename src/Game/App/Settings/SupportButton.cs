/*
 * Opens the support page, with an empty argument, when its button is clicked.
 */
namespace Game;

public sealed class SupportButton : Component
{
    protected override void OnStart() => ((Button)Object).OnClick += static () => Brelvo.OpenSupportPage("");
}
