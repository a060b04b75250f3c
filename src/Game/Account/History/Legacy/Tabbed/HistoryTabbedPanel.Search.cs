/*
 * Opens, closes and runs the text search of the tabbed panel. The bar is built at the first
 * opening and then reused. Each change of text goes to the binder as the query, after which the
 * rows are filtered and the scroll refreshed. Closing clears the query and runs the same passes as
 * a change of items.
 */
using static LudoMivel.Game.Legacy.LudoMivelAAAHistoryCenterPanelLayoutUtility;
using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game.Legacy;

// Typing filters the rows; a submitted reference also opens its record.
sealed partial class HistoryTabbedPanel
{
    HistorySearchBar? search;

    bool IsSearchOpen => search is { Node.Active: true };

    /// <summary>A second call closes a bar in which nothing is typed.</summary>
    public void OpenHistorySearch()
    {
        // The overview shows neither list, so a search begun there moves to the transactions
        // first.
        if (!UseLegacyFunctionalHistoryLayout && activeTabId == "overview")
            SelectTab("transactions", scrollToTop: false);
        EnsureHistoryHeaderButtons(Panel);
        search ??= BuildSearchBar();
        if (!IsSearchOpen)
        {
            search.Node.Active = true;
            ReassertActiveTabState();
            SafeScrollToTop(ResolveOuterPanelScroll(Panel));
            search.Input.Text = binder.SearchQuery;
        }
        else if (search.Input.Text.IsBlank())
        {
            CloseHistorySearch();
            return;
        }
        search.Input.Select();
    }

    public void CloseHistorySearch()
    {
        search?.Node.Active = false;
        // Emptied silently, as the query is cleared on the binder directly and the rows are
        // filtered once below.
        search?.Input.SetSilently("");
        binder.ClearSearchQuery();
        OnBackendItemsChanged();
    }

    HistorySearchBar BuildSearchBar()
    {
        var bar = new HistorySearchBar(Panel, CloseHistorySearch);
        bar.Input.Changed.Add(text => Search(text, scrollToTop: false));
        bar.Input.Submitted.Add(text =>
        {
            Search(text, scrollToTop: true);
            // A text that matches no reference only filters the rows.
            if (binder.TryFindDetailKeyByReference(text, out var key)) Detail.ShowDetail(key);
        });
        return bar;
    }

    void Search(string text, bool scrollToTop)
    {
        binder.SetSearchQuery(text);
        ApplyRowFilters();
        RefreshScrollLayout(scrollToTop);
    }
}
