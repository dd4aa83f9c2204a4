/*
 * Watches the keys each frame, but only at home and while no text is being typed, so digits meant
 * for a field do not switch screens. Key 4 runs Ways[3], since the keys count from 1.
 */
namespace Game.Testing;

/// <summary>The digits lead to the screens of the home, and R builds it anew.</summary>
public sealed class TestNavigator : Component
{
    static readonly Action[] Ways =
    [
        static () => Globals.GoToBattleScreen(), static () => Globals.GoToInventory(), static () => Globals.GoToEquipmentFuse(),
        static () => Globals.GoToTalent(), static () => _ = Globals.GoToShop(), static () => _ = Globals.GoToEquipmentGachaChest(),
    ];

    protected override void OnUpdate()
    {
        if (!Globals.IsHomeNow() || Ui.IsTyping) return;
        for (var i = 0; i < Ways.Length; i++)
            if (Input.WasPressed($"{i + 1}")) Ways[i]();
        if (Input.WasPressed("R")) AdditiveSceneLoader.LoadScene(Scenes.Active.Name, LoadingSceneSettings.Default);
    }
}
