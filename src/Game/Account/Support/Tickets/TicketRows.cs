/*
 * Fills the ticket list by cloning a template row for each ticket, and passes the ticket's id to
 * the given action when its row is pressed.
 */
namespace LudoMivel.Game;

/// <summary>The list of tickets, as copies of the row that the page holds ready.</summary>
sealed class TicketRows(Node panel, Action<int> open)
{
    public const string Prefix = "SupportTicketRow_";

    IReadOnlyList<SupportTicketView>? shown;

    public void RebindTicketRows(IReadOnlyList<SupportTicketView> tickets, string emptyText)
    {
        panel.SetText("SupportTicketsEmptyState", emptyText);
        panel.FindBelow("SupportTicketsEmptyState")?.Active = tickets.Count == 0;
        // Compares the list object, not its contents: the same object keeps its rows, so changed
        // tickets must come in a new list. The empty text above is renewed either way.
        if (tickets == shown || panel.FindBelow("SupportTicketRowTemplate") is not { Parent: { } grid } template)
            return;
        shown = tickets;
        grid.DropRows(Prefix);
        foreach (var ticket in tickets)
        {
            var row = template.Clone(grid);
            (row.Name, row.Active) = (Prefix + ticket.Id, true);
            row.SetText("Title", ticket.Subject)?.Verbatim = true;
            row.SetText("Sub", ticket.Subtitle);
            row.SetText("Status", TicketWording.Status(ticket.StatusLabel));
            row.Get<Button>()?.Calling(() => open(ticket.Id));
        }
    }
}
