namespace LudoMivel.Game.Legacy;

/// <summary>
/// Opens the ticket that its row was told of. <see cref="TicketRows"/> binds the live rows itself; shown in
/// "Legacy.Support.Case".
/// </summary>
[Single]
public sealed class LudoMivelSupportTicketRowOpenDetailRelay : Component, IPointerClick
{
    LudoMivelAAASupportPanelController? controller;
    int ticketId;

    public void Configure(LudoMivelAAASupportPanelController? owner, int id) => (controller, ticketId) = (owner, id);

    public void OnPointerClick(PointerEvent pointer)
    {
        if (ticketId < 1) return;
        (controller ??= Node.GetAbove<LudoMivelAAASupportPanelController>(inactive: true))
            ?.NotifyTicketOpened(ticketId);
    }
}
