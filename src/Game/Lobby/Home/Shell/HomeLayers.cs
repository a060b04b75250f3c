namespace LudoMivel.Game;

/// <summary>Keeps home's layers in their order, and says which of them show and take taps.</summary>
sealed class HomeLayers(LudoMivelAAAHomeController home)
{
    public Node? Content => home.Objects.FindStartupObject(HomeNames.Content);

    public void EnsureHomeLobbyLayerOrder()
    {
        home.Node.MaybeChild(HomeNames.PanelLayer)?.MoveFirst();
        home.Node.MaybeChild(HomeNames.Content)?.MoveFirst();
        foreach (var name in (string[])[HomeNames.Chrome, HomeNames.OverlayLayer, HomeNames.Toast])
            home.Node.MaybeChild(name)?.MoveLast();
        LudoMivelAAAHomeFixedChromeUtility.EnsureNoBottomNav(home.Node);
    }

    /// <summary>The lobby is faded and never switched off, so that it keeps its scroll position.</summary>
    public void SetHomeLobbyVisible(bool visible)
    {
        Content?.GetOrAdd<FadeGroup>().Alpha = visible ? 1 : 0;
        if (!visible) return;
        Content?.Active = true;
        home.Objects.FindStartupObject(HomeNames.Stack)?.Active = true;
        home.TellLooks(look => look.EnsureVisible());
    }

    /// <summary>Only what lies on top takes taps. Worked out from what is open, so no way out can miss it.</summary>
    public void GiveInput()
    {
        var covered = home.Overlays.IsAnyOpen;
        var sheet = home.Panels.CurrentSheet;
        sheet?.GetOrAdd<FadeGroup>().SetTouchable(!covered);
        covered |= sheet is not null || home.MatchFlow.IsChromeEntered;
        if (home.Panels.ActiveBasePanel is { } panel && panel != sheet)
        {
            panel.GetOrAdd<FadeGroup>().SetTouchable(!covered);
            covered = true;
        }
        Content?.GetOrAdd<FadeGroup>().SetTouchable(!covered);
    }
}
