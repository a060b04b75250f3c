/*
 * Builds the sheets that lie over the profile page: edit, history, share and phone verification.
 * BuildSheetLayer makes all four in one layer, but the edit sheet's photo card comes only from
 * EnsureEditAvatarUi, which needs the sheet to exist first. No button gets an action here and the
 * texts are starting values, so other code reaches these nodes by name. Renaming a node means
 * changing the code that looks it up.
 */
using static LudoMivel.Game.LudoMivelAAAProfileV3Controller;
using static LudoMivel.Game.YellowProfileWords;

namespace LudoMivel.Game;

public static partial class LudoMivelAAAProfileV3UiBuilder
{
    /// <summary>
    /// Shared by the builder and by HasEditAvatarUi, so the check looks for the very names that are
    /// built.
    /// </summary>
    const string PhotoCard = "ProfileV3EditAvatarCard", PickPhoto = "ProfileV3EditPickPhotoButton";

    /// <summary>
    /// A card or button that is switched off counts as missing, which makes EnsureEditAvatarUi
    /// build the card anew.
    /// </summary>
    public static bool HasEditAvatarUi(Node root) =>
        root.MaybeBelow(PhotoCard) is { Active: true } && root.MaybeBelow(PickPhoto) is { Active: true };

    /// <summary>Gives an edit sheet a new photo card where it has none that works.</summary>
    public static void EnsureEditAvatarUi(Node? panelRoot)
    {
        // Does nothing without a panel, an edit sheet or its scroll content, or when a working
        // card is there. Repeated calls therefore leave a good card alone.
        if (panelRoot?.MaybeBelow(ProfileSheets.Edit) is not { } sheet || HasEditAvatarUi(sheet)
            || sheet.MaybeBelow("ProfileV3EditScroll")?.MaybeBelow("Content") is not { } content) return;
        // The old card goes first, so that there are never two under one name and a lookup cannot
        // find the dead one.
        sheet.MaybeBelow(PhotoCard)?.DestroyNow();
        // The new card takes the edit card's place in the order and so comes before it. If there
        // is no edit card, it goes to index 0, the top of the content.
        BuildEditAvatarCard(content.SheetCard(PhotoCard)).SiblingIndex =
            sheet.MaybeBelow("ProfileV3EditCard")?.SiblingIndex ?? 0;
    }

    static void BuildSheetLayer(Node layer)
    {
        // The layer takes hits itself, so a tap beside a sheet's controls does not reach the page
        // below.
        layer.Tint(Black, takesHits: true);
        BuildEditSheet(layer.Filled(ProfileSheets.Edit)
            .YellowPage("ProfileV3Edit", "PUBLIC PLAYER IDENTITY", "Edit Profile", "OK",
                "ProfileV3EditHeaderSaveButton"));
        BuildHistorySheet(layer.Filled(ProfileSheets.History)
            .YellowPage("ProfileV3History", "RECENT RESULTS", "Game History", "F", "ProfileV3HistoryFilterButton"));
        // This builder gets a card, since everything on the sheet fits in one. The edit and
        // history builders get the page, because they add more than one piece to it.
        BuildShareSheet(layer.Filled(ProfileSheets.Share)
            .YellowPage("ProfileV3Share", "SHARE YOUR PROFILE", "Player Card").SheetCard("ProfileV3PlayerCard"));
        layer.Filled(ProfileSheets.Phone).YellowPage("ProfileV3PhoneVerify", "ACCOUNT PROTECTION", "Verify phone")
            .SheetCard("ProfileV3PhoneVerifyCard").With(card =>
            {
                // Built empty, so the sheet says nothing about the code until a text is written
                // under this name.
                card.Small("ProfileV3PhoneVerifyCopy", "", 12);
                card.YellowEntry("ProfileV3PhoneOtpInput", "VERIFICATION CODE", "000000", 6);
                card.PrimaryKey("ProfileV3PhoneVerifyButton", "VERIFY");
                card.SecondaryKey("ProfileV3PhoneResendButton", "Resend code");
            });
    }

    /// <summary>
    /// Puts the three entry fields and the save button in one card and the note on the page below
    /// it. The photo card is not made here.
    /// </summary>
    static void BuildEditSheet(Node page)
    {
        var card = page.SheetCard("ProfileV3EditCard");
        card.Strong("Title", "Editable profile details", 15, White);
        // What this text calls locked has no field in the card; only the name, phone and bio can
        // be entered.
        card.Small("Copy", "Your display name and player bio can be changed. Verified email, country, and device "
            + "authorization remain locked.", 9.7f);
        card.YellowEntry(NameInput, "DISPLAY NAME", "Player", 24);
        card.YellowEntry(PhoneInput, "PHONE NUMBER", "Start with + and your country code", 20);
        card.YellowEntry(BioInput, "PLAYER BIO", "Tell players about your style", 60);
        card.PrimaryKey("ProfileV3EditSaveButton", "SAVE PROFILE");
        page.Note(
            "Profile names may be reviewed or changed when they violate community, impersonation, or safety rules.");
    }

    /// <summary>
    /// Fills the empty card it is given and returns the same node, so that the caller can set its
    /// place among the others.
    /// </summary>
    static Node BuildEditAvatarCard(Node card)
    {
        card.Strong("Title", "Profile photo", 15, White, TextAlign.Center);
        // The clip shape trims the gradient to the portrait. The preview can be tapped as well as
        // the button below, so both need an action from outside.
        var preview = card.Portrait("ProfileV3EditAvatarPreview", 96, Yellow).Carrying<ClipShape>().Tappable().Node;
        // The gradient covers the whole preview, so it must not take hits, or it would catch the
        // taps meant for the preview.
        preview.Filled("ProfileV3EditAvatarGradient").Add<LudoMivelAAAHomeVerticalGradient>(shine =>
            (shine.TopColor, shine.BottomColor, shine.TakesHits) = (Color.Hex("#FFF5D6"), Color.Hex("#8A4C00"), false));
        // Verbatim is set here and on the share sheet's initial and name, which stand for the
        // player's own text, and not on the fixed wording.
        preview.Strong("ProfileV3EditAvatarEmoji", "P", 36, Dark, TextAlign.Center).Verbatim = true;
        card.YellowKey(PickPhoto, "Change photo", 12, Yellow.WithAlpha(0.14f), Yellow).PixelsHigh(46);
        card.Small("ProfileV3EditAvatarNote", "Tap Change photo to pick a gallery image for your avatar.", 9.2f,
            TextAlign.Center);
        return card;
    }

    static void BuildHistorySheet(Node page)
    {
        // Each pair is a node name and its label. The numbers are not known here and have to be
        // written to the tiles by name.
        page.SheetCard("ProfileV3HistorySummaryCard").Tiles("ProfileV3HistorySummary", 64, Panel2, 12, White,
            ("ProfileV3HistoryPlayed", "PLAYED"), ("ProfileV3HistoryWon", "WON"),
            ("ProfileV3HistoryWinRate", "WIN RATE"));
        var card = page.SheetCard("ProfileV3RecentHistoryCard");
        card.Strong("Title", "Recent results", 15, White);
        // The sheet lists no matches itself; this text and the button below send the player to the
        // full history.
        card.Small("ProfileV3HistoryEmpty",
            "Open the full Game History to load match-by-match results and filters.", 10,
            TextAlign.Center).Node.PixelsHigh(70);
        card.PrimaryKey("ProfileV3OpenFullHistoryButton", "OPEN FULL GAME HISTORY");
    }

    static void BuildShareSheet(Node card)
    {
        // ApplyProfileUi writes to this name, so the initial can follow the profile. The sheet's
        // other texts are not in its list and keep their starting values until other code fills
        // them.
        card.Portrait("ProfileV3ShareAvatar", 72, Dark)
            .Strong("ProfileHeadAvatarText", "P", 27, Yellow, TextAlign.Center).Verbatim = true;
        card.Strong("ProfileV3ShareName", "Player", 20, White, TextAlign.Center).Verbatim = true;
        card.Small("ProfileV3ShareSub", "Player ID -", 9.7f, TextAlign.Center).Node.PixelsHigh(32);
        card.Tiles("ProfileV3ShareSummary", 64, Panel2, 12, White,
            ("ProfileV3ShareMatches", "MATCHES"), ("ProfileV3ShareWins", "WINS"), ("ProfileV3ShareBadges", "BADGES"));
        card.PrimaryKey("ProfileV3ShareCardButton", "SHARE PLAYER CARD");
        card.SecondaryKey("ProfileV3CopyPlayerIdButton", "COPY PLAYER ID");
    }
}
