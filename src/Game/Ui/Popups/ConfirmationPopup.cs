/*
 * Asks a yes-or-no question in a modal. Build makes the template, and Show pushes it by name and
 * fills in the texts and both actions of that one instance through the load callback, before it
 * starts. Every answer then goes through Choose, which runs the chosen action and closes the
 * modal.
 */
namespace Game;

/// <summary>Asks before something that can't be taken back.</summary>
public sealed class ConfirmationPopup : Component
{
    const float ButtonHeight = 150, TextWidth = 700;

    readonly PopupCard _card;
    readonly Label _descriptionText = new("", Style.Body with { Size = 42, Leading = 1.2f }) { Width = TextWidth };
    readonly Button _continueButton = new("POPUP/Continue", Tone.Gold) { Anchor = Anchor.StretchMiddle, Height = ButtonHeight };
    readonly Button _cancelButton = new("POPUP/Cancel", Tone.Green) { Anchor = Anchor.StretchMiddle, Height = ButtonHeight, Sound = "UI_Popup_Close" };
    Action? _onContinue, _onCancel;

    ConfirmationPopup()
    {
        // The lambdas read the action fields when pressed, not here, so what Show stores later
        // still counts. The cross answers like Cancel, and so does the back key, which clicks the
        // card's close button.
        _card = new("", close: () => Choose(_onCancel));
        _continueButton.OnClick = () => Choose(_onContinue);
        _cancelButton.OnClick = () => Choose(_onCancel);
    }

    /// <param name="title">Title and description are keys of texts.</param>
    /// <returns>Whether it opens; if not, nobody will be asked.</returns>
    public static bool Show(string title, string description, Action? onContinue = null, Action? onCancel = null) =>
        UINagivator.Instance?.Push<ConfirmationPopup>(UINameType.Modal_ConfirmationPopup, 0, popup =>
        {
            popup._card.Title.Text = title;
            popup._descriptionText.Text = description;
            (popup._onContinue, popup._onCancel) = (onContinue, onCancel);
        }) ?? false;

    internal static SceneObject Build()
    {
        var popup = new ConfirmationPopup();
        popup._card.Add(popup._descriptionText);
        popup._card.Add(new Row(spacing: Style.GroupGap) { Anchor = Anchor.StretchTop, Height = ButtonHeight, Children = [popup._cancelButton, popup._continueButton] });
        return new Popup(nameof(UINameType.Modal_ConfirmationPopup), popup._card) { popup };
    }

    /// <summary>
    /// A null action just closes. Closing starts from this component and looks upwards for its own
    /// screen, so a screen that the action opened on top is not the one closed.
    /// </summary>
    void Choose(Action? then)
    {
        then?.Invoke();
        UINagivator.Instance?.Close(this);
    }
}
