/*
 * Builds the player's profile page and the shared pieces its sheets are made of. Build creates a
 * hidden panel with its controllers, then the page with header, scroll body and footer, fills the
 * body with the hero, the account card and the identity row, and lastly adds a hidden layer that
 * Sheets fills. The presentation object is made before the content because Hero, Account and
 * Sheets bind their taps to its methods. Texts about the player start empty or as placeholders, in
 * nodes known by name.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;
using Shape = LudoMivel.Game.ProfilePrototypeGraphic.Shape;

namespace LudoMivel.Game;

/// <summary>The player's own page: who they are, their figures, and what protects their account.</summary>
public static partial class ProfileScene
{
    public static readonly SceneEntry Entry = new(SceneNames.Profile, _ => Build());

    /// <summary>
    /// Returns the panel, not the canvas, and leaves it hidden; whoever wants the page seen has to
    /// show it. The scene entry ignores the result.
    /// </summary>
    public static Node Build()
    {
        var canvas = Stage.Canvas("ProfileCanvas");
        var panel = canvas.Filled("ProfilePanel").Hidden().Carrying<LudoMivelAAAProfilePanelController>()
            .Carrying<LudoMivelProfileVerificationFallbackV2_1>();
        canvas.Add<LudoMivelStandaloneHomePanelSceneController>(screen =>
            screen.panelKind = LudoMivelStandaloneHomePanelSceneController.PanelKind.Profile);
        var look = panel.Add<ProfileScenePresentation>();
        var root = panel.Filled("ProfileV3Root");
        var page = root.Filled("ProfileV3MainScreen").DesignPage();
        // By this name the canvas leaves the notch to the page, whose background reaches under it.
        page.Parent!.Name = "ProfileSafeArea";
        // A little into the footer, so that a narrow phone shows the last line whole.
        var body = page.PageBody("ProfileV3Scroll", bottom: DesignWords.FooterHeight - 6);
        page.PageFooter("ProfilePrototypeFooter");
        // Header returns the header node, which lets the share button be placed in it beside the
        // title.
        Header(page, "ProfileV3", "Profile", "Your LudoMivel identity")
            .Placed("ProfileV3ShareButton", 366, DesignWords.HeaderKeyTop, 44, 44)
            .With(share => IconButton(share, Shape.Share));
        page.Footed("ProfileOverviewFooter", 30, up: 6, sides: 20).Hidden().Say("", 13, Font.SemiBold, Gold);

        Hero(body.Item("ProfileV3Hero").SlabColumn(16).Padded(23), look);
        body.Item("ProfilePolishAccountHeading").High(26).With(heading =>
        {
            heading.Filled("Title", 2, top: 8).Write("Account", 16, Font.Bold, White, TextAlign.Left);
            heading.Filled("PrototypePrivateTag", right: 2, top: 8)
                .Write("Only visible to you", 12, Font.Regular, Muted, TextAlign.Right);
        });
        Account(body.Item("ProfileV3IdentityCard").Column().Slab().Node, look);
        // The same row shape as in the account card, but it stands alone in the body and so needs
        // a slab of its own. Wrap is off to keep the caption on one line in a button 86 wide.
        Row(body, "ProfileV3KycRow", Shape.Shield, "Identity / KYC").Slab().Node
            .Hung("ProfileV3KycAction", Anchor.Right, new(-14, 0), new(86, 40))
            .SlabButton("Verify", gold: true, size: 13).Caption()!.Wrap = false;
        body.Prose("PrototypePrivacyHint", "Other players see only your name, photo and country.", 12, Font.Regular,
                Muted)
            .Align = TextAlign.Center;

        Sheets(root.Filled(ProfileSheets.LayerName).Hidden().Whooshing().Carrying<FadeGroup>(), look);
        return panel;
    }

    /// <summary>
    /// The prefix keeps headers apart: "ProfileV3" names the title ProfileV3HeaderTitle,
    /// "ProfileV3Share" names it ProfileV3ShareHeaderTitle. PageHeader's two labels are renamed
    /// here after they are made, so code must look for the new names.
    /// </summary>
    static Node Header(Node page, string prefix, string title, string kicker)
    {
        var header = page.Topped(prefix + "Header", DesignWords.HeaderHeight);
        var (above, below) = header.PageHeader(prefix + "BackButton", buttons: 1);
        (above.Text, above.Node.Name, below.Text, below.Node.Name) =
            (title, prefix + "HeaderTitle", kicker, prefix + "HeaderKicker");
        return header;
    }

    /// <summary>
    /// Takes no hits, so an icon on a button or a tappable row never swallows the press. The
    /// graphic is returned for callers that go on with its node.
    /// </summary>
    static ProfilePrototypeGraphic Icon(Node node, Shape shape, Color color) =>
        node.Add<ProfilePrototypeGraphic>(icon => (icon.Shows, icon.Color, icon.TakesHits) = (shape, color, false));

    static Button IconButton(Node node, Shape shape)
    {
        var button = node.SlabButton("");
        Icon(node.Centred("Icon", 20, 20), shape, Gold);
        return button;
    }

    /// <summary>
    /// Shows "P" until the initials are known; the caller names the label so that each portrait can
    /// be found and filled separately.
    /// </summary>
    static void Avatar(Node frame, string initials, float size)
    {
        var face = frame.Slab(20);
        (face.PrototypeTop, face.PrototypeRim) = (Color.Hex("#2C5480"), Gold);
        frame.Filled(initials).Write("P", size, Font.Bold, White).Verbatim = true;
    }

    /// <summary>
    /// Recolours a surface that is already there: the card must have been made a slab first, or the
    /// lookup gives null and this fails.
    /// </summary>
    static void Lighten(Node card, Shape rings)
    {
        var face = card.Get<ProfileCardSurface>()!;
        (face.PrototypeTop, face.PrototypeRim, face.Radius) = (Color.Hex("#24476B"), Color.Hex("#6386A8"), 22);
        Icon(card.Filled("Rings").Loose(), rings, Color.White);
    }

    /// <summary>
    /// The hero, the history sheet and the player card share this layout and pass different node
    /// names, so each set of figures can be filled by itself. The order is matches, wins, rate, and
    /// only the rate is gold.
    /// </summary>
    static void Figures(Node row, string matches, string wins, string rate)
    {
        row.High(66).Row(8).Figure(matches, "Matches");
        row.Figure(wins, "Wins");
        row.Figure(rate, "Win rate").Color = Gold;
    }

    static void Hero(Node hero, ProfileScenePresentation look)
    {
        Lighten(hero, Shape.HeroRings);
        var head = hero.Item("ProfileV3HeroHead").High(74);
        Avatar(head.Placed("ProfileV3Avatar", 0, 0, 74, 74), "ProfileAvatarText", 26);
        // Starts at 88, which leaves 14 beside the 74 wide portrait.
        var copy = head.Filled("ProfileV3HeroCopy", left: 88);
        copy.Topped("PrototypeEyebrow", 16).Filled("ProfileV3VerifiedLabel")
            .Write("", 11, Font.Bold, Gold, TextAlign.Left);
        copy.Topped("ProfilePlayerName", 34, down: 16).Say("", 25, Font.Bold, White, TextAlign.Left).Verbatim = true;
        // The tap sits on the whole line, so touching the ID text copies it just as the icon does.
        var id = copy.Footed("PrototypeHeroCopyId", 26).Row(7, Alignment.Left)
            .Tappable().Calling(look.CopyPrototypeId).Node;
        id.Item("PrototypeHeroId").Write("", 13, Font.Regular, Muted, TextAlign.Left);
        Icon(id.Item("Copy").Wide(16).Centred("Icon", 16, 16), Shape.Copy, Gold);
        hero.Prose("PrototypeHeroBio", "", 14, Font.Regular, Muted);
        Figures(hero.Item("ProfileV3HeroStats"), "ProfileStatMatches", "ProfileStat_Wins", "ProfileStatWinRate");
        var actions = hero.Item("PrototypeHeroActions").High(46).Row(10);
        // Equal shares split the width in two halves, less the gap of 10 between them.
        actions.Item("ProfileV3EditButton").Share(1).SlabButton("Edit profile", gold: true);
        actions.Item("PrototypePlayerCardButton").Share(1).SlabButton("Player card").Calling(look.OpenPrototypeCard);
    }

    static void Account(Node card, ProfileScenePresentation look)
    {
        Pill(Row(card, "ProfileV3EmailRow", Shape.Mail, "Email"), "ProfileV3EmailValue");
        // Here phone is an area laid over the whole row, not the row itself as device is below.
        // Its label and chevron are children of that area.
        var phone = Row(card, "ProfileV3PhoneRow", Shape.Phone, "Phone number").Filled("ProfileV3PhoneAction");
        phone.Tappable().ShowsState = false;
        // Its right edge is 34 in from the row's, because the chevron takes 14 to 30 and 4 stay
        // free.
        phone.Hung("Label", Anchor.Right, new(-34, 0), new(70, 24)).Say("", 12, Font.Bold, Gold, TextAlign.Right);
        Pill(Row(card, "ProfileCountryRow", Shape.Globe, "Country"), "Value");
        var device = Row(card, "ProfileV3DeviceRow", Shape.Shield, "Authorized Device");
        device.Tappable().Calling(look.OpenPrototypeDevice).ShowsState = false;
        foreach (var row in (Node[])[phone, device])
            Icon(row.Hung("PrototypeChevron", Anchor.Right, new(-14, 0), new(16)), Shape.Chevron, Muted);
        // Runs after the last row is added, and skips the first child so that no line is drawn at
        // the card's top: four rows get three dividers. The dividers go into the rows, so the list
        // being walked does not change.
        foreach (var row in card.Children.Skip(1)) row.Topped("Divider", 1, sides: 14).Tint(White.WithAlpha(0.08f));
    }

    static Node Row(Node list, string name, Shape icon, string title)
    {
        var row = list.Item(name).High(ProfileScenePresentation.RowHeight);
        Icon(row.Hung("Icon", Anchor.Left, new(20, 0), new(26)), icon, Gold);
        // Leaves 62 on the left for the icon, which ends at 20 + 26 = 46, and 106 on the right for
        // a pill reaching 14 + 82 = 96 inward or the identity button reaching 100. A wider control
        // there needs a larger margin.
        var copy = row.Filled("Copy", 62, 6, 106, 14);
        copy.Topped("Title", 21).Say(title, 15, Font.SemiBold, White, TextAlign.Left);
        // Title and Sub have the same names in every row, so a search for them has to start from
        // the row.
        copy.Filled("Sub", top: 23).Say("", 13, Font.Regular, Muted, TextAlign.TopLeft);
        return row;
    }

    /// <summary>
    /// The corner of 13 is half the height of 26, which gives round ends. The given name belongs to
    /// the pill; its text is in the child "Label".
    /// </summary>
    static void Pill(Node row, string name) => row.Hung(name, Anchor.Right, new(-14, 0), new(82, 26))
        .Tint(White.WithAlpha(0.08f), corner: 13).Node.Filled("Label", 6, 2, 6, 2).Say("", 11, Font.Bold, Muted);
}
