/*
 * Builds the lobby page as one scrolling column, whose order on screen is the order of the calls
 * in Build. Fixed captions are written here, while balances, the player's name, the online count
 * and the bonus lines start blank or as placeholders. HeroSlides and ModeCards add their own items
 * to the same column. Build returns the FadeGroup of the scroll, with which the page can be faded
 * as a whole; the column inside carries another one.
 */
namespace LudoMivel.Game;

/// <summary>The page behind "More games": the wallet, the hero, the mode cards and the daily bonus.</summary>
static class CardLobby
{
    /// <summary>
    /// Edge of the square buttons and also the height of the top bar, so the squares fill the bar
    /// from top to bottom.
    /// </summary>
    const float Side = 108;

    static readonly SurfaceLook Face = SurfaceLook.NavyButton with { Radius = 36 };

    public static FadeGroup Build(Node content, LobbyPages pages)
    {
        var scroll = content.Filled("HomeScroll");
        // Scrolling gives back the column inside, not the scroll itself. The name and the marker
        // therefore go on the column, while the FadeGroup returned at the end belongs to the
        // scroll.
        var stack = scroll.Scrolling(spacing: 28).Padded(46, 60, 46, 72);
        stack.Name = HomeNames.Stack;
        stack.Carrying<FadeGroup>().Carrying<LudoMivelAAAFinalPrototypeHomeMarker>();
        TopBar(stack.Item("HomeTopBar").FixedHeight(Side).Row(18), pages);
        stack.Item("WalletRow").FixedHeight(150).Row(25).With(row =>
        {
            Wallet(row.Item("CashWalletButton"), "CASH BALANCE", "Emoji/1f4b0", "#FFF8EA");
            Wallet(row.Item("CoinWalletButton"), "COINS", "Modes/coin", "#08E7C9");
        });
        HeroSlides.Build(stack);
        TitleRow(stack.Item("GridTitleRow").FixedHeight(72));
        ModeCards.Build(stack);
        DailyBonus(stack.Item("DailyBonusCard").FixedHeight(210));
        return scroll.Add<FadeGroup>();
    }

    static void TopBar(Node bar, LobbyPages pages)
    {
        // Icon returns the button it was given, so the motion component lands on the button and
        // not on the picture within.
        Icon(Square(bar, "LobbyBackButton").Calling(pages.ShowFront).Node, ActivityPrototypeIcon.Kind.Back)
            .Add<LudoMivelHomeButtonMotionV1>();
        var chip = bar.Item("ProfileChipButton").Share(width: 1);
        // The chip can be tapped but does not change its look when it is.
        chip.Tappable().ShowsState = false;
        chip.Filled("ProfileChipContent").With(inner =>
        {
            var avatar = inner.Hung("HomeProfileAvatar", Anchor.Left, new(4, 0), new(100));
            avatar.Surface(HomeHue.Gold.Look(50));
            var initial = avatar.Filled("AvatarLetter").Write("", 48, Font.Bold, AppVisualPalette.GoldRim);
            var words = inner.Filled("ProfileChipText", left: 124).Column(0, Alignment.Left);
            words.Item("WelcomeText").High(40)
                .Say("Welcome back", 30, Font.Regular, AppVisualPalette.Muted, TextAlign.Left);
            var name = words.Item("PlayerNameText").High(56).Lettered("", 44, AppVisualPalette.Text, TextAlign.Left);
            (name.Verbatim, name.Markup, name.Overflow, initial.Verbatim) = (true, false, TextOverflow.Ellipsis, true);
            inner.Add<ProfileChipIdentity>(who => (who.PlayerName, who.Initial) = (name, initial));
        });
        var actions = bar.Item("TopActions").Row(18);
        var bell = Icon(Square(actions, "NotificationButton").Node, ActivityPrototypeIcon.Kind.Bell);
        // The chip has to be built before the bell, because the identity component added to it is
        // looked up here and a missing one would throw. The search takes in inactive nodes. The
        // dot starts hidden, and the identity component holds it from here on.
        chip.GetBelow<ProfileChipIdentity>(inactive: true)!.NotifyDot = bell
            .Hung("NotifyDot", Anchor.TopRight, new(-14, -14), new(26)).Hidden().Tint(Color.Hex("#E5384B"), 13).Node;
        Square(actions, "HomeMenuButton").Node.Centred("Bars", 56, 56).Show("Home/menu").Color =
            AppVisualPalette.GoldRim;
    }

    static Button Square(Node parent, string name) => parent.Item(name).FixedSize(Side, Side).Button(Face);

    static Node Icon(Node button, ActivityPrototypeIcon.Kind kind)
    {
        // The icon takes no hits, so a tap on it reaches the button beneath.
        button.Centred("Icon", 60, 60).Add<ActivityPrototypeIcon>(icon =>
            (icon.Shows, icon.Color, icon.TakesHits) = (kind, AppVisualPalette.GoldRim, false));
        return button;
    }

    /// <summary>
    /// Insets run left, bottom, right, top. The picture ends at 30 + 88 = 118, so texts start 20
    /// further on, at 138. In the row's height of 150 the label stands from 84 to 126 and the value
    /// from 22 to 88.
    /// </summary>
    static void Wallet(Node card, string label, string picture, string ink)
    {
        // Equal shares make both wallets the same width, whatever the width of the row.
        card.Share(width: 1).Button(Face);
        card.Hung("WalletCornerGlow", Anchor.Left, new(2, 0), new(146)).Add<Picture>();
        card.Hung("Picture", Anchor.Left, new(30, 0), new(88)).Show(picture);
        card.Filled("Label", 138, 84, 20, 24).Lettered(label, 27, AppVisualPalette.Muted, TextAlign.Left, spacing: 2);
        card.Filled("Value", 138, 22, 20, 62).Lettered("...", 48, Color.Hex(ink), TextAlign.Left);
    }

    static void TitleRow(Node row)
    {
        // Stops 440 short of the right edge: 360 for the pill, and 80 between the two.
        row.Filled("GridTitleText", right: 440).Lettered("Choose your game", 48, AppVisualPalette.Text, TextAlign.Left);
        var pill = row.Hung("OnlineNowPill", Anchor.Right, default, new(360, 60));
        pill.Tint(HomeHue.Green.Bottom, corner: 30);
        // A corner of 9 on a side of 18 makes a circle. It ends at 26 + 18 = 44, and the text
        // starts at 56.
        pill.Hung("OnlineNowDot", Anchor.Left, new(26, 0), new(18)).Tint(Color.Hex("#29D884"), corner: 9);
        pill.Filled("OnlineNowText", 56, 0, 20).Lettered("—", 29, HomeHue.Green.Light);
    }

    static void DailyBonus(Node card)
    {
        card.Surface(HomeHue.Violet.Look(44));
        card.Hung("RaysGlow", Anchor.Left, new(4, 0), new(196)).Show("Home/rays").Color = HomeHue.Violet.Light;
        card.Hung("Gift", Anchor.Left, new(40, 0), new(124)).Show("Emoji/1f381");
        // Title and subtitle stop 290 from the right, clear of the claim button, which takes 240 +
        // 30 = 270. The status line may run on to 30 from the edge, since it ends 52 above the
        // card's foot and the button starts at 61: half of 210, plus 6, less 50.
        card.Filled("BonusTitle", 196, 108, 290, 46).Lettered("Daily Bonus", 44, AppVisualPalette.Text, TextAlign.Left);
        card.Filled("BonusSub", 196, 54, 290, 106).Say("", 30, Font.Regular, AppVisualPalette.Muted, TextAlign.TopLeft);
        card.Filled("DailyBonusStatusText", 196, 16, 30, 158).Lettered("", 27, HomeHue.Violet.Light, TextAlign.Left);
        var claim = card.Hung("DailyBonusClaimButton", Anchor.Right, new(-30, 6), new(240, 100));
        claim.Button(SurfaceLook.GoldButton);
        claim.Filled("ClaimButtonText", 26, 0, 26).Lettered("Claim", 36, AppVisualPalette.Ink);
        claim.Add<LudoMivelHomeButtonMotionV1>();
        // Added last, when the texts and the button it may look up are in place.
        card.Add<LudoMivelDailyBonusCardBinder>();
    }
}
