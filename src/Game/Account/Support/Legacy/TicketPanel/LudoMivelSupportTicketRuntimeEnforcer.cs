/*
 * Makes one LudoMivelSupportTicketPanelsController the owner of a support panel's ticket buttons.
 * Enforce does the work: Resolve finds the panel, controller and buttons and shares them with the
 * controller, then older components are disabled, old panels deleted and the buttons set. It runs
 * on enabling, at start and three more times shortly after, so each step has to bear repeating.
 * The two Forced methods run it once more before they turn the page.
 */
using Panels = LudoMivel.Game.Legacy.LudoMivelSupportTicketPanelsController;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Keeps a support panel to the one ticket flow of <see cref="LudoMivelSupportTicketPanelsController"/>, whatever
/// launchers it still carries; shown in "Legacy.Support.Enforced".
/// </summary>
public sealed class LudoMivelSupportTicketRuntimeEnforcer : Component
{
    [MayBeEmpty] public Node? supportPanel, viewTicketsPanel;
    [MayBeEmpty] public Panels? ticketPanelsController;
    [MayBeEmpty] public Button? openTicketButton, viewTicketButton;
    public bool disableOldTicketHijackers = true, replaceOpenTicketListeners = true, replaceViewTicketListeners = true;

    Routine? lateEnforceRoutine;

    public void Enforce()
    {
        Resolve();
        if (disableOldTicketHijackers)
        {
            DisableOlder(supportPanel);
            DisableOlder(viewTicketsPanel);
        }
        Panels.DeleteOldPanels();
        // Disabling and deleting above happen without a controller too; only the wiring needs one.
        if (ticketPanelsController is not { } panels) return;
        // When both views are up, the main one wins.
        if (panels.mainSupportView is { IsActive: true }) viewTicketsPanel?.Active = false;
        // The flag decides only the silence argument; the button is switched off either way.
        openTicketButton.SwitchOff(silence: replaceOpenTicketListeners);
        if (replaceViewTicketListeners) viewTicketButton.Only(panels.ShowViewTickets);
        else viewTicketButton?.Clicked.AddOnce(panels.ShowViewTickets);
    }

    public void ShowOpenTicketForced()
    {
        // Enforce goes first because it is what finds the controller; if there is still none, no
        // page is shown.
        Enforce();
        ticketPanelsController?.ShowMainSupport();
    }

    public void ShowViewTicketsForced()
    {
        Enforce();
        ticketPanelsController?.ShowViewTickets();
    }

    /// <summary>Whether there is one above or below an object, or on its support screen.</summary>
    internal static bool IsAround(Node node, Node? screen) =>
        (node.GetAbove<LudoMivelSupportTicketRuntimeEnforcer>(inactive: true)
            ?? node.GetBelow<LudoMivelSupportTicketRuntimeEnforcer>(inactive: true)
            ?? screen?.GetBelow<LudoMivelSupportTicketRuntimeEnforcer>(inactive: true)) is not null;

    protected override void OnEnable()
    {
        Enforce();
        // Ends the rounds of an earlier enabling, so that two sets do not run side by side.
        Stop(lateEnforceRoutine);
        // Runs in the next frame, 0.1 seconds after that and 0.2 seconds after that again, to
        // catch components that wire the buttons later than this one.
        lateEnforceRoutine = Run(Repeating.After(Enforce, 0.1f, 0.2f));
    }

    protected override void OnStart() => Enforce();

    static void DisableOlder(Node? root)
    {
        // Inactive objects are searched as well, since their components could wake later. The type
        // test takes in derived types, so LudoMivelSupportTicketPanelLauncher is caught as a
        // launcher. A null root gives nothing to do.
        foreach (var part in root?.AllBelow<Component>(inactive: true) ?? [])
            if (part is LudoMivelSupportTicketLauncher or LudoMivelSupportTicketButtonRuntimeOverride
                or LudoMivelSupportTicketPanelController) part.Enabled = false;
    }

    void Resolve()
    {
        // The nearest "SupportPanel" at or above this object is preferred to one elsewhere in the
        // scenes, and this object itself is the last resort, so root is not null below.
        var root = supportPanel ??= Node.SelfAndAbove().FirstOrDefault(node => node.Name.SameAs("SupportPanel"))
            ?? OlderSupportWords.InScenes("SupportPanel") ?? Node;
        var panels = ticketPanelsController ??=
            root.GetBelow<Panels>(inactive: true) ?? Get<Panels>() ?? Find.First<Panels>(inactive: true);
        // What the controller already has is taken before searching, and the lines further down
        // hand back what it lacks, so both end up with the same panel and buttons where either had
        // a gap.
        viewTicketsPanel ??= panels?.viewTicketsPanel ?? root.Called(Panels.TicketsName);
        openTicketButton ??= panels?.openTicketButton ?? TicketButtonSearch.Open.In(root, outside: viewTicketsPanel);
        viewTicketButton ??= panels?.viewTicketsButton ?? TicketButtonSearch.View.In(root, outside: viewTicketsPanel);
        if (panels is null) return;
        panels.viewTicketsPanel ??= viewTicketsPanel;
        panels.openTicketButton ??= openTicketButton;
        panels.viewTicketsButton ??= viewTicketButton;
        // Searches from the support panel, as the controller may sit on an object that does not
        // contain the main view.
        panels.FindMainView(root);
        // Last, so that the controller wires the references it has just been given.
        panels.ForceRebind();
    }
}
