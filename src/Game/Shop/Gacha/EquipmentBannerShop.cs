namespace Game.Shop;

/// <summary>The chests that hold one part of the uniform only, one at a time. The shop remembers which was seen last.</summary>
public sealed class EquipmentBannerShop : UiObject
{
    // So much of the arrows lies on the chest that the window cuts none of them.
    const float Inwards = 16;
    const string GachaIndexPrefsKey = "EquipmentBannerShop_LastIndex";

    readonly GachaData[] _validGachaDatas = [.. Database.GachaDatas.Where(static chest => chest.Type == ChestType.ShopBanner).OrderBy(static chest => chest.ChestId)];
    int _currentGachaIndex;

    public EquipmentBannerShop() : base("Banners")
    {
        Size = new(1008, GachaChest.Tall);
        var last = Preferences.GetInt(GachaIndexPrefsKey);
        _currentGachaIndex = last >= 0 && last < _validGachaDatas.Length ? last : 0;
        Show();
    }

    void Turn(int way)
    {
        _currentGachaIndex = (_currentGachaIndex + way + _validGachaDatas.Length) % _validGachaDatas.Length;
        Preferences.Set(GachaIndexPrefsKey, _currentGachaIndex);
        Show();
    }

    void Show()
    {
        foreach (var old in Children.ToArray()) old.Destroy();
        if (_validGachaDatas.Length == 0) return;
        Add(new GachaChest(_validGachaDatas[_currentGachaIndex]));
        Add(Arrow("Previous", Anchor.Left, 0, -1));
        Add(Arrow("Next", Anchor.Right, 180, 1));
    }

    Button Arrow(string name, Anchor side, float turn, int way) => new(Tone.Gold)
    {
        Name = name, Anchor = side, Pivot = new(.5f), X = side == Anchor.Left ? Inwards : -Inwards, Size = new(76, 92), Radius = 26, OnClick = () => Turn(way),
        Children = [new UiObject("Arrow", (c, box) => c.Arrow(box.MidX, box.MidY, turn == 0 ? 180 : 0, 36)) { Size = new(44), Y = 4 }],
    };
}
