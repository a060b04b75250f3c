namespace LudoMivel.Game;

/// <summary>A button as the rules router reads it: name, path and texts, in lower-case letters and digits.</summary>
sealed class RulesButton(Button button)
{
    readonly string name = button.Node.Name.Bare();

    string Text => field ??=
        Words.Bare(string.Concat(button.Node.AllBelow<TextGraphic>(inactive: true).Select(text => text.Text)));

    string Path => field ??= button.Node.FullPath.Bare();

    bool LooksLikeRules => name.Contains("rulesbutton") || name.EndsWith("rules") || Text.Contains("rules");

    /// <summary>What a tap shall do in this scene; null leaves the button as it is.</summary>
    public Action? ResolveAction(string scene) => scene switch
    {
        SceneNames.LegalResponsible => LegalPrototypeView.Owns(button.Node) ? null : LegalAction(),
        _ when !LooksLikeRules => null,

        // A contest shows the rules of its own event first, and leads on to the document from there.
        _ when ScreenOwners.Of(button.Node, ScreenKind.Contest) is not null => null,

        // So do Classic and Elite, from their sheets.
        SceneNames.Classic or SceneNames.Elite when !name.EndsWith("fullruleslink") => null,
        SceneNames.Classic => ModeRules(""),
        SceneNames.Elite => ModeRules("elite-"),
        SceneNames.LocalCup => Page("local-cup"),
        SceneNames.GlobalCombat => Page("global-combat"),
        SceneNames.Practice => Page("practice"),
        _ when (Path + Text).Contains("arenarules") => Page("arena"),
        _ when (Path + Text).Contains("duelrules") => Page("duel"),
        _ => null,
    };

    static Action Page(string key) => () => LudoMivelWebLegalRulesRuntimeRouter.OpenPage(key);

    Action ModeRules(string prefix) => () => LudoMivelWebLegalRulesRuntimeRouter.OpenPage(
        prefix + (button.Node.Scene?.FirstIn<IArenaChoice>() is { IsArenaSelected: true } ? "arena" : "duel"));

    Action? LegalAction()
    {
        if (!Path.Contains("legalpanel") || Path.Contains("responsibleplaypanel") || name.EndsWith("backbutton"))
            return null;
        bool Says(string word) => Text.Contains(word) || name.Contains(word);
        return Says("contactsupport") ? LudoMivelWebSupportCenterLauncher.OpenHome
            : Says("responsibleplay") ? LudoMivelWebResponsiblePlayLauncher.Open
            : Says("gamerules") ? Page("game-rules")
            : Says("fairplay") || Text.Contains("refund") ? Page("fair-play-refunds")
            : name.Contains("accountdata") || (Text.Contains("account") && Text.Contains("data")) ? Page("account-data")
            : Says("eligibility") ? Page("eligibility")
            : name.Contains("terms") || Says("termsofservice") || Says("termsofuse") ? Page("terms")
            : name.Contains("privacy") || Says("privacypolicy") ? Page("privacy")
            : null;
    }
}
