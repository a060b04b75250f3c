namespace LudoMivel.Game;

/// <summary>Leads every button that speaks of rules or legal documents to its published page.</summary>
public sealed class LudoMivelWebLegalRulesRuntimeRouter : Component
{
    static readonly string[] Pages =
    [
        "terms", "privacy", "responsible-play", "game-rules", "fair-play-refunds", "account-data", "eligibility",
        "duel", "arena", "elite-duel", "elite-arena", "local-cup", "global-combat", "practice",
    ];

    static readonly string[] Watched =
    [
        SceneNames.LegalResponsible, SceneNames.Classic, SceneNames.Elite, SceneNames.LocalCup,
        SceneNames.GlobalCombat, SceneNames.Practice, SceneNames.Home,
    ];

    public static void Watch(Scene scene, SceneMode mode)
    {
        if (Watched.Contains(scene.Name))
            Resident.Ensure<LudoMivelWebLegalRulesRuntimeRouter>("LudoMivelWebLegalRulesRuntime").Run(WireScene(scene));
    }

    public static void OpenPage(string? key) =>
        LudoMivelInAppWebView.Open(Sites.Current.LegalPage(Pages.Contains(key.Word()) ? key.Word() : "home"));

    /// <summary>Three times, for some buttons get their words late. A routed one is not looked at again.</summary>
    static IEnumerator WireScene(Scene scene)
    {
        HashSet<Button> wired = [];
        foreach (var pause in (float[])[0, 0.35f, 1])
        {
            yield return pause == 0 ? null : Wait.RealSeconds(pause);
            if (!scene.IsLoaded) yield break;
            foreach (var button in scene.AllIn<Button>())
                if (!wired.Contains(button) && new RulesButton(button).ResolveAction(scene.Name) is { } action)
                {
                    wired.Add(button);
                    button.Clicked = new();
                    button.Clicked.Add(action);
                }
        }
    }
}
