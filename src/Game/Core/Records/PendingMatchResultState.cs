namespace LudoMivel.Game;

/// <summary>The match whose result the player has not seen yet.</summary>
public static class PendingMatchResultState
{
    const string Match = "LW_PENDING_RESULT_MATCH_ID";
    const string User = "LW_PENDING_RESULT_USER_ID";
    const string Showing = "LW_PENDING_RESULT_SHOWING";

    /// <summary>Empty for everybody but the player whose match it is.</summary>
    public static string PendingMatchId =>
        SecurePrefs.GetString(User) is var user && (user == "" || user == AuthService.GetUserId())
            ? App.Settings.GetText(Match)
            : "";

    public static bool HasPendingResult => !PendingMatchId.IsBlank();

    /// <summary>It is on the screen right now.</summary>
    public static bool IsShowing => App.Settings.GetInt(Showing) == 1 && HasPendingResult;

    public static bool HasPendingResultOrSettlement => HasPendingResult || PendingSettlementState.HasPendingSettlement;

    public static void SetPending(string? matchId)
    {
        if (PendingMatchId != matchId) SetAside();
        App.Settings.SetText(Match, matchId);
        SecurePrefs.SetString(User, AuthService.GetUserId());
        App.Settings.SetInt(Showing, 0);
        App.Settings.Save();
    }

    public static void MarkShowing()
    {
        if (!HasPendingResult) return;
        App.Settings.SetInt(Showing, 1);
        App.Settings.Save();
    }

    /// <summary>Only when it is this match's: the player has still to see that of another.</summary>
    public static void Clear(string matchId)
    {
        if (PendingMatchId == matchId) Clear();
        UnseenResults.Remove(matchId);
    }

    /// <summary>Makes room. The player whose result it is sees it later, also after a sign-out.</summary>
    public static void SetAside()
    {
        UnseenResults.Add(App.Settings.GetText(Match), SecurePrefs.GetString(User));
        Clear();
    }

    public static void Clear()
    {
        SecurePrefs.DeleteKey(User);
        App.Settings.Delete(Match);
        App.Settings.Delete(Showing);
        App.Settings.Save();
    }
}
