namespace LudoMivel.Game;

/// <summary>
/// Gives a Play Free panel, bare or of an older design, the green one while its scene is being built.
/// </summary>
public static class LudoMivelAAAPlayFreeGreenHtmlParity
{
    const string Tag = "[PlayFreeGreenHtmlParity]";

    static readonly (Action<Node> Run, bool IsCritical)[] Steps =
    [
        (PlayFreeFrame.PolishTopbar, false),
        (PlayFreeHero.RebuildHeroStack, false),
        (PlayFreeHero.PolishHeroStats, false),
        (PlayFreeHero.NestProgressInsideHero, true),
        (PlayFreeSections.PolishGoalsSection, true),
        (PlayFreeSections.PolishRewardCard, true),
        (PlayFreeFrame.EnsureCtaDockStructure, false),
        (PlayFreeFrame.StylePanelBackground, false),
        (PlayFreeFrame.FinalizeScrollStackOrder, false),
        (FinalizeContentStackLayout, true),
    ];

    /// <summary>Every step runs; the first critical failure is thrown after the last.</summary>
    public static void Apply(Node? panel)
    {
        if (panel?.Name != "PlayFreePanel") return;
        if (App.IsRunning)
        {
            RepairRuntimeLayout(panel);
            return;
        }
        var failures = Steps
            .Select(step => RunParityStep(step.Run.Method.Name, () => step.Run(panel), step.IsCritical)).ToList();
        if (failures.Find(failure => failure is not null) is { } first)
            throw new InvalidOperationException(
                $"{Tag} Critical parity failed (progress nest / goals / reward): {first.Message}", first);
    }

    public static void RepairRuntimeLayout(Node? panel)
    {
        if (panel?.Name != "PlayFreePanel" || LudoMivelAAAPlayFreePanelVisualUtility.RespectAuthoredLayoutAtRuntime)
            return;
        PlayFreeFrame.FinalizeScrollStackOrder(panel);
        FinalizeContentStackLayout(panel);
    }

    /// <summary>Puts the progress in its place, and checks the result.</summary>
    public static void FinalizeContentStackLayout(Node panel)
    {
        if (panel.MaybeBelow("PlayFreeAcademyV3Hero") is { } hero
            && panel.MaybeBelow("PlayFreeAcademyV3ProgressCard") is { } progress)
        {
            progress.SetParent(hero);
            progress.MoveLast();
        }
        PlayFreeChecks.VerifyGoalsRewardNoOverlap(panel);
        PlayFreeChecks.VerifyProgressNestedInsideHero(panel);
    }

    static Exception? RunParityStep(string name, Action step, bool isCritical)
    {
        try
        {
            step();
            return null;
        }
        catch (Exception error)
        {
            var detail = $"{error.GetType().Name}: {error.Message}";
            if (!isCritical) Log.Warning($"{Tag} Step '{name}' failed — continuing. {detail}");
            else Log.Error($"{Tag} Critical step '{name}' failed — will still run remaining critical repairs. "
                + detail);
            return isCritical ? error : null;
        }
    }
}
