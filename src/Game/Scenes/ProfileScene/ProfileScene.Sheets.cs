/*
 * Fills the profile's sheet layer with four pages: editing the profile, game history, the
 * shareable player card and phone verification. Each starts with Sheet, which makes the page, its
 * scroll body and its header, and hands back page and body; content goes into the body, and a
 * fixed bar of buttons, where there is one, goes on the page itself. Most controls are told apart
 * by node name alone, and some of those names come from constants of the profile controller.
 * Labels for player data are created empty or with a starting value.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;
using static LudoMivel.Game.LudoMivelAAAProfileV3Controller;
using Shape = LudoMivel.Game.ProfilePrototypeGraphic.Shape;

namespace LudoMivel.Game;

public static partial class ProfileScene
{
    static void Sheets(Node layer, ProfileScenePresentation look)
    {
        // The dock height is given twice, here to keep the scroll body clear and again when the
        // bar is made; the two must stay equal or the bar covers the last lines.
        var (page, body) = Sheet(layer, "Edit", "Edit profile", "Make it yours", dock: 80);
        PhotoCard(body.Item("ProfileV3EditAvatarCard").High(118).Slab().Node);
        Details(body.Item("ProfileV3EditCard").SlabColumn(8).Padded(22));
        body.Prose("PrototypeEditPublicNote", "Your name and photo are public. Your bio stays on this device.", 12,
            Font.Regular, Muted).Align = TextAlign.Center;
        page.Footed("PrototypeEditDock", 80).Placed("ProfileV3EditSaveButton", 20, 12, 390, 50)
            .SlabButton("Save changes", gold: true);

        (page, body) = Sheet(layer, "History", "Game History", "Recent results");
        Figures(body.Item("ProfileV3HistorySummary"),
            "ProfileV3HistoryPlayed", "ProfileV3HistoryWon", "ProfileV3HistoryWinRate");
        body.Item("ProfileV3OpenFullHistoryButton").High(50).SlabButton("OPEN FULL GAME HISTORY", gold: true);

        (page, body) = Sheet(layer, "Share", "Player card", "Show your friends who to beat", dock: 116);
        PlayerCard(body.Item("ProfileV3PlayerCard").SlabColumn(12).Padded(24, 24, 24, 30), look);
        body.Prose("PrototypeShareHint", "Your email and phone number are never shared.", 12, Font.Regular, Muted)
            .Align = TextAlign.Center;
        // Its two buttons take 12 to 62 and 66 to 106, which leaves 10 of the 116 below them.
        var dock = page.Footed("PrototypeShareDock", 116);
        dock.Placed("ProfileV3ShareCardButton", 20, 12, 390, 50).SlabButton("Share player card", gold: true);
        dock.Placed("ProfileV3CopyPlayerIdButton", 100, 66, 230, 40).Tappable().Node
            .Filled("Label").Say("Copy player ID", 14, Font.SemiBold, Gold);

        // With no dock, only the body is needed, and it reaches to the bottom of the page.
        var card = Sheet(layer, "PhoneVerify", "Verify phone", "Protect your account").Body
            .Item("ProfileV3PhoneVerifyCard").SlabColumn(14).Padded(22);
        Icon(card.Item("Sign").High(48).Centred("Icon", 44, 44), Shape.Phone, Gold);
        card.Item("ProfileV3PhoneVerifyCopy").High(62).Say("", 15, Font.Regular, White);
        card.Item("ProfileV3PhoneOtpInput").High(54).SlabInput("6-digit code");
        card.Item("ProfileV3PhoneVerifyButton").High(50).SlabButton("Verify", gold: true);
        card.Item("ProfileV3PhoneResendButton").High(46).SlabButton("Resend code");
    }

    /// <summary>
    /// The short name goes into every node name: "Edit" gives ProfileV3EditSheet,
    /// ProfileV3EditScroll and, through Header, ProfileV3EditBackButton and
    /// ProfileV3EditHeaderTitle. Changing it renames them all.
    /// </summary>
    static (Node Page, Node Body) Sheet(Node layer, string name, string title, string kicker, float dock = 0)
    {
        var page = layer.Filled($"ProfileV3{name}Sheet").DesignPage();
        // Set for every sheet, including those without a text field. The frame must already be on
        // the page, so this follows DesignPage.
        page.Get<DesignFrame>()!.RisesAboveKeyboard = true;
        var body = page.PageBody($"ProfileV3{name}Scroll", dock);
        Header(page, "ProfileV3" + name, title, kicker);
        return (page, body);
    }

    static void PhotoCard(Node card)
    {
        // Centred in the card's height: 21 above, 76 for the picture and 21 below make the 118
        // given by the caller.
        var preview = card.Placed("ProfileV3EditAvatarPreview", 21, 21, 76, 76);
        Avatar(preview, "ProfileV3EditAvatarEmoji", 28);
        // The picture can be tapped but shows no pressed look; the button beside it is the visible
        // control.
        preview.Tappable().ShowsState = false;
        card.Placed("Title", 115, 16, 254, 22).Say("Profile photo", 15, Font.SemiBold, White, TextAlign.Left);
        card.Placed("ProfileV3EditPickPhotoButton", 115, 42, 170, 38).SlabButton("Change photo", size: 13);
        card.Placed("ProfileV3EditAvatarNote", 115, 85, 254, 18)
            .Say("JPEG or PNG. A square works best.", 12, Font.Regular, Muted, TextAlign.Left);
    }

    static void Details(Node card)
    {
        card.Prose("Title", "Player details", 16, Font.Bold, White);
        card.Prose("Copy", "Your email, country and device stay locked for your protection.", 13, Font.Regular, Muted);
        Caption(card, "Display name", "PrototypeNameCount", $"0 / {DisplayName.Longest}");
        card.Item(NameInput).High(48).SlabInput("Player");
        Caption(card, "Phone number", "PrototypePhonePrivate", "Private");
        card.Item(PhoneInput).High(48).SlabInput("Phone number").Limit = 20;
        card.Prose("PrototypePhoneHelp", "Start with + and your country code", 12, Font.Regular, Muted);
        Caption(card, "Bio", "PrototypeBioCount", $"0 / {LongestBio}");
        // The limit and the counter above use the same constant, so the number shown is the number
        // enforced.
        card.Item(BioInput).High(88).LinesInput("Tell players about your style").Limit = LongestBio;
    }

    /// <summary>
    /// Both labels fill the same line, one aligned left and one right, so long texts would run into
    /// each other. The right one gets a name of its own because its text may change, as the
    /// counters do; the left is "Label" in every caption.
    /// </summary>
    static void Caption(Node card, string text, string sideName, string side) =>
        card.Item("Caption").High(26).With(line =>
        {
            line.Filled("Label", top: 8).Write(text, 13, Font.SemiBold, White, TextAlign.Left);
            line.Filled(sideName, top: 8).Write(side, 12, Font.Regular, Muted, TextAlign.Right);
        });

    static void PlayerCard(Node card, ProfileScenePresentation look)
    {
        // Needs the surface that SlabColumn gave the card, so it cannot run on a bare node.
        Lighten(card, Shape.PlayerRings);
        card.Item("PrototypeShareBrand").High(20).Write("LUDOMIVEL", 14, Font.Bold, Gold);
        Avatar(card.Item("Portrait").High(110).Centred("ProfileV3ShareAvatar", 92, 92), "ProfileHeadAvatarText", 32);
        card.Item("ProfileV3ShareName").High(34).Say("", 28, Font.Bold, White).Verbatim = true;
        card.Item("PrototypeShareCountry").High(18).Say("", 13, Font.SemiBold, Gold);
        card.Prose("PrototypeShareBio", "", 14, Font.Regular, Muted).Align = TextAlign.Center;
        Figures(card.Item("ProfileV3ShareSummary"),
            "ProfileV3ShareMatches", "ProfileV3ShareWins", "PrototypeShareRateStat");
        // The dashed border is drawn on the row's own node, and Node leads back from the graphic
        // to that row so the label, ID and copy button can be placed in it.
        var code = Icon(card.Item("PrototypeShareCode").High(62), Shape.DashedBorder, Muted.WithAlpha(0.6f)).Node;
        code.Placed("PrototypeShareCodeLabel", 16, 11, 260, 16)
            .Write("PLAYER ID", 11, Font.Bold, Muted, TextAlign.Left);
        code.Placed("PrototypeShareId", 16, 28, 260, 24).Write("", 18, Font.Bold, White, TextAlign.Left);
        // Runs the same copy action as the ID line in the page's hero. The negative offset moves
        // the button inward from the right edge.
        IconButton(code.Hung("PrototypeShareInlineCopy", Anchor.Right, new(-12, 0), new(40)), Shape.Copy)
            .Calling(look.CopyPrototypeId);
    }
}
