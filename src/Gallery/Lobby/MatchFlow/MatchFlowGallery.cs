using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;

namespace LudoMivel.Gallery;

/// <summary>The match-flow sheet in every mode and stage, as "MatchFlow.Arena.Found", and its older looks.</summary>
public static class MatchFlowGallery
{
    public static readonly SceneEntry[] Entries =
    [
        .. from mode in Enum.GetValues<FlowMode>()
           from stage in Enum.GetValues<StageId>()
           where !(mode.IsSolo && stage == StageId.Refund)
           select Over($"MatchFlow.{mode}.{stage}", () => SampleTable.Show(mode, stage)),
        Over("Legacy.MatchFlow.Purple", () => SampleTable.Show(FlowMode.Arena, StageId.Search), Uncover),
        Over("Legacy.MatchFlow.Shares", () => SampleTable.Show(FlowMode.Arena, StageId.Search), PlaceByShares),
        Copy("Legacy.MatchFlow.Copy", _ => { }),
        Copy("Legacy.MatchFlow.Compact", panel => panel.Add<LudoMivelAAAMatchFlowCompactRuntimeGuard>()),
        new("MatchmakingOverlay", _ => Stage.Canvas("Canvas").Backed().Add<MatchFlowShowcase>(it => it.Show = () =>
        {
            LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly = false;
            it.Node.Filled("Overlay").Add<MatchmakingOverlayController>().Show("Finding Arena", "", "Searching...");
            LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly = true;
        })),
    ];

    /// <summary>The real scene, over an empty one.</summary>
    static SceneEntry Over(string name, Action show, Action<Node>? alter = null) => new(name, _ =>
    {
        Stage.Input();
        Stage.Canvas("Canvas").Backed().Add<MatchFlowShowcase>(it => (it.Show, it.Alter) = (show, alter));
    });

    /// <summary>A sheet that lives in another scene than its own.</summary>
    static SceneEntry Copy(string name, Action<Node> dress) => new(name, _ =>
    {
        var panel = MatchFlowScene.BuildPanel();
        // The repair gives the scroll all of "Inner", so the header stands above that.
        var inner = panel.FindBelow("Inner")!;
        var header = inner.Parent!.Topped("Header", 110, down: 40, sides: 36);
        foreach (var part in inner.Children.Where(child => child.Name != "Scroll").ToArray()) part.SetParent(header);
        inner.Box.Stretch(top: 120);
        // The repair makes this row taller than the sheet's own.
        panel.FindBelow("ProgressTrack")!.Box.Stretch(0, 54, 120, 54);
        panel.Active = true;
        panel.Add<MatchFlowShowcase>(it => it.Show = () =>
        {
            var copy = Resolve(FlowMode.Arena, StageId.Search, "D 100");
            LudoMivelAAAMatchFlowViewBinder.Apply(panel, FlowMode.Arena, copy, "");
            dress(panel);
        });
    });

    static void Uncover(Node panel)
    {
        panel.GetBelow<MatchflowReferenceView>()!.Node.Active = false;
        var sheet = panel.Child("SheetCard")!;
        // Unseen, it is spared its French.
        foreach (var text in sheet.AllBelow<Label>(inactive: true)) text.Verbatim = false;
        sheet.Get<FadeGroup>()!.SetShown(true);
    }

    static void PlaceByShares(Node panel)
    {
        var view = panel.GetBelow<MatchflowReferenceView>()!;
        var layout = view.Prototype;
        (layout.Enabled, layout.Queue.Node.Active, layout.Info.Node.Active) = (false, false, false);
        // The seats leave the upper part of their list to what stood over them.
        layout.List.Node.Spanning(0, 0, 1, 1.18f);
        // Fee and time are one line here.
        foreach (var part in view.EntryDetails.Node.Parent!.Children) part.Active = part == view.EntryDetails.Node;
        view.EntryDetails.Box.Stretch();
    }
}
