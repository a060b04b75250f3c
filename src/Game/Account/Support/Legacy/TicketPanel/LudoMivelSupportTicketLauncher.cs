/*
 * Finds a support screen's two ticket buttons, binds them, and opens the ticket panel on demand.
 * WireButtons runs on enabling, again after the start and after a button is set, as the flags
 * allow. Viewing goes through EnsureTicketPanel, which keeps the panel it finds or clones for
 * later calls. The open-ticket button is bound to a method that does nothing.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Leads from a support screen's buttons to the panel of the device's tickets, which it makes when the scene has none;
/// shown in "Legacy.Support.TicketPanel".
/// </summary>
public class LudoMivelSupportTicketLauncher : Component
{
    [MayBeEmpty] public Node? supportPanelRoot, ticketPanelTemplate;
    [MayBeEmpty] public LudoMivelSupportTicketPanelController? ticketPanelInstance;
    [MayBeEmpty] public Button? openTicketButton, viewTicketButton;
    public bool replaceExistingTicketButtonListeners = true, removeExistingListeners = true;
    public bool autoWireOnEnable = true, rewireAfterStart = true;

    /// <summary>
    /// The first read stores this node when no root is set, so later reads agree until
    /// SetSupportPanelRoot changes it.
    /// </summary>
    Node Root => supportPanelRoot ??= Node;

    public void WireButtons()
    {
        if (LudoMivelSupportTicketRuntimeEnforcer.IsAround(Node, Root))
        {
            Enabled = false;
            return;
        }
        // A button once found is kept, and the search runs again only while it is missing.
        Bind(openTicketButton ??= Search("OpenTicketButton", "Open Ticket"), OpenTicketPanel);
        Bind(viewTicketButton ??= Search("ViewTicketButton", "View Ticket", "MY TICKETS"), ViewTicketsPanel);
    }

    public void ViewTicketsPanel() => OpenTicketList(Root);

    public void OpenTicketList() => OpenTicketList(Root);

    /// <summary>
    /// A null returnTo means the root. Nothing opens when no panel can be had.
    /// </summary>
    public void OpenTicketList(Node? returnTo) => EnsureTicketPanel()?.OpenTicketList(returnTo ?? Root);

    /// <summary>New tickets are switched off.</summary>
    public void OpenTicketPanel() { }

    /// <summary>
    /// With new tickets switched off, this only closes the panel, whatever the category.
    /// </summary>
    public void OpenTicket(string category) => CloseAll();

    /// <summary>
    /// Uses the stored panel and not EnsureTicketPanel, so closing does not create one.
    /// </summary>
    public void CloseAll() => ticketPanelInstance.OrNull()?.CloseAll();

    public LudoMivelSupportTicketPanelController? EnsureTicketPanel()
    {
        // An existing panel, even an inactive one, is preferred to a copy of the template.
        if (ticketPanelInstance == null)
            ticketPanelInstance = Find.First<LudoMivelSupportTicketPanelController>(inactive: true) ?? FromTemplate();
        return ticketPanelInstance;
    }

    /// <summary>
    /// Has an effect only while no panel is stored or found in the scene.
    /// </summary>
    public void SetTicketPanelTemplate(Node? template) => ticketPanelTemplate = template;

    /// <summary>
    /// Null makes Root fall back to this node at its next read. The buttons are not wired again
    /// here.
    /// </summary>
    public void SetSupportPanelRoot(Node? root) => supportPanelRoot = root;

    public void SetSupportPanelRoot(string name) => supportPanelRoot = OlderSupportWords.InScenes(name);

    public void SetOpenTicketButton(Button? button)
    {
        // Null makes WireButtons search for the button again.
        openTicketButton = button;
        WireButtons();
    }

    public void SetViewTicketButton(Button? button)
    {
        viewTicketButton = button;
        WireButtons();
    }

    protected override void OnEnable()
    {
        if (autoWireOnEnable) WireButtons();
    }

    protected override void OnStart()
    {
        if (rewireAfterStart) Run(Repeating.After(WireButtons, 0.1f));
    }

    /// <summary>
    /// Node names are tried first, then the buttons' captions: one captioned " View Ticket "
    /// matches once trimmed.
    /// </summary>
    Button? Search(params string[] candidates) => Root.Called<Button>(candidates)
        ?? Root.AllBelow<Button>(inactive: true)
            .Find(button => button.Node.FirstText is { } caption && candidates.Any(caption.Text.Trim().SameAs));

    void Bind(Button? button, Action tapped)
    {
        // Either flag is enough to replace the listeners; both must be off for the others to stay.
        if (replaceExistingTicketButtonListeners || removeExistingListeners) button.Only(tapped);
        else button?.Clicked.AddOnce(tapped);
    }

    LudoMivelSupportTicketPanelController? FromTemplate()
    {
        if (ticketPanelTemplate is null)
        {
            Log.Warning("[LudoMivelSupportTicketLauncher] ticketPanelTemplate is missing.");
            return null;
        }
        // The copy becomes a sibling of the support root, or of this node when the root has no
        // parent. It is left inactive until the list is opened.
        var copy = ticketPanelTemplate.Clone(Root.Parent ?? Node.Parent);
        var panel = copy.GetBelow<LudoMivelSupportTicketPanelController>(inactive: true)
            ?? copy.Add<LudoMivelSupportTicketPanelController>();
        (copy.Name, copy.Active, panel.supportPanelRoot) = (ticketPanelTemplate.Name, false, Root);
        return panel;
    }
}
