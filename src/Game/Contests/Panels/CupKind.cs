using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;

namespace LudoMivel.Game;

/// <summary>What sets the screens of the Local Cup and of Global Combat apart, but for their looks.</summary>
/// <param name="Prefix">Begins the names of the panel's parts.</param>
/// <param name="Family">Begins the names of the scene's objects.</param>
/// <param name="Key">What the backend calls the contest.</param>
public sealed record CupKind(
    RouteTraits Route, string Name, string Prefix, string Family, string Key, string HistoryMode, FlowMode Flow,
    HomePanelId[] HomePanels)
{
    public static readonly CupKind
        LocalCup = new(Routes.LocalCup, "Local Cup", "Cup", "LocalCup", "local_cup", "LocalCup", FlowMode.Cup,
            [HomePanelId.CupLeaderboard, HomePanelId.CupRules, HomePanelId.CupPrizeTiers]),
        GlobalCombat = new(Routes.GlobalCombat, "Global Combat", "Combat", "GlobalCombat", "global_combat", "Combat",
            FlowMode.Combat, [HomePanelId.CombatLeaderboard, HomePanelId.CombatRules, HomePanelId.CombatPrizeTiers]);

    public string Panel => Route.PanelName;

    /// <summary>The name of one of the panel's parts.</summary>
    public string this[string part] => Prefix + part;

    /// <summary>A panel may carry the Local Cup's names. Only the panel is searched: its twin may be loaded.</summary>
    public Node? Find(Node? panel, string part) => panel.OrNull()?.FirstBelow(Prefix + part, "Cup" + part);

    /// <param name="eventId">None for the event on show.</param>
    public void OpenContestCentre(string view, string? eventId = null) =>
        LudoMivelWebContestCenterLauncher.Open(Key, view, int.TryParse(eventId, out var id) ? id : 0);

    public void OpenLeaderboardCentre(string tab, string? eventId) =>
        LudoMivelTournamentWebLauncher.Open(Key, tab, eventId);

    public void OpenHistory() => LudoMivelAAAHomeController.Instance?.OpenGameHistoryForMode(HistoryMode);
}
