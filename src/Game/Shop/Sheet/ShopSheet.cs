/*
 * Puts the shop together and keeps it current. The constructor lays out the column once, with most
 * sections still empty; Refresh then empties and refills them from the current offers. The nested
 * Clock drives this: it refreshes when the sheet is enabled, and in a late update once something
 * has changed, and each second it renews countdowns and badges. A purchase does not touch the
 * sections itself but sets _dirty, and the next late update rebuilds them.
 */
namespace Game.Shop;

/// <summary>The shop's tab: an awning with the sections, below it shelves that scroll.</summary>
public sealed class ShopSheet : GameScreen
{
    readonly ScrollArea _scrollView = new("Scroll View") { Anchor = Anchor.Stretch, Margin = new(0, ShopNavigation.Top + 100, 0, NavigationBar.BarHeight) };
    readonly Column _sections = new("Sections", 24) { Padding = new(0, 96, 0, 80) };
    /// <summary>
    /// The sections that Refresh empties and fills again. The chests and the chapter packs are not
    /// among them and keep their objects.
    /// </summary>
    readonly List<(Column Section, Action<Column> Fill)> _fillable = [];
    readonly ChapterPackShop _chapterPacks;
    readonly ShopNavigation _awning;
    /// <summary>
    /// Labels inside the timed sections. They are destroyed with their section, so this list must
    /// be emptied at each refresh.
    /// </summary>
    readonly List<(Label Text, RefreshType Period)> _clocks = [];
    /// <summary>
    /// Setting _dirty rather than refreshing at once turns several changes in a frame into one
    /// rebuild, and keeps a button from being destroyed inside its own handler.
    /// </summary>
    bool _dirty, _isOnline;
    /// <summary>
    /// Day, connection and language as of the last refresh; a difference from the present calls for
    /// a new one.
    /// </summary>
    DateTime _today;
    string _language = "";

    public ShopSheet() : base(nameof(UINameType.Sheet_Shop))
    {
        // The keeper has to come first and TopUp second: the awning takes the column's second
        // child for the top of the page.
        _sections.Add(Keeper());
        AddSection("TopUp", static (shop, section) => shop.Shelves(section, ShopCategory.TopUp));
        AddSection("TimedPack", static (shop, section) => shop.TimedPacks(section));
        AddSection("ValuePack", static (shop, section) => shop.Packs(section));
        _sections.Add(_chapterPacks = new(Buy));
        var chests = new Column("EquipmentChest", 20) { Heading("SHOP/Chests") };
        chests.Add(new EquipmentBannerShop());
        foreach (var chest in Database.GachaDatas.Where(static chest => chest.Type == ChestType.Standard).Reverse()) chests.Add(new GachaChest(chest));
        _sections.Add(chests);
        AddSection("TopUpGold", static (shop, section) => shop.Shelves(section, ShopCategory.TopUpGold, "SHOP/Gold"));
        AddSection("Tickets", static (shop, section) => shop.Shelves(section, ShopCategory.TopUpAds, "SHOP/Tickets"));
        AddSection("WishingPacks", static (shop, section) => shop.Shelves(section, ShopCategory.Wish, "SHOP/Wishes"));
        AddSection("Privilege", static (shop, section) => shop.Privileges(section));
        _scrollView.Add(_sections);
        Add(_scrollView);
        Add(_awning = new(_scrollView, _sections));
        // Clock comes last, because its refresh uses the chapter packs and the awning.
        Add(new Clock(this));
    }

    public void ShowSection(string name) => _awning.ShowCategory(name);

    void AddSection(string name, Action<ShopSheet, Column> fill)
    {
        var section = new Column(name, 20);
        _fillable.Add((section, column => fill(this, column)));
        _sections.Add(section);
    }

    void Refresh()
    {
        // Cleared before the filling starts, so a change reported meanwhile still leads to another
        // refresh.
        _dirty = false;
        (_today, _isOnline, _language) = (NetworkTime.Today, NetworkTime.HasInternetConnection, Texts.Language);
        _clocks.Clear();
        foreach (var (section, fill) in _fillable)
        {
            foreach (var old in section.Children.ToArray()) old.Destroy();
            fill(section);
        }
        _chapterPacks.GetLastestPack();
        // New countdown labels are empty; without this they could stay so until the next second.
        UpdateClocks();
    }

    /// <summary>Without any offer there is no heading either.</summary>
    void Shelves(Column section, ShopCategory category, string heading = "")
    {
        var offers = ShopOffers.Of(category);
        section.Active = offers.Count > 0;
        if (heading != "") section.Add(Heading(heading));
        // One line for the whole section as soon as a single offer needs the store while its till
        // is closed.
        if (offers.Exists(static pack => !ShopOffers.IsInReach(pack))) section.Add(new Label("SHOP/Offline", Style.Caption with { Size = 34 }) { Size = new(ShopCells.Width, 70) });
        // Seven offers make shelves of three, three and one.
        foreach (var row in offers.Chunk(3)) section.Add(ShopCells.Shelf(row, Buy));
    }

    void TimedPacks(Column section)
    {
        // Asked once, then split by period. The heading stays when a period is sold out, so its
        // countdown still tells when new packs come. A timed pack with RefreshType None would
        // appear under no heading.
        var offers = ShopOffers.Of(ShopCategory.TimedPack);
        foreach (var (period, name) in new[] { (RefreshType.Daily, "SHOP/Today"), (RefreshType.Weekly, "SHOP/Week"), (RefreshType.Monthly, "SHOP/Month") })
        {
            var packs = offers.FindAll(pack => pack.RefreshType == period);
            var heading = Heading(name);
            var clock = new Label("", Style.Number with { Size = 30 }) { Anchor = Anchor.Stretch, Margin = new(20, 0, 20, 4), Wraps = false };
            heading.Add(new UiObject("Note", Style.Pill) { Anchor = Anchor.Right, Size = new(420, 56), Children = [clock] });
            _clocks.Add((clock, period));
            section.Add(heading);
            foreach (var pack in packs) section.Add(ShopCells.Offer(pack, Buy));
            if (packs.Count == 0) section.Add(new Label("SHOP/SoldOut", Style.Caption with { Size = 34 }) { Size = new(ShopCells.Width, 70) });
        }
    }

    void Packs(Column section)
    {
        section.Add(Heading("SHOP/Packs"));
        foreach (var pack in ShopOffers.Of(ShopCategory.ValuePack)) section.Add(ShopCells.Offer(pack, Buy));
    }

    void Privileges(Column section)
    {
        section.Add(Heading("SHOP/Passes"));
        var player = Globals.PlayerInfo;
        foreach (var id in new[] { GlobalConfigs.PackIdCardMonthly, GlobalConfigs.PackIdCardLifeTime, GlobalConfigs.PackIdMidasMonthly, GlobalConfigs.PackIdMidasLifeTime })
            if (Database.AllShopPacks.GetValueOrDefault(id) is { IsActive: true } pack && pack.IsUnlocked()) section.Add(SubscriptionPackItem.Build(pack, Buy, () => _dirty = true));
        // The bundle brings both cards for life, so it is offered only while neither is running;
        // owning one is enough to hide it. Monthly cards do not matter here.
        if (Database.AllShopPacks.GetValueOrDefault(GlobalConfigs.PackIdCardNMidasBundle) is { IsActive: true } bundle && bundle.IsUnlocked() && bundle.CanPurchasedToday() && !player.IsSubscribed(player.SubscriptionIdCardLifeTime) && !player.IsSubscribed(player.SubscriptionIdMidasLifeTime)) section.Add(ShopCells.Offer(bundle, Buy));
    }

    void Buy(ShopPackData pack, Button button) => OneTrade.Try(() => this.Require<Clock>().Begin(async () =>
    {
        // Locked while the purchase is awaited, so that a second tap cannot start another.
        button.Interactable = false;
        // Taken before the await: a refresh in the meantime may destroy the button, and the
        // rewards still need a place to fly from. The same refresh is why IsDestroyed is checked
        // afterwards.
        var place = button.Middle;
        var isBought = await ShopOffers.Buy(pack);
        if (!button.IsDestroyed) button.Interactable = true;
        DefaultSoundConfig.PlaySound(isBought ? "UI_Purchase" : "UI_ButtonClick_Negative");
        if (isBought)
        {
            OneTrade.Done();
            _dirty = true;
        }
        else if (!pack.IsIap) ToastNotification.Show(GameMessageType.Toast, "TALENTVIEW/Toast_NotEnoughResources", 1.5f);
        // Top-ups tell nothing by themselves, and parcels open by themselves.
        if (isBought && pack.Category is ShopCategory.TopUp or ShopCategory.TopUpGold or ShopCategory.TopUpAds) Deliver(pack.RewardPack, place);
    }));

    /// <summary>What has a bar on the screen flies there.</summary>
    static void Deliver(RewardPack bought, Vector2 from)
    {
        // All or nothing: if a single reward has no bar on the screen, the popup shows the whole
        // pack and nothing flies.
        if (bought.Rewards.All(static reward => Globals.TryGetCurrencyBarPosition(reward.Id, out _))) DataAsset.Load<FlyToBarProfile>(nameof(FlyToBarProfile)).Delivery(bought.Rewards.Select(reward => (reward.Id, reward.Value, from)));
        else RewardReceivedPopup.Show(bought);
    }

    void UpdateClocks()
    {
        _awning.UpdateBadges();
        foreach (var (text, period) in _clocks)
        {
            var left = ShopRefreshTime.LeftOf(period);
            // From a full day on, days and hours, as 2 and 5; below that hours, minutes and
            // seconds, as 3, 04 and 05. Hours is the part beyond whole days, so nothing is counted
            // twice.
            text.Text = left.Days > 0 ? Texts.Get("SHOP/NewInDays", left.Days, left.Hours) : Texts.Get("SHOP/NewIn", left.Hours, left.Minutes.ToString("00", CultureInfo.InvariantCulture), left.Seconds.ToString("00", CultureInfo.InvariantCulture));
        }
    }

    // ---- who minds the shop ----

    static UiObject Keeper() => new("Keeper")
    {
        Size = new(1080, 150),
        Children =
        [
            new Image("parcel", 184) { Anchor = Anchor.BottomLeft, Position = new(76, -12) },
            new SpeechBubble("SHOP/Keeper") { Rect = new(280, 8, 764, 120) },
        ],
    };

    static UiObject Heading(string name) => new("Heading") { Size = new(ShopCells.Width, 64), Children = [new Label(name, Style.Caption with { Size = 52 }) { Anchor = Anchor.Left, X = 12 }] };

    sealed class Clock(ShopSheet shop) : Component
    {
        double _next;

        /// <summary>
        /// Lets the sheet start asynchronous work on this component.
        /// </summary>
        public void Begin(Func<Task> work) => Run(work);

        /// <summary>
        /// Notes the time at which the cards were offered; the first such time is kept apart from
        /// the latest.
        /// </summary>
        protected override void OnStart() => Globals.PlayerInfo.SetSubscriptionShown();

        protected override void OnEnable()
        {
            // Changes made while the sheet was disabled were not heard, so everything is read
            // anew. The handler is taken off again in OnDisable, or each enabling would add
            // another.
            shop.Refresh();
            Globals.PlayerInfo.OnResourceChangedEvent += OnResourceChanged;
        }

        protected override void OnDisable() => Globals.PlayerInfo.OnResourceChangedEvent -= OnResourceChanged;

        protected override void OnLateUpdate()
        {
            // The refresh comes before LightTab, so the tabs are judged by the new sections in the
            // same frame.
            if (shop._dirty || shop._today != NetworkTime.Today || shop._isOnline != NetworkTime.HasInternetConnection || shop._language != Texts.Language) shop.Refresh();
            shop._awning.LightTab();
            // Unscaled time keeps the countdowns going when game time is slowed or stopped.
            if (Time.UnscaledNow < _next) return;
            _next = Time.UnscaledNow + 1;
            shop.UpdateClocks();
        }

        void OnResourceChanged(OwnedResourceEntity resource, int change) => shop._dirty = true;
    }
}
