namespace LudoMivel.Game;

/// <summary>On the ticket page's root: a further head that is told whatever the page shows.</summary>
public interface ITicketPresentation
{
    void ShowLoading(int ticketId);

    void PresentSummary(SupportTicketView ticket);

    void PresentDetail(SupportTicketDetailView detail);

    void SetReadOnlyState(bool readOnly);
}
