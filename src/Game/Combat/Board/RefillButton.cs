namespace Game.Combat;

/// <summary>On a seat whose uses are spent: an advert brings some back.</summary>
public sealed class RefillButton : Button
{
    readonly Label _amount = new("", Style.Cost with { Size = 38, Outline = 8 }) { Y = -24 };

    public RefillButton() : base(Tone.Gold)
    {
        (Name, Radius, Active) = ("Refill", 24, false);
        Add(new Image("clapper-board", 52) { Y = 20 });
        Add(_amount);
        Add(new HoverHint("ADVERT/ForUses"));
    }

    public void Show(bool show, int amount)
    {
        Active = show && amount > 0;
        _amount.Text = $"+{amount}";
    }
}
