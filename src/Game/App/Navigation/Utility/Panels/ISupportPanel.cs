namespace LudoMivel.Game;

/// <summary>The controller on the support panel.</summary>
public interface ISupportPanel : IUtilityPanel
{
    Node Node { get; }

    /// <summary>Then Back ends in <see cref="ClosePanel"/>, which returns to where the player came from.</summary>
    bool HasPrototypeLayout { get; }

    void ClosePanel();

    void SetRelatedContext(int matchId, int depositId, int withdrawalId);

    void ClearRelatedContext();

    void OpenWithMessage(string message, bool sendImmediately);

    void RefreshTickets();

    /// <summary>0 opens the list.</summary>
    void OpenTicket(int ticketId);

    void OpenTicketPanel();

    void OpenPrototypeBot();
}
