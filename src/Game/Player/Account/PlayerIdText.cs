/*
 * Writes the player's id into a label once, at the start, and lets an optional button copy it. The
 * clipboard gets the bare id, without the text that Format puts around it.
 */
namespace WendleServices;

/// <summary>Shows the player's id, for support, and copies it.</summary>
public class PlayerIdText : Component
{
    public required Label Text { get; init; }
    public string Format { get; init; } = "Id: {0}";
    public Button? CopyButton { get; init; }

    protected override void OnStart()
    {
        Text.Text = string.Format(CultureInfo.InvariantCulture, Format, PlayerService.PlayerId);
        if (CopyButton is not null) CopyButton.OnClick += Copy;
    }

    static void Copy()
    {
        Engine.Current.Platform.Clipboard = PlayerService.PlayerId;
        ToastNotification.Show(GameMessageType.Toast, "SETTING/IdCopied", 2);
    }
}
