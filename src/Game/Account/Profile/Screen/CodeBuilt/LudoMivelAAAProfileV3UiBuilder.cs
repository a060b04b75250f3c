/*
 * Fills a panel with the profile's node tree: a stretched root, a glow, the scrolling main screen
 * and a hidden layer for sheets. Build is the entry; it passes the page's column to
 * BuildMainScreen, which adds sections from top to bottom and hands the larger cards to helpers of
 * their own. The tables below supply the rows of the identity, badge and action cards. Texts start
 * as placeholders such as "-" and "Loading profile...", and nodes are found again by name, as
 * AnchoredProfile does, so a renamed node is lost to such lookups.
 */
using static LudoMivel.Game.YellowProfileWords;

namespace LudoMivel.Game;

/// <summary>
/// Builds the black and yellow profile on a panel without a page, such as home's own. ProfileScene has its own page;
/// shown in "Legacy.Home.Profile".
/// </summary>
public static partial class LudoMivelAAAProfileV3UiBuilder
{
    static readonly Color PillFill = White.WithAlpha(0.06f), PillInk = Color.Hex("#C5C1B6");

    /// <summary>
    /// Rows appear in this order. The ending of the Pill name decides behaviour: BuildMainScreen
    /// makes names ending in "Action" tappable, here phone and KYC. The country's pill is plainly
    /// named "Value", like the texts in Tiles, so it has to be looked up from its row.
    /// </summary>
    static readonly (string Row, string Glyph, Color Color, string Title, string Pill)[] Identity =
    [
        ("ProfileV3EmailRow", "@", Blue, "Verified Email", "ProfileV3EmailValue"),
        ("ProfileV3PhoneRow", "P", Yellow, "Phone number", "ProfileV3PhoneAction"),
        ("ProfileV3KycRow", "K", Blue, "Identity / KYC", "ProfileV3KycAction"),
        ("ProfileCountryRow", "C", Green, "Country", "Value"),
        ("ProfileV3DeviceRow", "D", Yellow, "Authorized Device", "ProfileV3DeviceValue"),
    ];

    static readonly (string Name, string Glyph, Color Color, string Title)[] Badges =
    [
        ("50Wins", "W", Yellow, "50 Wins"),
        ("Cup", "C", Yellow, "Cup Player"),
        ("PlayFree", "P", Blue, "PlayFree Grad"),
    ];

    /// <summary>
    /// Name becomes the middle of the button's node name: "Security" gives
    /// "ProfileV3SecurityButton".
    /// </summary>
    static readonly (string Name, string Glyph, Color Color, string Title, string Line)[] Actions =
    [
        ("WalletHistory", "W", Green, "Wallet History",
            "Deposits, withdrawals, rewards, refunds, and MivelPay activity."),
        ("Security", "S", Blue, "Security", "Verified email, authorized device, and account protection."),
        ("Support", "H", Yellow, "Support Center", "MivelBot, support tickets, and account-specific help."),
    ];

    /// <summary>
    /// Tests for the root alone, so a tree whose inner nodes were removed still counts as built. A
    /// null panel gives false.
    /// </summary>
    public static bool HasBuiltHierarchy(Node? panelRoot) => panelRoot?.MaybeBelow("ProfileV3Root") is not null;

    public static void Build(Node? panelRoot)
    {
        if (panelRoot == null) return;
        // A second call keeps the existing tree and whatever has been written into it. The old
        // children are copied to an array first, because destroying them changes the list being
        // walked.
        if (!HasBuiltHierarchy(panelRoot))
        {
            // At once: until the frame's end the old texts would be found before the new ones of their names.
            foreach (var old in panelRoot.Children.ToArray()) old.DestroyNow();
            panelRoot.Box.Stretch();
            var root = panelRoot.Filled("ProfileV3Root").Tint(Black, takesHits: true).Node.Carrying<SelfStyled>();
            // The shares run past 1, so part of the oval lies beyond the root's edge.
            root.Between("ProfileV3TopGlow", 0.55f, 0.7f, 1.18f, 1.12f).Oval(Yellow.WithAlpha(0.085f));
            // YellowPage returns the scrolling column rather than the screen, so the sections land
            // under the header and scroll.
            BuildMainScreen(root.Filled("ProfileV3MainScreen")
                .YellowPage("ProfileV3", "YOUR LUDOMIVEL IDENTITY", "Profile", "S", "ProfileV3ShareButton"));
            BuildSheetLayer(root.Filled(ProfileSheets.LayerName).Hidden().Carrying<FadeGroup>());
        }
        // Outside the check on purpose of reach: a tree built by an earlier call passes through
        // here too.
        EnsureEditAvatarUi(panelRoot);
    }

    static void BuildMainScreen(Node page)
    {
        BuildHero(page.Item("ProfileV3Hero").Rounded(Yellow).Clipped().Column(S(16)).Inside(18, 18, 18));
        page.YellowSection("Account Identity");
        var identity = page.Item("ProfileV3IdentityCard").Rounded(Panel, Line).Column();
        foreach (var (row, glyph, color, title, name) in Identity)
        {
            var pill = identity.IconRow(row, glyph, color, title, "").Pill(name, "-", PillFill, PillInk);
            // ProfileV3PhoneAction and ProfileV3KycAction match; the pills ending in "Value" only
            // display.
            if (name.EndsWith("Action")) pill.Tappable();
        }
        page.YellowSection("Referral", "Open Refer & Earn", "ProfileV3ReferButton");
        BuildReferralCard(page.SheetCard("ProfileV3ReferralCard"));
        page.YellowSection("Performance", "View History", "ProfileV3GameHistoryButton");
        BuildPerformanceCard(page.SheetCard("ProfileV3PerformanceCard"));
        page.YellowSection("Player Badges");
        BuildBadges(page.Item("ProfileV3Badges").Row(S(8)).PixelsHigh(112));
        page.YellowSection("Profile Actions");
        var actions = page.Item("ProfileV3ActionsCard").Rounded(Panel, Line).Column();
        // The chevron is added after the row's "Copy", which takes the spare width, and so ends up
        // at the right edge with a fixed width of 20.
        foreach (var (name, glyph, color, title, line) in Actions)
            actions.IconRow($"ProfileV3{name}Button", glyph, color, title, line).Tappable().Node
                .Strong("Chevron", ">", 18, Yellow, TextAlign.Center).Node.Wide(S(20));
        page.Note("Your verified email, registered country, and authorized-device limit are account-protection fields "
            + "and cannot be edited from Profile.");
    }

    static void BuildHero(Node hero)
    {
        // Loose keeps this oval and the overlay out of the hero's column, where they would
        // otherwise take up rows. Being added first, they lie behind the head and the stats.
        hero.Between("HeroShine", 0.7f, 0.53f, 1.1f, 1.12f).Loose().Oval(White.WithAlpha(0.22f));
        hero.Between("HeroPaleOverlay", 0, 0.45f, 1, 1).Loose().Tint(Color.Hex("#FFEB7A").WithAlpha(0.48f), corner: 14);
        // The avatar and the key have fixed widths and the copy takes the rest. On the 358 page
        // the insets leave 358 - 28 - 36 = 294; less 72, 54 and two gaps of 12, the copy gets 144.
        var head = hero.Item("ProfileV3HeroHead").PixelsHigh(72).Beside(12);
        head.Item("ProfileV3Avatar").Boxed(72).Rounded(Dark)
            .Strong("ProfileAvatarText", "P", 27, Yellow, TextAlign.Center).Verbatim = true;
        var copy = head.Item("ProfileV3HeroCopy").Share(1).Column(S(2));
        copy.Strong("ProfileV3VerifiedLabel", "PLAYER", 8, Color.Hex("#6B5400"));
        copy.Item("ProfilePlayerName").PixelsHigh(30).Say("Player", S(23), Font.Bold, Dark, TextAlign.Left)
            .Verbatim = true;
        copy.Strong("ProfilePlayerSub", "Loading profile...", 9, Color.Hex("#665100")).CutToOneLine();
        head.YellowKey("ProfileV3EditButton", "EDIT", 8, new(0.067f, 0.067f, 0.067f, 0.92f), White).PixelsHigh(34)
            .Wide(S(54));
        // Tiles names its texts alike, so a figure is reached through its tile, such as "Value"
        // below "ProfileStatMatches".
        hero.Tiles("ProfileV3HeroStats", 48, new(0.045f, 0.035f, 0.004f, 0.92f), 13, Yellow,
            ("ProfileStatMatches", "MATCHES"), ("ProfileStat_Wins", "WINS"), ("ProfileStatWinRate", "WIN RATE"));
    }

    static void BuildReferralCard(Node card)
    {
        var top = card.Item("ProfileV3ReferralTop").Beside(0);
        // The label takes the spare width, which pushes the status pill to the right.
        top.Strong("Label", "YOUR REFERRAL CODE", 8, Yellow).Node.Share(1);
        top.Pill("ProfileV3ReferralStatus", "ACTIVE", Yellow.WithAlpha(0.1f), Yellow);
        var row = card.Item("ProfileV3ReferralCodeRow").PixelsHigh(52).Rounded(Panel2).Beside(10).Inside(12, 8, 8);
        row.Strong("ProfileReferCodeText", "-", 21, White).Node.Share(1);
        row.YellowKey("ProfileV3CopyReferralButton", "COPY", 8, Yellow, Dark).PixelsHigh(36).Wide(S(64));
        card.Small("ProfileV3ReferralNote", "Share your code with eligible friends. Rewards are credited only after "
            + "the active referral requirements are completed.", 9);
    }

    static void BuildPerformanceCard(Node card)
    {
        // Tiles takes one ink for its whole row, so the green figure is recoloured afterwards.
        card.Tiles("PerformanceRow1", 62, Panel2, 18, White,
                ("ProfileV3DuelWinsStat", "DUEL WINS"), ("ProfileV3ArenaTop2Stat", "ARENA TOP 2"))
            .TextAt("Value")!.Color = Green;
        card.Tiles("PerformanceRow2", 62, Panel2, 18, White,
            ("ProfileV3LocalBestStat", "LOCAL CUP BEST"), ("ProfileV3GlobalBestStat", "GLOBAL BEST"));
        card.Item("ProfileV3WinRateProgress").PixelsHigh(9).Rounded(Color.Hex("#2D2D28"))
            .Filled("ProfileProgressFill").Tint(Yellow);
        var copy = card.Item("ProfileV3ProgressCopy").PixelsHigh(18).Beside(0);
        copy.Strong("Label", "Current win rate", 8, Muted).Node.Share(1);
        copy.Strong("ProfileV3ProgressValue", "-", 8, Muted, TextAlign.Right);
    }

    static void BuildBadges(Node row)
    {
        foreach (var (name, glyph, color, title) in Badges)
        {
            // Equal shares: on the 358 page, 330 less two gaps of 8 leaves about 105 for each of
            // the three badges.
            var badge = row.Item("ProfileV3Badge" + name).Share(1).Rounded(Panel, Line).Column(S(5)).Inside(8, 10, 8);
            badge.Portrait("IconBox", 44, color.WithAlpha(0.1f)).Strong("Glyph", glyph, 16, color, TextAlign.Center);
            badge.Strong("Title", title, 9, White, TextAlign.Center);
            badge.Small("Status", "Locked", 7.5f, TextAlign.Center);
        }
    }
}
