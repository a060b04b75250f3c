namespace LudoMivel.Game;

/// <summary>Folds the earlier panel's "how it works" card open and shut.</summary>
[Single]
public sealed class LudoMivelAAAPlayFreeHowItWorksDrawer : Component, IPlayFreeHowItWorksDrawer
{
    public bool startExpanded;

    public bool IsExpanded { get; private set; }

    public void Toggle() => SetExpanded(!IsExpanded, refreshLayout: true);

    public void SetExpanded(bool expanded, bool refreshLayout)
    {
        IsExpanded = expanded;
        Node.MaybeBelow("PlayFreeHowDrawerBody")?.Active = expanded;
        Node.MaybeBelow("PlayFreeHowDrawerChevron")?.Box.Turn = expanded ? 180 : 0;
        if (!refreshLayout) return;
        var panel = Node;
        while (panel.Name != "PlayFreePanel" && panel.Parent is { } above) panel = above;
        LudoMivelAAAPlayFreePanelLayoutUtility.ApplyHowDrawerLayout(panel, expanded);
    }

    protected override void OnEnable()
    {
        var clicked = Node.MaybeBelow("PlayFreeHowDrawerToggle")?.Get<Button>()?.Clicked;
        clicked?.Remove(Toggle);
        clicked?.Add(Toggle);
        SetExpanded(startExpanded, refreshLayout: true);
    }
}
