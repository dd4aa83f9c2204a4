/*
 * Shows one piece of equipment and lets the player wear it, take it off, upgrade it or take it
 * apart. Show picks where to push the popup and passes the item to UpdateInfo, which keeps it and
 * builds the whole body from PlayerInfo's present state. Upgrade pays, raises the level and builds
 * the body again, then animates parts that it finds by name. Holding the button repeats Upgrade
 * from a task of this component. Wearing and taking off close the popup.
 */
namespace Game.EquipmentSystem;

/// <summary>A piece of equipment: what it gives, what its family will learn, and what its next level costs.</summary>
public sealed class InfoPopup : Component
{
    /// <summary>
    /// Rows begin at 626, which is 20 below the main stat's well (466 + 140). Each takes 86, of
    /// which 80 are drawn. The hold times are seconds; the reach is how far the pointer may stray.
    /// </summary>
    const float CardWidth = 944, Top = 286, PerkHeight = 86, Head = 626, HoldTime = .45f, HoldPace = .14f, HoldReach = 100;

    readonly Group _content;
    EquipmentData? _data;
    OwnedItemEntity? _owned;
    /// <summary>
    /// The hold last started, kept so that a new press can stop it.
    /// </summary>
    Work? _holding;

    InfoPopup(Group content) => _content = content;

    static PlayerInfo Player => Globals.PlayerInfo;

    public static GameScreen Build()
    {
        var content = new Group("Content");
        var popup = new InfoPopup(content);
        // This button stays inactive; the one to be seen is made with the body, whose size changes
        // with the item.
        return new Popup(nameof(UINameType.Page_EquipmentInfoPopup), content) { ClosesOutside = true, CloseButton = new CloseButton(popup.Close) { Active = false }, Components = [popup] };
    }

    /// <summary>Over whatever the player looks at.</summary>
    /// <param name="owned">Null for an item that is only looked at.</param>
    public static void Show(EquipmentData data, OwnedItemEntity? owned = null)
    {
        if (UINagivator.Instance is not { } navigator) return;
        const string name = nameof(UINameType.Page_EquipmentInfoPopup);
        // Over an open modal it must be a modal itself, else it would lie beneath. Otherwise it
        // goes to the last container that has pages: with pages in 0 and 2, that is 2. With none
        // at all, -1 becomes 0.
        if (navigator.ModalContainer.Modals.Count > 0) navigator.PushModal<InfoPopup>(name, Fill);
        else navigator.Push<InfoPopup>(name, Math.Max(0, Array.FindLastIndex(navigator.PageContainers, static layer => layer.Pages.Count > 0)), Fill);

        void Fill(InfoPopup popup) => popup.UpdateInfo(data, owned);
    }

    public void UpdateInfo(EquipmentData data, OwnedItemEntity? owned)
    {
        (_data, _owned) = (data, owned);
        UpdateInfo();
    }

    /// <summary>
    /// Needs an item from the other overload and does nothing before that. Objects from an earlier
    /// call are destroyed, so don't hold on to them across calls.
    /// </summary>
    public void UpdateInfo()
    {
        if (_data is not { } data) return;
        foreach (var old in _content.Children.ToArray()) old.Destroy();
        // Ranks without a description teach nothing and get no row.
        var perks = data.Group.Where(static rank => rank.AscendSkillDescription != "").ToList();
        var level = Player.GetEquipmentLevelData(data);
        // The first stat is the main one with a well of its own; the rest become rows.
        var otherStats = level?.StatModifiers.Skip(1).ToList() ?? [];
        // Two other stats and three perks make 626 + 5 * 86 + 76 = 1132. Without any, the room of
        // one row is kept, which makes 788.
        var height = Head + Math.Max(1, otherStats.Count + perks.Count) * PerkHeight + 76;
        var isWorn = _owned is not null && Player.IsItemEquipped(_owned);
        // Missing level data counts as the end, so past this check a false value means that level
        // isn't null.
        var isMax = level is null || level.Level >= data.HighestLevel;
        var card = new Panel("Card", Style.Sheet) { Rect = new(68, 0, CardWidth, height), Children = [Picture(data), Level(data, level)] };
        // An item without stats gets no well. The next value is null at the highest level or where
        // the table has no further entry, and then just the present one is shown.
        if (level?.StatModifiers is [var stat, ..]) card.Add(MainStat(data, stat, isMax ? null : data.UpgradeData?.Get(Player.GetEquipmentLevel(data) + 1)?.StatModifiers.FirstOrDefault()));
        for (var i = 0; i < otherStats.Count; i++) card.Add(OtherStat(i, data, otherStats[i]));
        // Perks go on counting after the other stats, so places and stripes continue. A rank above
        // the item's own is locked.
        for (var i = 0; i < perks.Count; i++) card.Add(Perk(otherStats.Count + i, perks[i], isLocked: perks[i].CompareRarity > data.CompareRarity));
        // The card is centred, with 68 left on both sides of its 944. Buttons end 240 below it,
        // within the 260 added here.
        var body = new UiObject("Body")
        {
            Anchor = Anchor.Center, Size = new(1080, height + 260),
            Children =
            [
                card, new Ribbon(data.NameKey, Tone.Rarity((int)data.Rarity), Style.Title with { Lower = Tone.Rarity((int)data.Rarity).Light.Mix(SKColors.White, .45f) }) { Rect = new(170, -50, 740, 112) },
                new CloseButton(Close) { Rect = new(958, -46, CloseButton.Side, CloseButton.Side) },
            ],
        };
        if (isWorn)
        {
            // Fewer than two costs hide the upgrade, as Costs lays out a pair. The button to take
            // off then grows and moves to the middle: 233 + 614 / 2 = 540, half of 1080.
            var canUpgrade = !isMax && level!.UpgradeRequires.Count >= 2;
            if (canUpgrade) card.Add(Costs(level!.UpgradeRequires, height));
            body.Add(new Button("INVENTORY/TakeOff", Tone.Gold, Style.Button with { Size = 56 }) { Name = "TakeOff", Rect = canUpgrade ? new(68, height + 70, 340, 170) : new(233, height + 70, 614, 170), Radius = 42, OnClick = Unequip });
            if (canUpgrade)
            {
                // A short tap goes through OnClick and a long one through Pressed. The hold runs
                // on the popup and not on this button, since the button is destroyed with the body
                // at the first level gained.
                var events = new PointerEvents();
                events.Pressed += _ => UpgradeWhileHeld();
                // The colour shows whether the price can be paid, but tapping works either way:
                // Upgrade decides, and plays the sound for it.
                body.Add(new Button("INVENTORY/Upgrade", level!.UpgradeRequires.IsEnough() ? Tone.Green : Tone.Slate, Style.Button with { Size = 84 }) { Name = "Upgrade", Rect = new(438, height + 70, 574, 170), Radius = 42, OnClick = Upgrade, Sound = null, Components = [events] });
            }
        }
        else if (CanEquip())
        {
            // The word depends on whether the part is taken; Equip handles both cases.
            var equip = new Button(Player.HasAnyEquipmentEquippedAtPart(data.Type) ? "INVENTORY/Swap" : "INVENTORY/Equip", Tone.Green, Style.Button with { Size = 84 }) { Name = "Equip", Rect = new(233, height + 70, 614, 170), Radius = 42, OnClick = Equip };
            if (Player.IsEquipmentBetterThanEquipped(data)) equip.Add(new Badge { Position = new(-20, -14), Size = new(56) });
            body.Add(equip);
        }
        _content.Add(body);
    }

    /// <summary>
    /// Tells apart an owned item from one that is only looked at. Whether it is worn already has
    /// been settled before this is asked.
    /// </summary>
    public bool CanEquip() => _owned is not null;

    /// <summary>Whatever is worn there comes off first, so that each part holds one item.</summary>
    public void Equip()
    {
        if (_owned is { } owned && _data is { } data && !Player.IsItemEquipped(owned))
        {
            if (Player.GetEquippmentEquippedAtPart(data.Type) is { } worn) Player.UnequipItem(worn);
            Player.EquipItem(owned);
        }
        Close();
    }

    public void Unequip()
    {
        if (_owned is not null) Player.UnequipItem(_owned);
        Close();
    }

    public void Upgrade()
    {
        // An item that isn't owned or has no level data ends here without sound or message.
        if (_owned is null || _data is not { } data || Player.GetEquipmentLevelData(data) is not { } level) return;
        var isPaid = level.Level < data.HighestLevel && level.UpgradeRequires.IsEnough();
        DefaultSoundConfig.PlaySound(isPaid ? "UI_Equipment_Upgrade_Available" : "UI_Equipment_Upgrade_NonAvailable");
        if (!isPaid)
        {
            ToastNotification.Show(GameMessageType.Toast, "TALENTVIEW/Toast_NotEnoughResources", 2);
            return;
        }
        // The price belongs to the level being left, so it is paid from the data read before the
        // increase.
        level.UpgradeRequires.Cost("equipment_upgrade");
        Player.IncreaseEquipmentLevel(_owned);
        // The body must be rebuilt before the searches below, which are meant to find the new
        // picture and stat; the old ones are gone.
        UpdateInfo();
        if (_content.Find("Shine") is UiObject picture) UpgradeAnimation.Play(picture);
        if (_content.Find("Stat") is UiObject stat)
        {
            // Starts enlarged and settles back to its normal size.
            stat.Scale = new(1.12f);
            Tween.Scale(stat, 1, .3f).Ease(Ease.OutBack);
        }
    }

    /// <summary>Many levels need no more than one long press.</summary>
    void UpgradeWhileHeld()
    {
        // A new press replaces the old hold, so two never raise levels side by side.
        _holding?.Stop();
        _holding = Run(async () =>
        {
            var place = Input.Position;
            // The first wait is longer, to tell a hold from a tap. Levels come after about .45,
            // .59, .73 and .87 seconds, so one second of holding gives four.
            for (var wait = HoldTime; ; wait = HoldPace)
            {
                // Looks at the pointer in every frame, so letting go counts at once and not after
                // the wait. Unscaled time keeps the pace when the game's time is slowed or
                // stopped.
                for (var end = Time.UnscaledNow + wait; Time.UnscaledNow < end;)
                {
                    await Frame.Next();
                    // Whoever slides off it has changed their mind.
                    if (!Input.Held || Vector2.Distance(Input.Position, place) > HoldReach) return;
                }
                // Checked anew before each level, because the last one changed both price and
                // purse. Ending here also spares the player the refusal that Upgrade would sound
                // and show when the currency runs out.
                if (_data is not { } data || Player.GetEquipmentLevelData(data) is not { } level || level.Level >= data.HighestLevel || !level.UpgradeRequires.IsEnough()) return;
                Upgrade();
            }
        });
    }

    public void Close() => UINagivator.Instance?.Close(this);

    UiObject Picture(EquipmentData data)
    {
        // A rarity level of 2 adds " +2"; 0 adds nothing.
        var rarity = Texts.Upper($"EQMGENERIC/Rarity_{data.Rarity}") + (data.RarityLevel > 0 ? $" +{data.RarityLevel}" : "");
        var picture = new UiObject("Shine", Wallpaper.Shine((int)data.Rarity))
        {
            Rect = new(16, 16, CardWidth - 32, 380),
            Children =
            [
                new Image(data.IconName, 232) { IsLifted = true, Y = -8 },
                new Chip(Texts.Upper(data.Type.GetPartName()), Tone.Plum) { Anchor = Anchor.Left, Pivot = new(.5f), Position = new(170, 56) },
                new Chip(rarity, Tone.Rarity((int)data.Rarity)) { Anchor = Anchor.Right, Pivot = new(.5f), Position = new(-170, 56) },
            ],
        };
        if (data.Tier > 0)
        {
            // The hint becomes a component of the letter first and is told to answer taps after
            // that.
            var hint = EquipmentInfoGeneralUI.ExplainTier();
            picture.Add(new Label("S", new TextStyle { Face = Face.Title, Size = 118, Color = Palette.GoldLight, Lower = Palette.Gold }) { Anchor = Anchor.BottomRight, Pivot = new(.5f), Position = new(-170, 92), Rotation = -6, Components = [hint] });
            hint.AnswerTaps();
        }
        // Needs an owned item that can be reverted. The popup passes itself on, so that it closes
        // too once the item has been taken apart.
        if (_owned is { } owned && data.IsRevertable) picture.Add(new Button(Tone.Sky)
        {
            Name = "TakeApart", Radius = 26, Anchor = Anchor.BottomLeft, Pivot = new(.5f), Position = new(170, 92), Size = new(96),
            OnClick = () => EquipmentRevertPreviewPopup.Show(data, owned, this),
            Children = [new Image("recycling-symbol", 62) { Y = 6 }, new Label("INVENTORY/TakeApart", Style.Caption with { Size = 30 }) { Anchor = Anchor.Bottom, Pivot = new(.5f), Y = -6, Wraps = false }],
        });
        return picture;
    }

    /// <summary>Where its levels end isn't told of an item that its part has left behind.</summary>
    static Row Level(EquipmentData data, EquipmentLevelData? level) => new("Level", 18)
    {
        Rect = new(302, 354, 340, 84), Look = Pill, Align = Anchor.Center, Padding = new(0, 0, 0, 6),
        Children = [new Label(Texts.Get("GENERIC/Level", level?.Level ?? 1), Style.Number with { Size = 46, Color = Palette.GoldLight }), new Label($"/{data.HighestLevel}", Style.Number with { Size = 38, Color = Palette.Lilac }) { Active = level is null || level.Level <= data.HighestLevel }],
    };

    /// <summary>
    /// The name "Stat" given below is what Upgrade looks for, as it does for "Shine" in Picture.
    /// </summary>
    static UiObject MainStat(EquipmentData data, StatModifierData now, StatModifierData? next)
    {
        // Level values are multiplied by the item's own factor. Without a next level the second
        // figure is 0 and serves just to choose the form.
        var (before, after) = (data.GetBaseStatMod() * now.Value, data.GetBaseStatMod() * (next?.Value ?? 0));
        // One form is chosen from both figures and used for both, so they can be compared at a
        // glance.
        var form = FusionGain.FormOf(before, after);
        // The present value is written large when it stands alone and smaller when a better one
        // follows.
        var change = new Row("Change", 26) { Anchor = Anchor.Right, X = -40, Children = [new Label("+" + FusionGain.Write(before, form), Style.Heading with { Size = next is null ? 78 : 58 })] };
        if (next is not null)
        {
            change.Add(new UiObject("Arrow", static (c, box) => c.Arrow(box.MidX, box.MidY, size: 38)) { Size = new(44) });
            change.Add(new Label("+" + FusionGain.Write(after, form), Style.Heading with { Size = 78, Color = Palette.GreenDeep }));
        }
        return new("Stat", Style.Well)
        {
            Rect = new(40, 466, CardWidth - 80, 140),
            Children = [new Image(now.Stat.Icon, 92) { Anchor = Anchor.Left, X = 34 }, new Label(now.Stat.NameLocalized, Style.Quiet with { Size = 40, Align = SKTextAlign.Left }) { Anchor = Anchor.Left, X = 154, Width = 260 }, change],
        };
    }

    /// <summary>What it gives beside its main stat.</summary>
    static UiObject OtherStat(int index, EquipmentData data, StatModifierData stat) => new("OtherStat", index % 2 == 0 ? null : Strip)
    {
        Rect = new(40, Head + index * PerkHeight, CardWidth - 80, PerkHeight - 6),
        Children =
        [
            new Image(stat.Stat.Icon, 62) { Anchor = Anchor.Left, X = 50 },
            new Label(stat.Stat.NameLocalized, Style.Body with { Size = 35, Align = SKTextAlign.Left, Color = Palette.Plum }) { Anchor = Anchor.Left, X = 132 },
            new Label(StatModifierData.Write(data.GetBaseStatMod() * stat.Value), Style.Heading with { Size = 46, Align = SKTextAlign.Right }) { Anchor = Anchor.Right, X = -40 },
        ],
    };

    /// <summary>What comes with a rank of the family. What is still to come stands behind a lock.</summary>
    static UiObject Perk(int index, EquipmentData rank, bool isLocked)
    {
        var rarity = (int)rank.Rarity;
        // Rows with an odd index get a shaded strip. After two other stats the first perk has
        // index 2 and stays plain.
        return new("Perk", index % 2 == 0 ? null : Strip)
        {
            Rect = new(40, Head + index * PerkHeight, CardWidth - 80, PerkHeight - 6),
            Children =
            [
                new UiObject("Rank", (c, box) =>
                {
                    c.Block(box, Tone.Rarity(rarity), box.Width / 2, 5, 4, shadow: false);
                    c.Icon(isLocked ? "locked" : "star", box.MidX, box.MidY - 2, 38);
                })
                { Anchor = Anchor.Left, X = 50, Size = new(62) },
                new Label(rank.AscendSkillDescription, Style.Body with { Size = 35, Leading = 1, Align = SKTextAlign.Left, Color = isLocked ? Palette.CreamInk.Fade(.75f) : Palette.Plum }) { Anchor = Anchor.Stretch, Margin = new(132, 0, 200, 0) },
                new Label($"EQMGENERIC/Rarity_{rank.Rarity}", Style.Number with { Size = 34, Color = Tone.Rarity(rarity).Deep, Align = SKTextAlign.Right }) { Anchor = Anchor.Right, X = -40 },
            ],
        };
    }

    static Row Costs(List<ResourceRequireData> costs, float height)
    {
        // Lies across the card's lower edge: 50 of its 84 are above it and 34 below, which leaves
        // 36 to the buttons.
        var row = new Row("Costs", 60) { Rect = new(162, height - 50, 620, 84), Look = Pill, Align = Anchor.Center, Padding = new(0, 0, 0, 6) };
        // There is room for two; further costs aren't shown here, though Upgrade charges the whole
        // list.
        foreach (var cost in costs.Take(2)) row.Add(new GearCurrencyView(cost));
        return row;
    }

    /// <summary>
    /// Shared by the level and the costs; half the height as radius gives round ends.
    /// </summary>
    static readonly Look Pill = static (c, box) => c.Block(box, Tone.Plum, box.Height / 2, 6);

    static void Strip(SKCanvas c, SKRect box)
    {
        using var shade = Paints.Fill(Palette.CreamWell.Fade(.55f));
        c.DrawRoundRect(box, 24, 24, shade);
    }
}
