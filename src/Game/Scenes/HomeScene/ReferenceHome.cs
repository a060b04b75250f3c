/*
 * Builds the front page of the lobby from fixed coordinates on a grid 430 wide. The static Build
 * makes one short-lived instance, whose section methods place nodes through the shared page, wire
 * their buttons to the home controller or the view, and collect labels with two languages in
 * copies. At the end everything gathered is handed to the view as its Prototype, together with the
 * height of the content. Control, Say, Line and Text are the common ways in; a control or label
 * made without them is missing from the lists or lacks their settings.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;
using Kind = LudoMivel.Game.ActivityPrototypeIcon.Kind;

namespace LudoMivel.Game;

/// <summary>The front page of home, on the grid that is 430 wide.</summary>
sealed class ReferenceHome(HomeReferenceView view, LudoMivelAAAHomeController home)
{
    /// <summary>
    /// Two halves fill the width with a gap between them: Right is 18 + 394 - 191 = 221, the left
    /// half ends at 18 + 191 = 209, and so 12 remain. The margin is 18 on both sides, as 18 + 394 =
    /// 412 of 430.
    /// </summary>
    const float Left = 18, Wide = 394, Half = 191, Right = Left + Wide - Half;

    readonly PrototypePage page = new();
    /// <summary>
    /// Filled by Say and handed to the view with the Prototype, so a label has to go through Say
    /// before that to have its two wordings known there.
    /// </summary>
    readonly List<HomePrototypeLayout.Copy> copies = [];

    /// <summary>
    /// The returned FadeGroup sits on the page's root node, and the caller keeps it as the lobby's
    /// front page.
    /// </summary>
    public static FadeGroup Build(Node content, LudoMivelAAAHomeController home, LobbyPages pages)
    {
        var root = content.Filled("ReferenceHome");
        new ReferenceHome(root.Add<HomeReferenceView>(), home).Build(root, pages);
        return root.Add<FadeGroup>();
    }

    void Build(Node root, LobbyPages pages)
    {
        var safe = root.Filled("ReferenceSafe");
        var scroll = safe.Filled("ReferenceScroll");
        // The clear tint shows nothing but takes hits, so a drag that starts between two cards
        // still lands on the viewport.
        var viewport = scroll.Filled("Viewport").Clipped().Tint(Color.Clear, takesHits: true).Node;
        // The height starts at 0, since it is known only when all sections are placed; it travels
        // to the view as ContentHeight.
        var body = viewport.Topped("Content", 0);
        var (title, salutation, avatar) = Welcome(body);
        var hint = WalletCard(body);
        Games(body);
        MoreGames(body).Calling(pages.ShowCards);
        Services(body);
        // The initializer runs from top to bottom, so Header, Navigation and Sheet add their parts
        // to the page before Boxes, Types, Controls and Surfaces are read below. Keep those three
        // calls above the lists. The lowest box placed in body ends at 742 + 34 = 776, while
        // header and navigation hang in the safe area, outside the scroll, and do not count
        // towards it.
        view.Prototype = new()
        {
            Root = root, Safe = safe.Box, Header = Header(safe), Navigation = Navigation(safe), Info = Sheet(root),
            Scroll = scroll.Add<ScrollView>(list => (list.Viewport, list.Content) = (viewport.Box, body.Box)),
            GreetingTitle = title, Salutation = salutation, Avatar = avatar, BalanceHint = hint,
            Boxes = page.Boxes, Types = page.Types, Controls = page.Controls, Surfaces = page.Surfaces,
            Copies = copies, ContentHeight = page.LowestIn(body),
        };
    }

    Engine.Box Header(Node safe)
    {
        // The header's three buttons are 40 wide and 46 apart, which leaves gaps of 6, and the
        // last ends at 372 + 40 = 412, in line with the cards below.
        var header = safe.Item("ReferenceHeader");
        page.Placed(header, "Wordmark", Left, 31, 168, 32).Show("Brand/wordmark");
        view.Notification = HeaderButton(header, "ReferenceNotification", 280, Kind.Bell)
            .Calling(home.OpenNotifications);
        view.Settings = HeaderButton(header, "ReferenceSettings", 326, Kind.Gear)
            .Calling(() => MoreSettingsRoute.Open(home, more: false));
        view.Menu = HeaderButton(header, "ReferenceMenu", 372, null).Calling(home.ToggleHomeMenu);
        page.Filled(view.Menu.Node, "Bars", 9, 9, 9, 9).Show("Home/menu").Color = Gold;
        // The badge overhangs the bell's 40 by 40 square, 6 above it and 20 + 26 - 40 = 6 to the
        // right. It starts hidden with an empty count.
        view.NoticeBadge = page.Placed(view.Notification.Node, "NoticeBadge", 20, -6, 26, 17).Hidden();
        view.NoticeBadge.Tint(Color.Hex("#E5384B"), corner: 30);
        view.NoticeCount = Text(page.Filled(view.NoticeBadge, "NoticeCount", 0, 3, 0, 3), "", 9, 700, White);
        return header.Box;
    }

    /// <summary>
    /// A null icon leaves the control without one; the menu button uses this and gets its bars as a
    /// picture instead.
    /// </summary>
    Button HeaderButton(Node header, string name, float x, Kind? icon)
    {
        var node = page.Placed(header, name, x, 28, 40, 40);
        return Control(node, 13, icon: icon is { } kind ? Icon(page.Filled(node, "Icon", 8, 8, 8, 8), kind) : null);
    }

    (Label Title, Label Salutation, Label Avatar) Welcome(Node body)
    {
        var profile = page.Placed(body, "ReferenceProfile", Left, 5, 50, 50);
        view.Profile = Control(profile, 25, HomeHue.Gold).Calling(home.OpenProfile);
        var avatar = Text(page.Filled(profile, "Initial"), "", 22, 700, Gold);
        var salutation = Line(body, "ReferenceSalutation", 80, 7, 332, 19, "", 13.5f, 400, Muted);
        var title = Line(body, "ReferenceGreeting", 80, 25, 332, 28, "", 20, 700, White);
        // Verbatim keeps the automatic translation away from these three. They start empty and are
        // returned to Build, which passes them to the view.
        avatar.Verbatim = salutation.Verbatim = title.Verbatim = true;
        return (title, salutation, avatar);
    }

    Label WalletCard(Node body)
    {
        // The whole card opens the wallet, and the two buttons inside it lead elsewhere. They take
        // 12 to 46 and 52 to 86, and so end above the rule at 94; their left edge at 268 is clear
        // of the balance, which ends at 16 + 246 = 262.
        var card = page.Placed(body, "ReferenceWalletCard", Left, 66, Wide, 124);
        Control(card, 20, HomeHue.Navy).Calling(home.OpenWallet);
        Say(Line(card, "WalletCaption", 16, 13, 230, 16, "", 11.5f, 700, Gold), "TOTAL BALANCE", "SOLDE TOTAL")
            .CharacterSpacing = 2;
        // The dash stands until a balance is written, so that an unknown total does not read as
        // zero.
        view.Total = Line(card, "WalletTotal", 16, 30, 246, 38, "—", 28, 700, White);
        var hint = Line(card, "WalletLine", 16, 68, 246, 17, "", 12, 400, Muted);
        page.Placed(card, "Rule", 16, 94, Wide - 32, 1).Tint(Color.White.WithAlpha(0.1f));
        view.Breakdown = Line(card, "WalletBreakdown", 16, 98, Wide - 32, 19, "", 12, 600, Muted);
        view.Deposit = Captioned(page.Placed(card, "ReferenceDeposit", 268, 12, 112, 34), "ADD MONEY", "AJOUTER",
            gold: true).Calling(home.OpenDeposit);
        view.Withdraw = Captioned(page.Placed(card, "ReferenceWithdraw", 268, 52, 112, 34), "WITHDRAW", "RETRAIT")
            .Calling(home.OpenWithdraw);
        return hint;
    }

    /// <summary>
    /// The rows of the page are placed by hand with gaps of 12: 234 + 168 = 402, then 414 + 112 =
    /// 526, then 538 for the wide card and 626 for the services. A change of height in one row
    /// means moving every row below it, in the other methods too.
    /// </summary>
    void Games(Node body)
    {
        Say(Line(body, "ReferenceModeHeading", Left, 201, 180, 26, "", 17, 700, White),
            "Choose your game", "Choisissez votre jeu");
        // Line aligns to the left, so the alignment is turned round afterwards to let the text end
        // at 200 + 212 = 412, the right edge of the cards.
        Say(Line(body, "ReferenceHeadline", 200, 206, 212, 18, "", 12, 400, Muted),
            "Your next move starts here.", "Votre prochain coup commence ici.").Align = TextAlign.Right;
        view.Duel = Match(page.Placed(body, "ReferenceDuel", Left, 234, Half, 168), HomeHue.Red, "duel", "Duel",
            "One rival.\nOne winner.", "Un rival.\nUn gagnant.")
            .Calling(() => EntryReferenceRoute.Open(home, arena: false));
        view.Arena = Match(page.Placed(body, "ReferenceArena", Right, 234, Half, 168), HomeHue.Blue, "arena", "Arena",
            "4 players.\nTop 2 win.", "4 joueurs.\nTop 2 primés.")
            .Calling(() => EntryReferenceRoute.Open(home, arena: true));

        var cup = page.Placed(body, "ReferenceMivelCup", Left, 414, Half, 112);
        view.MivelCup = Side(cup, HomeHue.Gold, "Modes/mivelCup",
            "Global cup.\nCash prizes.", "Coupe mondiale.\nPrix en argent.").Calling(view.OpenMivelCup);
        Line(cup, "Title", 13, 11, 110, 23, "Mivel Cup", 17, 700, White);
        page.Placed(cup, "Go", 13, 79, 24, 24).Show("Home/go");

        var mivel = page.Placed(body, "ReferenceMrMivel", Right, 414, Half, 112);
        view.MrMivel = Side(mivel, HomeHue.Green, "Brand/mivelHappy",
            "Free play.\nHard AI.", "Sans enjeu.\nIA difficile.").Calling(view.OpenMrMivel);
        Line(mivel, "Title", 13, 13, 172, 19, "Practice with Mr Mivel", 14, 700, White);
        // The arrow is tappable in its own right and does the same as the card around it. It is
        // not made by Control, so it has no face and no entry among the page's controls.
        view.PrototypePractice = page.Placed(mivel, "PracticeButton", 13, 79, 24, 24).Show("Home/go").Node.Tappable()
            .Calling(view.OpenMrMivel);
        var badge = page.Placed(mivel, "HardOnlyBadge", 43, 82, 58, 18);
        badge.Tint(Color.Black.WithAlpha(0.35f), corner: 30);
        Say(Text(page.Filled(badge, "HardLabel", 0, 3, 0, 3), "", 9, 700, HomeHue.Green.Light), "HARD", "DIFFICILE");
    }

    /// <summary>
    /// The picture name gets Modes/ put before it here, whereas Side takes a full path because its
    /// pictures come from two folders.
    /// </summary>
    Button Match(Node card, HomeHue hue, string picture, string title, string english, string french)
    {
        var button = Control(card, 20, hue);
        page.Placed(card, "RaysGlow", 4, 2, 183, 124).Show("Home/rays").Color = hue.Light;
        page.Placed(card, "Table", 10, 62, 171, 48).Show("Home/table");
        page.Placed(card, "Picture", 44, -2, 103, 103).Show("Modes/" + picture);
        Line(card, "Title", 14, 104, 130, 26, title, 20, 700, White);
        Say(Line(card, "Description", 14, 129, 130, 32, "", 12, 400, White.WithAlpha(0.85f)), english, french);
        page.Placed(card, "Go", 147, 124, 32, 32).Show("Home/go");
        return button;
    }

    Button Side(Node card, HomeHue hue, string picture, string english, string french)
    {
        var button = Control(card, 18, hue);
        page.Placed(card, "RaysGlow", 92, 22, 98, 88).Show("Home/rays").Color = hue.Light;
        page.Placed(card, "Picture", 121, 38, 66, 66).Show(picture);
        Say(Line(card, "Description", 13, 38, 108, 32, "", 12, 400, White.WithAlpha(0.85f)), english, french);
        return button;
    }

    /// <summary>
    /// The button is returned without an action because only Build has the LobbyPages that it
    /// calls.
    /// </summary>
    Button MoreGames(Node body)
    {
        var card = page.Placed(body, "MoreGamesButton", Left, 538, Wide, 76);
        var button = Control(card, 18, HomeHue.Violet);
        page.Placed(card, "RaysGlow", 210, 1, 160, 74).Show("Home/rays").Color = HomeHue.Violet.Light;
        // The four pictures overlap by 44 - 38 = 6 and alternate between two heights: they start
        // at 198, 236, 274 and 312, and the last ends at 356, just before the arrow at 360.
        foreach (var (place, mode) in ((string[])["classic", "elite", "localCup", "globalCombat"]).Index())
            page.Placed(card, mode, 198 + 38 * place, place % 2 == 0 ? 21 : 11, 44, 44).Show("Modes/" + mode);
        Line(card, "Title", 14, 8, 184, 26, "More games", 19, 700, White);
        Line(card, "Description", 14, 35, 184, 32, "Classic, Elite, cups\nand your daily bonus", 12, 400, Muted);
        page.Placed(card, "Go", 360, 26, 24, 24).Show("Home/go");
        return button;
    }

    void Services(Node body)
    {
        Tile(page.Placed(body, "AcademyButton", Left, 626, Half, 58), "Modes/practice", "Play Free", "Join the academy")
            .Calling(home.OpenPlayFree);
        view.PrototypeRefer = Tile(page.Placed(body, "ReferenceInvite", Right, 626, Half, 58), "Emoji/1f381",
            "Refer & Earn", "Invite friends").Calling(home.OpenReferEarn);
        view.HowTo = Link(page.Placed(body, "ReferenceHowTo", Left, 696, Half, 42), Kind.Dice, "How to play", "Règles")
            .Calling(home.OpenRulesForDuel);
        view.Support = Link(page.Placed(body, "ReferenceSupport", Right, 696, Half, 42), Kind.Info,
            "Help & support", "Assistance")
            .Calling(() => home.OpenSupport(clearRelatedContext: true, preparePanel: true));
        Say(Text(page.Placed(body, "ReferenceResponsibleFooter", 65, 750, 300, 15), "", 12, 400, Muted),
            "18+ · Play responsibly", "18+ · Jouez de manière responsable");
        // A clear tap area of 742 to 776 over a text of 750 to 765, so that the small print is
        // easier to hit. It draws nothing and has no entry among the controls.
        page.Placed(body, "ResponsiblePlayButton", 65, 742, 300, 34).Tappable().Calling(home.OpenResponsiblePlay);
    }

    Button Tile(Node tile, string picture, string title, string line)
    {
        var button = Control(tile, 16);
        page.Placed(tile, "Picture", 8, 10, 38, 38).Show(picture);
        Line(tile, "Title", 51, 10, 136, 20, title, 13.5f, 700, White);
        Line(tile, "Line", 51, 30, 136, 17, line, 12, 400, Muted);
        return button;
    }

    /// <summary>
    /// Icon and caption are built as arguments, so both exist before Control makes the face and
    /// records them with the button.
    /// </summary>
    Button Link(Node link, Kind icon, string english, string french) =>
        Control(link, 14, icon: Icon(page.Placed(link, "Icon", 19, 11, 20, 20), icon),
            label: Say(Line(link, "Caption", 56, 0, 130, 42, "", 13.5f, 600, White), english, french));

    Engine.Box Navigation(Node safe)
    {
        var bar = safe.Item(HomeNames.Navigation);
        // The face reaches 60 below the bar to cover the strip under the safe area, and it takes
        // hits so that a tap between tabs does not fall through to the page.
        page.Filled(bar, "Face", bottom: -60).Tint(Color.Hex("#08162A"), takesHits: true);
        page.Placed(bar, "Edge", 0, 0, 430, 1).Tint(HomeHue.Navy.Rim.WithAlpha(0.6f));
        page.Placed(bar, "Mark", 36, 1, 36, 3).Tint(Gold);
        view.NavHome = Tab(bar, "Home", 0, Kind.Home, "Home", "Accueil").Calling(home.ShowHome);
        view.History = Tab(bar, "History", 1, Kind.History, "History", "Historique").Calling(home.OpenGameHistory);
        view.Refer = Tab(bar, "Refer", 2, Kind.People, "Refer", "Inviter").Calling(home.OpenReferEarn);
        view.NavMivel = Tab(bar, "Mivel", 3, Kind.Filter, "More", "Plus")
            .Calling(() => MoreSettingsRoute.Open(home, more: true));
        return bar.Box;
    }

    Button Tab(Node bar, string name, int place, Kind kind, string english, string french)
    {
        // Four tabs of 107.5 fill the 430 exactly; the last starts at 322.5.
        var tab = page.Placed(bar, "ReferenceNav" + name, 107.5f * place, 2, 107.5f, 58);
        var face = page.Face(tab, takesHits: true);
        // The face is made invisible but still takes the taps for the whole tab, icon and caption
        // included.
        face.PrototypeTop = face.PrototypeBottom = face.PrototypeRim = Color.Clear;
        face.Depth = 0;
        var button = tab.Add<Button>(button => button.TargetGraphic = face);
        var label = Say(Text(page.Placed(tab, "Caption", 0, 34, 107.5f, 17), "", 12, 600, White), english, french);
        var icon = Icon(page.Placed(tab, "Icon", 42, 8, 24, 24), kind);
        // Recorded here and not through Control, because a tab needs Nav and Selected set and has
        // no press feedback. The first tab, Home, is the one selected.
        page.Controls.Add(new(button, face, label) { Icon = icon, Nav = true, Selected = place == 0 });
        return button;
    }

    HomePrototypeLayout.Information Sheet(Node root)
    {
        // Over the button that leads back into a match, which both pages of the lobby share.
        var overlay = view.InfoOverlay = root.Filled(HomePrototypeLayout.OverlayName).Hidden().Whooshing();
        // The overlay gets a drawing order of its own, and with it its own HitTester, so that taps
        // on the sheet are found on this canvas.
        overlay.Add<Canvas>(canvas => (canvas.Order, canvas.HasOwnOrder) = (CanvasOrders.LobbyInformation, true));
        overlay.Carrying<HitTester>();
        var dim = overlay.Filled("InfoDim").Tint(AppVisualPalette.ModalScrim);
        (view.InfoDim = dim.Node.Tappable().Calling(view.CloseInfo)).ShowsState = false;
        var safe = overlay.Filled("InfoSafe");
        // The sheet, its body and its close button get no place here. Their boxes are returned
        // instead, so that the layout can size them to the text.
        var sheet = safe.Item("InfoSheet");
        page.Face(page.Filled(sheet, "Face", bottom: -80), 26, takesHits: true);
        page.Placed(sheet, "Grip", 195, 12, 40, 4).Tint(Muted.WithAlpha(0.4f), corner: 8);
        view.InfoTitle = Line(sheet, "InfoTitle", 21, 36, 388, 32, "", 22, 700, Gold);
        view.InfoBody = page.Write(sheet.Item("InfoBody"), 15, 400, White);
        view.InfoClose = Captioned(sheet.Item("InfoClose"), "Got it", "Compris", gold: true).Calling(view.CloseInfo);
        return new(safe.Box, sheet.Box, view.InfoBody, view.InfoClose.Box, dim);
    }

    Button Captioned(Node node, string english, string french, bool gold = false) => Control(node, 12, gold: gold,
        label: Say(Text(page.Filled(node, "Caption", 4, 0, 4), "", 13, 700, White), english, french));

    /// <summary>
    /// Turns a node into a button: a face that takes the hits, a Button that targets it, press
    /// feedback, and an entry in the page's controls. Without a hue the face keeps the colours it
    /// came with. The face must come first, as the other parts refer to it.
    /// </summary>
    Button Control(Node node, float radius, HomeHue? hue = null, bool gold = false, Label? label = null,
        ActivityPrototypeIcon? icon = null)
    {
        var face = page.Face(node, radius, takesHits: true);
        face.Gold = gold;
        if (hue is not null)
            (face.PrototypeTop, face.PrototypeBottom, face.PrototypeRim) = (hue.Top, hue.Bottom, hue.Rim);
        var button = node.Add<Button>(button => button.TargetGraphic = face);
        node.Add<CardPressFeedback>().Face = face;
        page.Controls.Add(new(button, face, label, gold) { Icon = icon });
        return button;
    }

    /// <summary>A text whose French is cut to fit its card; others are translated by themselves.</summary>
    Label Say(Label text, string english, string french)
    {
        // Switches off automatic translation for this label, which would otherwise compete with
        // the pair recorded on the next line. Callers pass an empty text to Line or Text and leave
        // the wording to that pair.
        text.Verbatim = true;
        copies.Add(new(text, english, french));
        return text;
    }

    /// <summary>
    /// An icon takes no hits, so a tap on it reaches the face of the button beneath.
    /// </summary>
    static ActivityPrototypeIcon Icon(Node node, Kind kind) =>
        node.Add<ActivityPrototypeIcon>(icon => (icon.Shows, icon.TakesHits) = (kind, false));

    Label Line(Node parent, string name, float x, float y, float width, float height, string text, float size,
        int weight, Color color) =>
        Text(page.Placed(parent, name, x, y, width, height), text, size, weight, color, TextAlign.Left);

    Label Text(Node node, string text, float size, int weight, Color color, TextAlign align = TextAlign.Center)
    {
        // Wrapping is off, so a text breaks only where it has a line break of its own, as in the
        // two lines of the Duel card. Markup is off too, and signs are shown as written.
        var label = page.Write(node, size, weight, color, align);
        (label.Text, label.Wrap, label.Markup) = (text, false, false);
        return label;
    }
}
