/*
 * Shows either the main support view or the tickets panel, and a short toast for messages. Each
 * enabling runs ForceRebind, which finds what is missing and wires the buttons, and then shows the
 * main view. ShowMainSupport and ShowViewTickets both go through Show, which searches again first,
 * so references that turn up late are still found. ShowOpenTicket leads to the main view, and
 * SubmitTicket to a toast and the tickets.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Switches a support panel between its main view and its tickets, and keeps new tickets switched off.
/// <see cref="LudoMivelAAASupportCenterV3Controller"/> replaced it; shown in "Legacy.Support.Enforced".
/// </summary>
public sealed class LudoMivelSupportTicketPanelsController : Component
{
    public const string TicketsName = "ViewTicketsPanel";

    static readonly string[] MainViews =
    [
        "SupportPanelView", "MainSupportView", "SupportContent", "MivelBotPanel", "PanelRoot", "ContentRoot",
        "MainContent",
    ];

    /// <summary>
    /// Objects with these names are destroyed whenever Discover runs, so a new panel must not be
    /// given one of them.
    /// </summary>
    static readonly string[] OldPanels =
        ["OpenTicketPanel", "SupportTicketPanel_OLD_DISABLED", "SupportOpenTicketPanel_OLD_DISABLED"];

    [MayBeEmpty] public Node? mainSupportView, viewTicketsPanel, toastRoot;
    [MayBeEmpty] public Button? openTicketButton, viewTicketsButton, viewTicketsBackButton, viewTicketsCloseButton;
    [MayBeEmpty] public Label? toastText;

    Routine? toastRoutine;

    public void ForceRebind()
    {
        Discover();
        openTicketButton.SwitchOff();
        viewTicketsButton.Only(ShowViewTickets);
        viewTicketsBackButton.Only(ShowMainSupport);
        viewTicketsCloseButton.Only(ShowMainSupport);
    }

    public void ShowMainSupport() => Show(tickets: false);

    public void ShowOpenTicket() => ShowMainSupport();

    public void ShowViewTickets() => Show(tickets: true);

    /// <summary>There is no form: nothing is stored, and nothing is sent.</summary>
    public void SubmitTicket()
    {
        ShowToast(DeviceTickets.NotSent);
        ShowViewTickets();
    }

    public void ShowToast(string message)
    {
        // With nowhere to show it, the message goes to the log instead.
        if (toastRoot is null || toastText is null)
        {
            Log.Info("[LudoMivelSupportTicketPanels] " + message);
            return;
        }
        (toastText.Text, toastRoot.Active) = (message, true);
        // Without this the earlier timer would hide the newer message: one shown at 0 seconds and
        // another at 1.5 would both be gone at 2, not at 3.5.
        Stop(toastRoutine);
        toastRoutine = Run(HideToast(toastRoot));
    }

    internal static void DeleteOldPanels()
    {
        foreach (var name in OldPanels) OlderSupportWords.InScenes(name)?.Destroy();
    }

    /// <summary>
    /// The names are tried in the order of MainViews. The tickets panel is passed over, since Show
    /// would otherwise switch one object both off and on; viewTicketsPanel should therefore be
    /// known before this is called.
    /// </summary>
    internal void FindMainView(Node root) => mainSupportView ??=
        MainViews.Select(name => root.Called(name)).FirstOrDefault(view => view != null && view != viewTicketsPanel);

    protected override void OnEnable()
    {
        ForceRebind();
        ShowMainSupport();
    }

    // Its routine ends with the panel.
    protected override void OnDisable() => toastRoot.OrNull()?.Active = false;

    static IEnumerator HideToast(Node toast)
    {
        yield return Wait.Seconds(2);
        toast.Active = false;
    }

    void Show(bool tickets)
    {
        Discover();
        mainSupportView?.Active = !tickets;
        viewTicketsPanel?.Active = tickets;
    }

    void Discover()
    {
        // This comes first because the main view and the open and view buttons are sought outside
        // this panel, and the back and close buttons inside it. It may lie elsewhere in the
        // scenes, while the main view is sought only below this object.
        viewTicketsPanel ??= Node.Called(TicketsName) ?? OlderSupportWords.InScenes(TicketsName);
        FindMainView(Node);
        openTicketButton ??= TicketButtonSearch.Open.In(Node, outside: viewTicketsPanel);
        viewTicketsButton ??= TicketButtonSearch.View.In(Node, outside: viewTicketsPanel);
        viewTicketsBackButton ??= TicketButtonSearch.Back.In(viewTicketsPanel);
        viewTicketsCloseButton ??= TicketButtonSearch.Close.In(viewTicketsPanel);
        toastRoot ??= Node.Called("TicketToastRoot");
        toastText ??= toastRoot?.FirstText;
        DeleteOldPanels();
    }
}
