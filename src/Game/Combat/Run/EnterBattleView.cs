/*
 * Guards the start of the fight with up to two questions. Enter asks on the buttons themselves if
 * gears would be binned, Continue asks by popup if the bag is empty or holds no weapon, and
 * EnterBattle then sets the flag that WaitForReadyToEnterBattle polls.
 */
namespace Game.Combat;

/// <summary>The way into the fight. It asks before gears on the shelf go to the bin, and before somebody goes without a weapon.</summary>
public class EnterBattleView : Component
{
    const float Letters = 94;

    readonly AskingButton _buttons;
    bool _readyEnterBattle;

    EnterBattleView()
    {
        var plain = new Button(Tone.Green) { Name = "Battle", Radius = 42, Children = [new Image("crossed-swords", 120) { Anchor = Anchor.Left, X = 46, Y = 6 }, BigButton.Words("BATTLE/Enter", "", Letters, 166)] };
        var sure = new Button(Tone.Coral) { Name = "RecycleAndBattle", Radius = 42, Children = [new Image("wastebasket", 112) { Anchor = Anchor.Left, X = 46, Y = 6 }, BigButton.Words("BATTLE/Enter_Sure", "BATTLE/Recycles", 64, 166)] };
        plain.OnClick = Enter;
        sure.OnClick = Continue;
        _buttons = new(nameof(EnterBattleView), plain, sure) { Rect = new(414, 1698, 626, 176) };
        // The view is a component of the buttons it has made, which is why Build hands out the
        // buttons and not the view.
        _buttons.Add(this);
    }

    public event Action? OnEnterBattleEvent;

    public static UiObject Build() => new EnterBattleView()._buttons;

    /// <summary>For test players.</summary>
    public void SetReadyEnterBattle() => _readyEnterBattle = true;
    public void SetButtonVisible(bool visible) => _buttons.Active = visible;

    public async Task WaitForReadyToEnterBattle() => await Frame.Until(() => _readyEnterBattle);

    /// <summary>
    /// Cleared whenever the buttons are switched off, so the next wait needs a fresh press.
    /// </summary>
    protected override void OnDisable() => _readyEnterBattle = false;

    /// <summary>What stands on the shelf would be thrown away: only where there is a bin.</summary>
    internal static bool WouldRecycle(RecyleDropArea? bin) => bin is { Object.ActiveInHierarchy: true } && CounterDropArea.Instance is { Items.Count: > 0 };

    void Enter()
    {
        if (WouldRecycle(Object.Scene!.Root.GetInChildren<RecyleDropArea>())) _buttons.Ask();
        else Continue();
    }

    void Continue()
    {
        // A further press after the decision would otherwise raise the event again. Below, a
        // missing bag counts as an empty one.
        if (_readyEnterBattle) return;
        var gears = Globals.GetBag(1)?.ContentDropArea.Gears ?? [];
        if (gears.Count == 0) ConfirmationPopup.Show("BATTLEEMTYBAG/Popup_Title", "BATTLEEMTYBAG/Popup_content", EnterBattle);
        else if (!gears.Any(static gear => gear.IsWeapon())) ConfirmationPopup.Show("BATTLEEMTYBAG/Unarmed_Title", "BATTLEEMTYBAG/Unarmed_content", EnterBattle);
        else EnterBattle();
    }

    void EnterBattle()
    {
        _readyEnterBattle = true;
        OnEnterBattleEvent?.Invoke();
    }
}
