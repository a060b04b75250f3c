/*
 * Builds the refer-and-earn screen from code: a hidden panel with a design page, a scrolling body,
 * an information sheet, a sheet for a friend's code and a toast. Build runs from top to bottom and
 * stores the nodes that change later in ReferReferenceView, which is why several labels start
 * empty. Invite and HowItWorks each fill one card of the body. ApplyCodeSheet is public and needs
 * nothing from the rest of this class, so another page can use it with its own entry button.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;
using Kind = LudoMivel.Game.LegalPrototypeIcon.Kind;

namespace LudoMivel.Game;

/// <summary>Refer-and-earn. The rewards centre, which once stood beside it, is a panel of home.</summary>
public static class RewardsReferScene
{
    public static readonly SceneEntry Entry = new(SceneNames.RewardsRefer, _ => Build());

    /// <summary>
    /// The array order is the order on screen, and HowItWorks derives the badge numbers from it.
    /// </summary>
    static readonly (string Title, string Line)[] Steps =
    [
        ("Share your invite", "Send your code or your link to a friend."),
        ("Your friend applies it", "Before their first deposit or paid game."),
        ("You both earn coins", "As soon as your friend has qualified."),
    ];

    /// <summary>The sheet for a friend's code over a page 430 units wide, for the button that opens it.</summary>
    public static void ApplyCodeSheet(Node panel, Node page, Button entry)
    {
        // The entry button is set inside the Add callback; the overlay, input and apply button can
        // follow only once their nodes exist below.
        var sheet = panel.Add<LudoMivelAAAReferralApplyCodeSheet>(sheet => sheet.entryButton = entry);
        // Stores the overlay and puts the card into it in one expression. The sheet's own
        // dismissal goes through TryClose, as CANCEL does, so both ways out obey the same answer.
        var card = (sheet.overlay = page.Filled("ReferEarnApplyCodeOverlay"))
            .BottomSheet("ReferEarnApplyCodeCard", "Apply referral code", () => sheet.TryClose());
        card.Prose("Note", "Apply the code before your first deposit or paid game.", 14, Font.Regular, Muted);
        sheet.input = card.Item("ReferralCodeInput").High(52).SlabInput("ENTER CODE");
        var actions = card.Item("Actions").High(48).Row(10);
        actions.Item("CANCELButton").Share(1).SlabButton("CANCEL").Calling(() => sheet.TryClose());
        sheet.applyButton = actions.Item("APPLYCODEButton").Share(1).SlabButton("APPLY CODE", gold: true);
    }

    static void Build()
    {
        var canvas = Stage.Canvas("RewardsReferCanvas");
        var panel = canvas.Filled("ReferEarnPanel").Hidden().Carrying<LudoMivelAAAReferEarnPanelController>();
        canvas.Add<LudoMivelStandaloneHomePanelSceneController>(screen =>
            screen.panelKind = LudoMivelStandaloneHomePanelSceneController.PanelKind.RewardsRefer);
        // Created before the page, since the header action and the information sheet take its
        // methods as callbacks.
        var view = panel.Add<ReferReferenceView>();
        var page = panel.DesignPage();
        // The bottom inset equals the footer's height, so the scrolling area ends where the footer
        // begins.
        var body = page.PageBody("ReferScroll", bottom: DesignWords.FooterHeight);
        page.PageFooter("ReferFooter");
        var (title, subtitle) = page.PageHeader("ReferEarnPanelBackButton", buttons: 1);
        (title.Text, subtitle.Text) = ("Refer & Earn", "Better with friends");
        page.HeaderAction("ReferInfoButton", Kind.Info).Calling(view.OpenInformation);

        body.Item("Hero").HeroSlab("INVITE A FRIEND", "Play together, earn together",
            "Coins for you both when a friend joins in.", "Brand/mivelWelcome");
        // The right side of the assignment below runs from left to right, and that sets the column
        // order: Invited, Signed up, Qualified. The figure captioned "Signed up" is the view's
        // joined.
        var figures = body.Item("Figures").High(66).Row(10);
        (view.invited, view.joined, view.qualified) = (figures.Figure("Invited", "Invited"),
            figures.Figure("Joined", "Signed up"), figures.Figure("Qualified", "Qualified"));
        Invite(view, body.Item("Invite").SlabColumn());
        // Starts hidden and is handed to ApplyCodeSheet further down, so it has to be made before
        // that call.
        var entry = body.Item("ReferEarnApplyCodeEntryButton").High(48).Hidden()
            .SlabButton("HAVE A REFERRAL CODE?  APPLY IT", size: 14);
        HowItWorks(body.Item("Steps").SlabColumn());
        var note = body.Item("Note").SlabColumn(6);
        note.Prose("NoteTitle", "Your rewards", 15, Font.Bold, Gold);
        view.rewards = note.Prose("Rewards", "", 14, Font.Regular, Muted);

        var about = (view.information = page.Filled("ReferInformation"))
            .BottomSheet("ReferInfoSheet", "About Refer & Earn", view.CloseInformation);
        view.informationText = about.Prose("ReferInfoText", "", 14, Font.Regular, Muted);
        about.Item("ReferInfoClose").High(48).SlabButton("Got it", gold: true)
            .Calling(view.CloseInformation);
        ApplyCodeSheet(panel, page, entry);

        // The toast hangs from the page and not from the body, so it keeps its place 96 units down
        // while the body scrolls.
        view.toast = page.Topped("ReferToast", 0, down: 96, sides: 35).Hidden().Column().Padded(14, 12, 14, 12)
            .Fitted();
        view.toast.Slab(14).PrototypeRim = Gold;
        (view.toastText = view.toast.Prose("ReferToastText", "", 14, Font.SemiBold, White)).Align = TextAlign.Center;
    }

    static void Invite(ReferReferenceView view, Node card)
    {
        var head = card.Item("InviteHead").High(20);
        head.Filled("InviteTitle").Write("Your code", 15, Font.Bold, White, TextAlign.Left);
        view.readiness = head.Filled("Readiness").Write("", 13, Font.SemiBold, Green, TextAlign.Right);
        var row = card.Item("CodeRow").High(54).Row(10);
        var well = row.Item("CodeWell").Share(1).Slab(12);
        (well.PrototypeTop, well.PrototypeRim) = (Color.Hex("#0A192D"), Color.Hex("#B99B5C"));
        // The dash fills the well until a code is written over it. The label is not stored in the
        // view, so its node name is the handle to it.
        well.Node.Filled("ReferEarnReferCodeText", 8, 4, 8, 4).Say("—", 25, Font.Bold, Gold);
        row.Item("ReferEarnCopyCodeButton").Wide(96).SlabButton("Copy");
        var actions = card.Item("ShareActions").High(48).Row(10);
        // The shares divide what the gap of 10 leaves in the ratio 3 to 2: of 350 units, this
        // button gets 210 and the link button 140.
        actions.Item("ReferEarnShareWhatsAppButton").Share(3).SlabButton("Share invite", gold: true);
        actions.Item("ReferEarnShareLinkButton").Share(2).SlabButton("Copy link");
    }

    static void HowItWorks(Node card)
    {
        card.Prose("StepsTitle", "How it works", 15, Font.Bold, White);
        // Index() counts from zero, hence the + 1 in the badge: "Share your invite" is index 0 and
        // shows 1.
        foreach (var (index, (title, line)) in Steps.Index())
        {
            var step = card.Item("Step").High(44);
            var badge = step.Hung("Badge", Anchor.Left, default, new(32));
            badge.Slab(16).Gold = true;
            badge.Filled("Number").Write($"{index + 1}", 15, Font.Bold, Color.Black);
            step.Filled("Title", 46, 22).Say(title, 15, Font.SemiBold, White, TextAlign.Left);
            // The insets run left, bottom, right, top. In a step 44 high the title keeps 44 - 22 =
            // 22 units at the top, and this line keeps 44 - 2 - 23 = 19 below it.
            step.Filled("Line", 46, 2, 0, 23).Say(line, 13, Font.Regular, Muted, TextAlign.Left);
        }
    }
}
