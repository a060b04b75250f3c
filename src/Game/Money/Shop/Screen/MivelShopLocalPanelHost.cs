/*
 * Keeps the open sheets in order, the newest last, so that going back closes the top one first.
 * OpenPanel and ClosePanel change the list and the visibility together, while TopPanel first drops
 * entries that are no longer shown or owned. Disabling the host closes what is left.
 */
namespace LudoMivel.Game;

/// <summary>The stack of sheets over the shop.</summary>
[Single]
public sealed class MivelShopLocalPanelHost : Component
{
    public bool requireSameScene = true;

    readonly List<Node> panelStack = [];

    public bool HasOpenPanel => TopPanel is not null;

    /// <summary>A panel that others have hidden or destroyed is forgotten.</summary>
    public Node? TopPanel
    {
        get
        {
            // Reading this property changes the stack, and so does HasOpenPanel through it.
            panelStack.RemoveAll(panel => !CanOwn(panel) || !panel.Active);
            return panelStack.LastOrDefault();
        }
    }

    public static void SetPanelVisible(Node? panel, bool visible)
    {
        panel.OrNull()?.Active = visible;
        panel.OrNull()?.Get<FadeGroup>()?.SetShown(visible);
    }

    public bool CanOwn(Node? panel) => panel != null && (!requireSameScene || panel.Scene == Node.Scene);

    public bool OpenPanel(Node? panel)
    {
        if (!CanOwn(panel)) return false;
        // A panel is listed once: with A, B on the stack, opening A gives B, A.
        panelStack.Remove(panel!);
        panelStack.Add(panel!);
        SetPanelVisible(panel, true);
        panel!.MoveLast();
        return true;
    }

    public bool ClosePanel(Node? panel)
    {
        // False means that the panel wasn't on the stack, and its visibility is left alone.
        if (panel is null || !panelStack.Remove(panel)) return false;
        SetPanelVisible(panel, false);
        return true;
    }

    public bool CloseTopPanel() => ClosePanel(TopPanel);

    public bool TryHandleBack() => CloseTopPanel();

    public void CloseAll()
    {
        while (HasOpenPanel) CloseTopPanel();
    }

    protected override void OnDisable() => CloseAll();
}
