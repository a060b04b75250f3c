/*
 * Holds what utility scenes are to show, in one Wishes object reached through Now, so that an
 * opener can leave a request before the scene is loaded. Openers write a tab, route or filter
 * first and then load or show the scene, whose controller reads it when it switches panels. Tabs
 * stay until they are written again, while the history return scene and the support prefill are
 * handed out once by their TryConsume methods and then cleared.
 */
namespace LudoMivel.Game;

/// <summary>What the next utility scene shall show: its opener writes it, the scene reads it each visit.</summary>
public static class LudoMivelStandaloneHomePanelSceneState
{
    static readonly PerRun<Wishes> wishes = new(() => new());

    public static string HistoryTabId => Now.HistoryTab;
    public static string? HistoryGameModeFilter => Now.HistoryFilter;

    /// <summary>Offered, as is the next.</summary>
    public static string HistoryReturnSceneName => Now.HistoryReturnScene;
    public static string RewardsReferTabId => Now.RewardsReferTab;
    public static string SettingsSupportTabId => Now.SettingsSupportTab;
    public static string LegalResponsibleTabId => Now.LegalResponsibleTab;
    public static string ProfileRoute => Now.ProfileRoute;
    public static string PendingSupportQuery => Now.Prefill.Query;

    /// <summary>Offered, as are the next two.</summary>
    public static int PendingSupportMatchId => Now.Prefill.MatchId;
    public static int PendingSupportDepositId => Now.Prefill.DepositId;
    public static int PendingSupportWithdrawalId => Now.Prefill.WithdrawalId;
    /// <summary>
    /// The text alone decides: a prefill with match id 42 but a blank query does not count as
    /// pending.
    /// </summary>
    public static bool HasPendingSupportPrefill => !PendingSupportQuery.IsBlank();

    internal static bool WantsSupport => SettingsSupportTabId.SameAs("support");

    internal static bool WantsResponsiblePlay => LegalResponsibleTabId.Word() is "responsible" or "responsibleplay";

    static Wishes Now => wishes.Value;

    /// <summary>
    /// The filter is replaced too, so a call without one clears the filter of an earlier visit.
    /// </summary>
    public static void OpenHistory(string? tabId, string? gameModeFilter = null) =>
        (Now.HistoryTab, Now.HistoryFilter) = (tabId.Or("transactions"), gameModeFilter);

    public static void SetHistoryReturnScene(string? sceneName) => Now.HistoryReturnScene = sceneName.Or("");

    /// <summary>
    /// The old name is read before the field is emptied, so a second call in a row returns false
    /// with "".
    /// </summary>
    public static bool TryConsumeHistoryReturnScene(out string sceneName)
    {
        (sceneName, Now.HistoryReturnScene) = (Now.HistoryReturnScene, "");
        return sceneName != "";
    }

    public static void OpenRewardsRefer(string? tabId) => Now.RewardsReferTab = tabId.Or("rewards");

    public static void OpenSettingsSupport(string? tabId) => Now.SettingsSupportTab = tabId.Or("settings");

    /// <summary>Responsible play was opened from the legal centre, and Back leads there.</summary>
    internal static bool ReturnsToLegal { get => Now.ReturnsToLegal; set => Now.ReturnsToLegal = value; }

    /// <summary>
    /// Drops the way back to the legal centre as well; a caller that wants it must set
    /// ReturnsToLegal after this call, as ShowNativeResponsiblePlay does.
    /// </summary>
    public static void OpenLegalResponsible(string? tabId) =>
        (Now.LegalResponsibleTab, Now.ReturnsToLegal) = (tabId.Or("legal"), false);

    public static void OpenProfile(string? route) => Now.ProfileRoute = route.Or("");

    /// <summary>A message to be laid into the support chat once, with what it is about; 0 is nothing.</summary>
    public static void PrepareSupportPrefill(string? query, int matchId = 0, int depositId = 0, int withdrawalId = 0)
    {
        // All four values are replaced together, so an id left out becomes 0 and none lingers from
        // an earlier message.
        Now.Prefill = (query.Or(""), matchId, depositId, withdrawalId);
        OpenSettingsSupport("support");
    }

    public static bool TryConsumeSupportPrefill(
        out string query, out int matchId, out int depositId, out int withdrawalId)
    {
        (query, matchId, depositId, withdrawalId) = Now.Prefill;
        // Must be asked before the clearing, since it looks at the stored query and not at the
        // copy. The out values are already filled, even when the result is false.
        if (!HasPendingSupportPrefill) return false;
        ClearSupportPrefill();
        return true;
    }

    public static void ClearSupportPrefill() => Now.Prefill = ("", 0, 0, 0);

    /// <summary>
    /// The starting tabs equal the fallbacks of the Open methods, so a scene shown before any
    /// request gets the same page as one opened without a tab.
    /// </summary>
    sealed class Wishes
    {
        public string HistoryTab = "transactions", RewardsReferTab = "rewards", SettingsSupportTab = "settings";
        public bool ReturnsToLegal;
        public string LegalResponsibleTab = "legal", HistoryReturnScene = "", ProfileRoute = "";
        public string? HistoryFilter;
        public (string Query, int MatchId, int DepositId, int WithdrawalId) Prefill = ("", 0, 0, 0);
    }
}
