/*
 * Passes calls on to NativeSupportRoute and keeps no state; OpenTickets is OpenTicket with id 0,
 * on the same page.
 */
namespace LudoMivel.Game;

/// <summary>How every other screen opens support.</summary>
public static class LudoMivelWebSupportCenterLauncher
{
    public static void OpenHome() => NativeSupportRoute.Open();

    public static void OpenTickets() => OpenTicket(0);

    public static void OpenTicket(int ticketId) => NativeSupportRoute.Open(NativeSupportRoute.TicketsPage, ticketId);
}
