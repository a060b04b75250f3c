/*
 * Switches off the open-ticket button and points the view-ticket button at the launcher's list.
 * Rewire does this on waking and again, after a delay, each time the component is enabled.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Takes the ticket buttons back for the launcher; shown in "Legacy.Support.TicketPanel".</summary>
public sealed class LudoMivelSupportTicketButtonRuntimeOverride : Component
{
    [MayBeEmpty] public LudoMivelSupportTicketLauncher? launcher;
    [MayBeEmpty] public Button? openTicketButton, viewTicketButton;
    public bool removeExistingListeners = true;

    public void Rewire()
    {
        // Looks above this node first, so a nearby launcher wins over another in the scene.
        // Without one, nothing is changed.
        launcher ??= Node.GetAbove<LudoMivelSupportTicketLauncher>(inactive: true)
            ?? Find.First<LudoMivelSupportTicketLauncher>(inactive: true);
        if (launcher is null) return;
        if (LudoMivelSupportTicketRuntimeEnforcer.IsAround(Node, launcher.supportPanelRoot))
        {
            Enabled = false;
            return;
        }
        (openTicketButton ??= launcher.openTicketButton).SwitchOff(silence: removeExistingListeners);
        viewTicketButton ??= launcher.viewTicketButton;
        // Only replaces the other listeners; AddOnce leaves them beside this one.
        if (removeExistingListeners) viewTicketButton.Only(launcher.ViewTicketsPanel);
        else viewTicketButton?.Clicked.AddOnce(launcher.ViewTicketsPanel);
    }

    protected override void OnWake() => Rewire();

    protected override void OnEnable() => Run(Repeating.After(Rewire, 0.15f));
}
