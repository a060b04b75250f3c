/*
 * Lists the scenes of the older support screens and builds the ones that share a panel. For those,
 * Show makes a hidden panel, lets a builder such as Pages, Sheets or Centre fill its zoomed frame,
 * adds the ticket detail page and the controller, and only then turns the panel on. TicketPagesIn
 * and Dashboard supply the form, the ticket list and its counters to the builders that want them.
 * The other scenes are built by classes of their own.
 */
using static LudoMivel.Gallery.OlderSupportParts;

namespace LudoMivel.Gallery;

/// <summary>The older generations of support.</summary>
public static class SupportGallery
{
    /// <summary>
    /// Nothing is built when the table is created; each entry holds a lambda that builds its scene
    /// when it is run. The first five go through Show, and the rest call their builder directly.
    /// </summary>
    public static readonly SceneEntry[] Entries =
    [
        new("Legacy.Support.Pages", _ => Show(Pages)),
        new("Legacy.Support.Sheets", _ => Show(Sheets)),
        new("Legacy.Support.Centre", _ => Show(Centre)),
        new("Legacy.Support.Case", _ => Show(CaseCentre.Build, CaseCentre.Detail)),
        new("Legacy.Support.Cloned", _ => Show(Centre, ClonedDetail.Build)),
        new("Legacy.Support.Scripted", _ => ScriptedSupport.Build()),
        new("Legacy.Support.TicketPanel", _ => DeviceTicketPanels.Launched()),
        new("Legacy.Support.Enforced", _ => DeviceTicketPanels.Enforced()),
        new("Legacy.Support.Assistant", _ => AssistantModal.Build()),
        new("Legacy.Support.Responsive", _ => OfflinePanels.Responsive()),
        new("Legacy.Support.Prototype", _ => OfflinePanels.Prototype()),
        new("Legacy.Support.Bare", _ => OfflinePanels.Bare()),
    ];

    /// <param name="detail">Builds the page of one ticket; without it that is the live one.</param>
    static void Show(Action<Node> build, Action<Node>? detail = null)
    {
        // Kept hidden until the last step, so the panel is shown only once its pages, controller
        // and back handler are in place.
        var panel = Canvas().Filled("SupportPanel").Hidden();
        build(Zoomed(panel));
        // The detail page hangs on the panel and not in the zoomed frame, so it does not inherit
        // the 1.6 scale, and it comes after the frame, so it lies over it. A builder passed in
        // gets the bare page, while the default one works on its design page.
        panel.Filled(SupportPages.Detail).Hidden().Tint(Color.Black, takesHits: true).Node
            .With(detail ?? (page => TicketPages.Detail(page.DesignPage())));
        var controller = panel.Add<LudoMivelAAASupportPanelController>();
        App.Back.Add(controller, BackRanks.UtilityScene, controller.TryHandleBack);
        panel.Active = true;
    }

    static void Pages(Node frame)
    {
        var chrome = frame.Filled("SupportFunctionalRoot").Filled("SupportPanelChrome");
        Chat(Page(chrome, SupportPages.Overview, "Support", "SupportPanelBackButton"));
        TicketPagesIn(chrome);
        // The frame sits a few levels below the panel, so the search climbs by name. First throws
        // if no node above is called SupportPanel, which ties this builder to Show.
        frame.SelfAndAbove().First(node => node.Name == "SupportPanel").Add<LudoMivelAAASupportPanelLayoutDriver>();
    }

    static void Sheets(Node frame)
    {
        Chat(Page(frame, "Inner", "Support", "SupportPanelBackButton"));
        // Undoes the 40 units that Zoomed leaves free at the top, so that the scrim darkens the
        // whole screen.
        var overlay = frame.Filled("SupportSheetOverlay", top: -40).Carrying<FadeGroup>();
        overlay.Filled("SupportPanelScrim").Tint(Color.Black).Node.Filled("SupportPanelScrimButton").Tappable();
        Form(Sheet("SupportOpenTicketSheet", "Open a ticket", "SupportOpenTicketCloseButton"), "BodyScroll");
        Scroll(Sheet("SupportViewTicketsSheet", "My tickets", "SupportViewTicketsSheetCloseButton"), "BodyScroll");

        Node Sheet(string name, string title, string close)
        {
            // The height is in zoomed units: 960 here covers 960 * 1.6 = 1536 units of the panel.
            var sheet = overlay.Footed(name, 960).Tint(Color.Hex("#0C1B30"), corner: 22, takesHits: true).Node;
            return Page(sheet, "Inner", title, close, sign: "×");
        }
    }

    static void Centre(Node frame)
    {
        var root = frame.Filled("SupportCenterV3Root");
        var home = Page(root, SupportPages.Overview, "Support Center", "SupportPanelBackButton");
        // Chat answers the "My tickets" button, and the badge with the count is hung on it.
        Badge(Chat(home));
        Dashboard(TicketPagesIn(root));
        root.SelfAndAbove().First(node => node.Name == "SupportPanel").Add<LudoMivelAAASupportCenterV3Controller>();
    }

    /// <summary>Answers the page of the list.</summary>
    static Node TicketPagesIn(Node root)
    {
        // The form and the list both start hidden, which leaves the overview as the page seen
        // first.
        Form(Page(root, SupportPages.Form, "Open a ticket", "SupportOpenTicketBackToChatButton").Hidden(),
            SupportPages.Form + "Scroll");
        var list = Page(root, SupportPages.List, "My tickets", "SupportViewTicketsBackToChatButton").Hidden();
        Scroll(list, SupportPages.List + "Scroll").Item("SupportTicketsListGrid").Column(12);
        Action(list, "SupportViewTicketsNewButton", "Open a ticket", SurfaceLook.GoldButton);
        return list;
    }

    static void Dashboard(Node page)
    {
        // Both strips are added at the end of the page and then moved to places 1 and 2, right
        // under the head at 0. The ticket list and the button that were there before follow after
        // them.
        var (summary, filters) = (Strip(page, "Summary", 96), Strip(page, "Filters", 56));
        (summary.SiblingIndex, filters.SiblingIndex) = (1, 2);
        // The node names are made from the enum's names, so renaming a value renames its nodes.
        // "All" gets a tile to filter by but no counter: it yields SupportTicketsFilterAllV6 and
        // no matching summary node.
        foreach (var filter in Enum.GetNames<LudoMivelSupportTicketsDashboardV6.TicketFilter>())
        {
            Tile(filters.Item($"SupportTicketsFilter{filter}V6").Share(1), filter).Tappable();
            if (filter == "All") continue;
            var count = summary.Item(filter).Share(1).Surface(SurfaceLook.Navy).Node;
            count.Filled($"SupportTicketsSummary{filter}ValueV6", bottom: 34).Write("0", 36, Font.Bold, Color.White);
            count.Footed("Caption", 40).Write(filter, 20, Font.Regular, AppVisualPalette.Muted);
        }
        page.Add<LudoMivelSupportTicketsDashboardV6>();
    }
}
