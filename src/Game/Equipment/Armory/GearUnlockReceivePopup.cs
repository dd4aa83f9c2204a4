/*
 * Fills a card with one gear's name, text, picture, stars and tag chips. Show pushes the screen
 * and passes the gear to Init, which does the filling, so a popup from Build alone is still blank.
 * Closing goes through DestroyPopup, which also tells the listener.
 */
namespace Game;

/// <summary>A gear that was found: what it is, and around its picture a star for each place where it helps.</summary>
public sealed class GearUnlockReceivePopup : Component
{
    public const string ScreenName = "Page_GearUnlockReceivePopup";

    static readonly Vector2 _starSpacing = new(150);

    readonly Image _gearSpawnImage = new() { IsLifted = true };
    readonly Label _gearDesc = new("", Style.Body with { Size = 38 }) { Width = 720 };
    readonly UiObject _stars = new("Stars") { Size = new(760, 560) };
    readonly Row _tagItems = new("Tags", 12) { Height = 52 };
    readonly PopupCard _card;

    GearUnlockReceivePopup() => _card = new("", close: DestroyPopup) { _stars, _tagItems, _gearDesc };

    public Action? OnPopupClosed { get; set; }

    public static SceneObject Build()
    {
        var popup = new GearUnlockReceivePopup();
        return new Popup(ScreenName, popup._card) { Components = [popup] };
    }

    public static void Show(GearData gear) => UINagivator.Instance?.Push<GearUnlockReceivePopup>(ScreenName, 1, popup => popup.Init(gear));

    public void Init(GearData gear)
    {
        _card.Title.Text = Texts.Get("GEARVIEW/Unlocked", gear.LocalizedName);
        _gearSpawnImage.Key = gear.UiIconPath;
        _gearDesc.Text = gear.LocalizedDescription;
        // Copied to an array first, since destroying children while walking their live lists would
        // disturb the walk.
        foreach (var old in _stars.Children.Concat(_tagItems.Children).ToArray()) old.Destroy();
        _stars.Add(_gearSpawnImage);
        // The offset counts cells of 150. With (1, 0) the picture is 150 * (1 + 2 * 1) = 450
        // square, and a star for place (1, 0) stands at x = 300.
        var offset = gear.GridData.CalculateOffset();
        // As large as the cells that it fills.
        _gearSpawnImage.Size = _starSpacing * (1 + 2 * Math.Max(Math.Abs(offset.X), Math.Abs(offset.Y)));
        // Several skills may name the same cell, which still gets one star.
        foreach (var place in gear.PassiveSkillData.SelectMany(static skill => skill.NearbyPositions).Distinct())
            _stars.Add(new Image("star", 70) { Position = (offset + place.ToVector2()) * _starSpacing });
        foreach (var chip in GearTagConfig.ChipsOf(gear)) _tagItems.Add(chip);
    }

    public void DestroyPopup()
    {
        // The close is asked for before the listener is called.
        UINagivator.Instance?.Close(this);
        OnPopupClosed?.Invoke();
    }
}
