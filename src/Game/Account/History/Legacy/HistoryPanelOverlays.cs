namespace LudoMivel.Game.Legacy;

/// <summary>The detail overlay and the search bar of the tabbed history panel. Not built yet.</summary>
sealed class HistoryPanelOverlays
{
    public bool IsSearchOpen => false;

    public bool IsDetailOpen => false;

    public void EnsureDetailDrawer() { }

    public void ShowDetail(string key) { }

    public void CloseDetailOverlay() { }

    public void ForceDismissDetailOverlayImmediate() { }

    public void OpenHistorySearch() { }

    public void CloseHistorySearch() { }
}
