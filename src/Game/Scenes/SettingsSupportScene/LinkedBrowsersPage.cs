/*
 * Builds the page on which a player links a browser by QR code or pairing code, and sees the
 * browsers already linked. SettingsSubpages.Frame supplies the hidden page's header, footer and
 * scrolling column; the cards are then added in reading order. The parts that change are stored in
 * LudoMivelLinkedBrowsersPreview, which sits on the settings panel and not on the page.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

/// <summary>The objects of the page on which browsers are linked.</summary>
public static class LinkedBrowsersPage
{
    public static void Build(Node panel)
    {
        var root = panel.Filled("LinkedBrowsersPage").Hidden().Whooshing();
        var (layout, body) = SettingsSubpages.Frame(root, SettingsPrototypeLayout.Page.Browsers, "Linked browsers",
            "Manage secure browser access");
        var screen = panel.Add<LudoMivelLinkedBrowsersPreview>(it =>
            (it.overlay, it.prototype, it.mainScroll) = (root, layout, layout.scroll));
        // Takes the first button below the root, which is the back button that Frame made. It must
        // run before the page adds buttons of its own.
        var close = root.GetBelow<Button>(inactive: true)!;
        var help = layout.frame.Node.HeaderAction("BrowsersHelpButton", LegalPrototypeIcon.Kind.Info);
        // The connection status is the first label found in the hero, so a change in the hero's
        // label order would send the status into another line.
        screen.connectionStatus = body.Item("Hero").HeroSlab("CHECKING CONNECTION...", "Link a browser",
            "Scan the website QR code, then approve this browser.", "Brand/globe").GetBelow<Label>(inactive: true)!;

        var card = body.Item("LinkNewBrowser").SlabColumn();
        card.Prose("Step", "01  OPEN ON YOUR COMPUTER", 11, Font.Bold, Gold);
        var site = Sites.Current.web + LudoMivelBrowserQrScanner.LinkPath;
        card.Item("OpenLinkSiteButton").High(44).SlabButton(site, size: 14)
            .Calling(() => AccountWords.OpenOutside("https://" + site)).Node.GetBelow<Label>(true)!.Verbatim = true;
        card.Prose("Step", "02  SCAN WITH THIS PHONE", 11, Font.Bold, Gold);
        var scan = card.Item("ScanButton").High(48).SlabButton("Scan QR code", gold: true);
        card.Prose("Or", "—  OR ENTER A PAIRING CODE  —", 11, Font.Bold, Muted).Align = TextAlign.Center;
        var code = screen.browserCode =
            card.Item("PairingCodeInput").High(46).SlabInput("Enter the code from your browser");
        (code.Accepts, code.Limit) = (FieldKind.LettersAndDigits, LudoMivelBrowserLinkClientV6.CodeLength);
        // Submitting the field starts the review with whatever it holds, even a code shorter than
        // the limit.
        code.Submitted.Add(_ => screen.ReviewCode());
        var review = card.Item("ReviewButton").High(46).SlabButton("Review connection");
        (screen.feedback = body.Prose("Feedback", "", 14, Font.SemiBold, Gold)).Node.Hidden();

        // The card variable is reused from here on. This card stays hidden until there is a
        // browser to decide on, and its details are shown without markup, so tag-like characters
        // appear as typed.
        card = screen.decisionPanel = body.Item("Decision").SlabColumn(12).Hidden();
        card.Prose("Title", "Review this browser", 17, Font.Bold, Gold);
        (screen.reviewDetails = card.Prose("Details", "", 14, Font.Regular, White)).Markup = false;
        var decide = card.Item("Buttons").High(46).Row(10);
        var approve = decide.Item("ApproveButton").Share(1).SlabButton("Approve this browser", gold: true, size: 14);
        var deny = decide.Item("DenyButton").Share(1).SlabButton("Deny request", size: 14);

        card = body.Item("LinkedDevices").SlabColumn();
        card.Prose("Title", "Your linked browsers", 17, Font.Bold, White);
        (screen.sessionRows = card.Item("Sessions").Column(8))
            .Prose("Empty", "Linked browsers will appear here.", 12, Font.Regular, Muted).StandsIn = true;
        var refresh = card.Item("RefreshButton").High(44).SlabButton("Refresh browsers", size: 13);
        body.Prose("Note", "Access stays in your control. Disconnect a browser here at any time.", 13, Font.Regular,
            Muted).Align = TextAlign.Center;
        // Filled last, when all seven buttons exist. Index 0 is the back button and index 6 the
        // refresh button; the site button is left out, as it already has its action.
        screen.authoredActions = [close, help, scan, review, approve, deny, refresh];
    }
}
