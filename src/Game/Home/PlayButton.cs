/*
 * Shows whether a run can be started and what it costs. The constructor builds the word and the
 * price row once, and UpdateInfo then switches both between locked, free and priced. Call
 * UpdateInfo again whenever the chapter or its lock changes, since nothing here listens for that.
 */
namespace Game;

/// <summary>The loudest button of the game, with the price of a run below its word.</summary>
public sealed class PlayButton : Button
{
    static readonly TextStyle Word = Style.Button with { Size = 92, Lower = Palette.TitleOnGreen };

    static readonly Look Light = static (c, box) => c.Halo(box, Palette.Hex("FFB870").Fade(.8f), 46, 36);

    readonly Label _word = new("HOME/Play", Word) { Anchor = Anchor.StretchMiddle, Height = 110, Margin = new(24, 0) };
    readonly Image _costIcon = new("", 58);
    readonly Label _cost = new("", Style.Cost);
    readonly Row _price;

    public PlayButton() : base(Tone.Green)
    {
        (Name, Size, Radius, Cooldown) = ("Play", new(488, 192), 46, .5f);
        _price = new("Price", 8) { Anchor = Anchor.Bottom, Y = 20, Children = [_costIcon, _cost] };
        Add(_word);
        Add(_price);
    }

    public void UpdateInfo(Campaign chapter, bool locked)
    {
        Interactable = !locked;
        Look = locked ? null : Light;
        // A locked chapter counts as having no cost, and so does an empty cost list. Of several
        // costs the first alone is shown.
        var cost = locked ? null : chapter.PlayResourceCost.FirstOrDefault();
        _price.Active = cost is not null;
        _word.Text = locked ? "HOME/Locked" : "HOME/Play";
        // Without a price the word drops from 34 to 6, nearer the middle of the button.
        _word.Y = cost is null ? 6 : 34;
        if (cost is null) return;
        _costIcon.Key = Database.GetResource<CurrencyData>(cost.Id)?.IconName;
        _cost.Text = cost.Value.ToString(CultureInfo.InvariantCulture);
    }
}
