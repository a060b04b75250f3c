namespace LudoMivel.Gallery;

/// <summary>Every member of the pressed-depth family.</summary>
static class DepthShelves
{
    static readonly Color Coal = Color.Hex("#15171C"), Honey = Color.Hex("#FFD400");

    public static void Build(Node wall)
    {
        var plain = new Shelf(wall, "Cards", 300, 96);
        Member<Button3D>(plain, "Raised");
        Member<LudoMivelButton3D>(plain, "General");
        Member<LudoMivelDropdown3D>(plain, "Dropdown field");
        Member<LudoMivelMivelPayControl3D>(plain, "Airtime");
        Member<LudoMivelWalletControl3D>(plain, "Wallet");
        Member<LudoMivelMivelShopControl3D>(plain, "Coin pack");
        Member<LudoMivelMivelPaySubmitButtonVisualLock>(plain, "Buy airtime");
        Member<LudoMivelWalletReviewButton3D>(plain, "Review").Get<Picture>()!.Color = Honey;
        var profile = Member<LudoMivelProfileControl3D>(plain, "Profile");
        profile.AnimateCardColors = false;

        var chosen = new Shelf(wall, "One of each pair is chosen", 216, 84);
        Pair<LudoMivelWalletAmountChip3D>(chosen, "Amount", "50", "100");
        Pair<LudoMivelHistoryControl3D>(chosen, "History", "Games", "Money");
        Pair<LudoMivelNotificationControl3D>(chosen, "Notices", "All", "Unread");
        Pair<LudoMivelNotificationControl3D>(chosen, "Pager", "1", "2", pager => pager.ConfigureRuntimePagerDefaults());
        Pair<LudoMivelNotificationFilterControl3D>(chosen, "Filter", "Today", "Week");
        Pair<LudoMivelNotificationFilterControl3D>(chosen, "Raised", "Wins", "Losses", Raise);

        Classic(new Shelf(wall, "Classic", 216, 130));
        var cards = new Shelf(wall, "Lobby and shop", 460, 170);
        ModeCard(cards.Place("mode card").PlainButton("DuelCardButton", "Duel", Coal).Node);
        Shop(cards.Place("tabs follow their pages").Filled("MivelShopHighVisPanel"));

        var locks = new Shelf(wall, "Locks", 180, 80);
        Lock<LudoMivelClassicStaticVisualLock>(locks, "Classic");
        Lock<LudoMivelEliteStaticVisualLock>(locks, "Elite");
        Lock<LudoMivelMivelShopStaticVisualLock>(locks, "shop");
        Lock<LudoMivelNotificationStaticVisualLock>(locks, "notices");
        Lock<LudoMivelNotificationFilterStaticImageLock>(locks, "notices' filter");
    }

    static T Member<T>(Shelf shelf, string text) where T : PressedDepthControl, new() =>
        shelf.Place(typeof(T).Name.Replace("LudoMivelMivel", "")).PlainButton("Card", text, Coal).Node.Add<T>();

    static void Pair<T>(Shelf shelf, string name, string first, string second, Action<T>? setUp = null)
        where T : SelectableDepthControl, new()
    {
        T[] chips = [Chip(first), Chip(second)];
        chips[0].SetSelected(true);
        foreach (var chip in chips)
            chip.Get<Button>()!.Clicked.Add(() => Array.ForEach(chips, other => other.SetSelected(other == chip)));

        T Chip(string text)
        {
            var chip = shelf.Place(name).PlainButton("Chip", text, Coal).Node.Add<T>();
            chip.UsePersistentSelectedState = true;
            setUp?.Invoke(chip);
            return chip;
        }
    }

    static void Raise(LudoMivelNotificationFilterControl3D chip)
    {
        chip.RaisedSurface = chip.Node.Filled("Face").Surface(SurfaceLook.Navy with { Depth = 0.5f }, takesHits: true);
        chip.RaisedSurface.Node.MoveFirst();
        chip.Get<Picture>()!.Color = Color.Clear;
    }

    static void Classic(Shelf shelf)
    {
        var (isDuel, entry) = (true, 0);
        LudoMivelClassicControl3D[] switches = [Switch("Duel"), Switch("Arena")], entries = [Entry(25), Entry(50)];
        foreach (var i in (int[])[0, 1])
        {
            switches[i].Get<Button>()!.Clicked.Add(() => Show(i == 0, entry));
            entries[i].Get<Button>()!.Clicked.Add(() => Show(isDuel, i));
        }
        Show(isDuel, entry);

        void Show(bool duel, int chosen)
        {
            (isDuel, entry) = (duel, chosen);
            for (var i = 0; i < 2; i++)
            {
                switches[i].SetSelected(isDuel == (i == 0), isDuel: i == 0);
                entries[i].SetSelected(entry == i, isDuel);
            }
        }

        LudoMivelClassicControl3D Switch(string mode) => shelf.Place("switch")
            .PlainButton($"Classic{mode}Switch", mode, Coal)
            .With(card => card.Filled("ClassicSwitchActiveFill").Tint(Color.Clear, corner: 22))
            .Node.Add<LudoMivelClassicControl3D>();

        LudoMivelClassicControl3D Entry(int fee) => shelf.Place("entry")
            .PlainButton($"ClassicEntry_{fee}", $"{fee} GMD", Coal).With(card =>
            {
                card.Filled("ClassicEntryActiveFill").Tint(Color.Clear, corner: 22);
                card.Hung("ClassicEntryCheck", Anchor.TopRight, new(-10), new(32)).Tint(Coal, corner: 10)
                    .With(check => check.Filled("ClassicEntryCheckMark").Write("✓", 26, Font.Bold, Color.Black));
            })
            .Node.Add<LudoMivelClassicControl3D>();
    }

    static void ModeCard(Node card)
    {
        card.Topped("ModeCardTopGlow", 8, down: 10, sides: 40).Tint(Color.White, corner: 4);
        card.Footed("ModeCardBottomGlow", 8, up: 10, sides: 40).Tint(Color.White, corner: 4);
        card.Hung("ModeCornerGlow", Anchor.Right, new(-30, 0), new(60)).Tint(Color.White, corner: 30);
        card.Add<LudoMivelHomeControl3D>();
    }

    static void Shop(Node shop)
    {
        string[] names = ["Packs", "Offers"];
        var pages = Array.ConvertAll(names, name => shop.Footed($"MivelShop{name}Panel", 70)
            .Write($"The page of {name.ToLowerInvariant()}", 30, Font.Regular, AppVisualPalette.Muted).Node);
        pages[1].Hidden();
        foreach (var (i, name) in names.Index())
        {
            var tab = shop.Between("Place", i * 0.52f, 0.5f, 0.48f + i * 0.52f, 1)
                .PlainButton($"MivelShopTab_{name}", name, Coal);
            tab.Node.Carrying<LudoMivelMivelShopTabTextVisual>()
                .Add<LudoMivelMivelShopControl3D>(control => control.UsePersistentSelectedState = true);
            tab.Clicked.Add(() => Array.ForEach(pages, page => page.Active = page == pages[i]));
        }
    }

    static void Lock<T>(Shelf shelf, string name) where T : StaticVisualLock, new() =>
        shelf.Place(name).Tint(Color.Grey, corner: 22).Node.Carrying<Outline>().Carrying<Shadow>()
            .Add<T>(held => held.Look = held.Look.Card == Color.White ? held.Look with { Card = Coal } : held.Look);
}
