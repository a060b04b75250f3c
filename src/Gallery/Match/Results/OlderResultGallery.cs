namespace LudoMivel.Gallery;

/// <summary>
/// The result scene with today's page switched off, so that the panel below it shows: every sample as
/// "Legacy.Result.DuelWin" and its like, and the effects that dressed the panel before.
/// </summary>
static class OlderResultGallery
{
    public static readonly SceneEntry[] Entries =
    [
        .. from sample in ResultSamples.All
           select new SceneEntry($"Legacy.Result.{sample.Name}", _ => Build(sample.Build, Bare)),
        new("Legacy.Result.Professional", _ => Build(
            () => LudoMivelAAAResultPanelAllModes.BuildPreview(LudoMivelAAAResultPreviewState.LocalCupNewBest),
            Dressed<LudoMivelResultSceneProfessionalV1>)),
        new("Legacy.Result.Fireworks", _ => Build(
            () => LudoMivelAAAResultPanelAllModes.BuildPreview(LudoMivelAAAResultPreviewState.DuelWin),
            Dressed<LudoMivelResultFireworksProfessionalV2>)),
        new("Legacy.Result.Confetti", _ => Build(
            () => LudoMivelAAAResultPanelAllModes.BuildPreview(LudoMivelAAAResultPreviewState.ArenaFirst), Rained)),
    ];

    static void Build(Func<LudoMivelAAAResultPanelModel> model, Action<Node> prepare)
    {
        Stage.Input();
        Stage.Canvas("OlderResult").Add<ResultShowcase>(it => (it.BuildModel, it.Prepare) = (model, prepare));
    }

    static void Bare(Node panel)
    {
        panel.GetBelow<ResultReferenceView>(inactive: true)!.Node.Active = false;
        panel.GetBelow<LudoMivelAAAResultMoodFx>(inactive: true)!.Sky = null;
        OlderResultLights.Add(panel);
    }

    /// <summary>As on a panel that lives in the match's own scene.</summary>
    static void Rained(Node panel)
    {
        Bare(panel);
        panel.Filled("Confetti").Add<Opener>().Show = node => node.Add<LudoMivelAAAResultPanelConfettiFx>().Play();
    }

    /// <summary>With its own fireworks in place of today's.</summary>
    static void Dressed<TEffect>(Node panel) where TEffect : PanelFireworks, new()
    {
        Bare(panel);
        panel.GetBelow<LudoMivelAAAResultMoodFx>(inactive: true)!.Enabled = false;
        panel.Add<TEffect>();
    }
}
