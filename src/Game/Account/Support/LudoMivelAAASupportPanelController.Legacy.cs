/*
 * Lets home open and close the support panel, and passes sheet calls on to the older look. The
 * field older is set in OnWake only when there is no prototype layout, so with one the calls on it
 * do nothing. Opening readies the panel and clears the chat; closing or disabling shuts an open
 * sheet at once.
 */
using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// The panel as one of home's own, in its older looks.
public sealed partial class LudoMivelAAASupportPanelController : IHomePanelLifecycle, IOpenedPanel
{
    OlderSupportPanel? older;

    public void OpenSheet(string sheetId)
    {
        older?.Sheets.Open(sheetId);
        if (sheetId == SupportSheets.List) RefreshTickets();
    }

    public void CloseSheet() => older?.Sheets.Close();

    public void RefreshRuntimeInteractions()
    {
        older?.EnsureInteractiveCanvas();
        LudoMivelAAASupportPanelUiFactory.PolishSupportRuntimeUi(Node);
    }

    public void AfterOpen(PanelWish wish)
    {
        Prepare(refresh: true);
        RefreshRuntimeInteractions();
    }

    public void OnPanelCreated() { }

    public void OnPanelOpened() => EnsurePanelReady(resetChat: true);

    public void OnPanelClosed() => older?.Sheets.CloseInstant();

    public void OnPanelDestroyed() { }

    protected override void OnDisable() => OnPanelClosed();

    bool CloseClonedPage()
    {
        // True only when a page was really closed, so TryHandleBack can go on to the next
        // candidate otherwise.
        if (Get<LudoMivelSupportTicketDetailClonedPanelV21>() is not { IsOpen: true } page) return false;
        page.BackToTickets();
        return true;
    }
}
