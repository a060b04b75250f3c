/*
 * Lists the samples of the panel kit as scenes, each built anew on its own stand when asked for.
 * Samples that are a single panel go through Shown, which switches the panel on, wires its arrow
 * and has its layout refreshed on opening. The managers and the summaries build straight on the
 * stand and open their own parts.
 */
namespace LudoMivel.Gallery;

/// <summary>The panel kit to try: panels, drawers and toasts, controls, and the purchase summary.</summary>
static class PanelGallery
{
    /// <summary>
    /// Search and List add a second Opener beside the one from Shown. The last line gives one scene
    /// for each kind, such as PurchaseSummary.TopUp.
    /// </summary>
    public static readonly SceneEntry[] Entries =
    [
        new("Panels.Mode", _ => Shown(ModePanelSample.Build)),
        new("Panels.Controls", _ => Shown(ControlsSample.Build)),
        new("Panels.Search", _ => Shown(ControlsSample.Build).Add<Opener>().Show = ControlsSample.OpenSearch),
        new("Panels.List", _ => Shown(ControlsSample.Build).Add<Opener>().Show = ControlsSample.OpenList),
        new("Panels.Managers", _ => ManagersSample.Build(Stand())),
        new("Panels.Drawer", _ => ManagersSample.Build(Stand()).Add<Opener>().Show = ManagersSample.OpenDrawer),
        new("Panels.Loader", _ => LoaderSample.Build(OlderHomeWords.Page())),
        .. SummarySample.Kinds.Select(kind =>
            new SceneEntry($"PurchaseSummary.{kind}", _ => SummarySample.Build(Stand(), kind))),
    ];

    /// <summary>A button in a column.</summary>
    public static Button Offer(this Node column, string name, string text, Action? action = null) =>
        column.Item(name).High(124).Button(SurfaceLook.NavyButton, text).Calling(action);

    static Node Stand()
    {
        Stage.Input();
        return Stage.Canvas("PanelGalleryCanvas").Backed().Filled("SafeAreaRoot");
    }

    /// <summary>Opens a panel as home does.</summary>
    static Node Shown(Func<Node, Node> build)
    {
        var panel = build(Stand());
        panel.Active = true;
        // Relies on the arrow being named after the panel, as in ControlsPanelBackButton. It
        // presses Back instead of closing the panel, so both ways out behave alike.
        panel.Maybe<Button>(panel.Name + "BackButton")!.Calling(() => App.Back.Press());
        panel.Add<Opener>().Show = _ => LudoMivelAAAHomePanelLayoutRuntime.RefreshOnOpen(panel, panel.Name);
        return panel;
    }
}
