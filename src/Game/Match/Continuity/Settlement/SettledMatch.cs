/*
 * Gathers what identifies a match under settlement and turns it, with the board, into the payload
 * for the backend. Stored builds the record from the session data; Report then reads the seats,
 * ranks them and picks the reason for the end through SettlementRules.
 */
using System.Globalization;

namespace LudoMivel.Game;

/// <summary>What is known of a match that is being settled, also after the stored match was cleared.</summary>
sealed record SettledMatch(int Id, string Reference, string Mode, string Room, string Code, string Url, string Token)
{
    public const string PracticeWallet = "withdrawable_balance";

    const string Practice = "practice_duel";

    /// <summary>The stored match; none without one.</summary>
    public static SettledMatch? Stored => SettlementPost.IdOf(GameplaySessionData.MatchId) is > 0 and var id
        ? new(id, GameplaySessionData.MatchRef.Trim(), GameplaySessionData.Mode.Word(),
            Words.FirstNonEmpty(GameplaySessionData.NetworkSessionName, GameplaySessionData.RoomName),
            GameplaySessionData.MatchCode.Trim(), GameplaySessionData.SettlementSubmitResultUrl.Trim(),
            GameplaySessionData.SettlementToken.Trim())
        : null;

    /// <summary>A paid match never counts as practice, whatever was selected last.</summary>
    public bool IsPractice => Words.FirstNonEmpty(Mode, App.Settings.GetText("CurrentMatchModeKey"),
        App.Settings.GetText("SelectedModeKey")).Word() == Practice;

    /// <summary>
    /// A refund is recommended for a cancelled match, one not marked as started, or one that
    /// IsRefundDue finds too idle.
    /// </summary>
    public SettlementPayload Report(LudoMatchState match, bool isCancelled)
    {
        // The board's mode wins. If it is NONE, a stored "arena" gives arena and anything else
        // duel, which decides the seats and paid places; the refund rule and ModeKey still get the
        // board's own value.
        var mode = match.MatchMode != LudoMatchState.MATCH_MODE_NONE ? match.MatchMode
            : Mode == "arena" ? LudoMatchState.MATCH_MODE_ARENA : LudoMatchState.MATCH_MODE_DUEL;
        var seats = Array.ConvertAll(SettlementRules.SeatsOf(mode), seat => FinishedSeat.Of(match, seat));
        var reward = IsPractice ? PracticeReward : 0;
        return new(Id, Reference, ModeKey(match.MatchMode), Room, Code,
            isCancelled
                ? SettlementRules.CancelledBy(seats)
                : SettlementRules.EndedBy(seats, match.IsMatchExpiredPendingEnd),
            App.Clock.UtcNow.ToString("yyyy-MM-ddTHH:mm:ssZ", CultureInfo.InvariantCulture),
            isCancelled || match.MatchStarted != 1 || SettlementRules.IsRefundDue(seats, match.MatchMode),
            IsPractice, reward, IsPractice ? PracticeWallet : "", IsPractice ? "practice_academy" : "cash_match",
            SettlementRules.Rank(seats, mode, reward));
    }

    /// <summary>
    /// Rounded to a whole number, halves to the even one, and not below 0: 2.5 gives 2, -3 gives 0.
    /// </summary>
    static int PracticeReward =>
        (int)Math.Max(0, Math.Round(App.Settings.GetFloat("PracticeAcademyWinnerRewardAmount", 1)));

    /// <summary>
    /// A stored practice_duel overrides the played mode; without a played mode the stored word is
    /// used, or "unknown" if it is empty.
    /// </summary>
    string ModeKey(int played) => Mode == Practice ? Mode : played switch
    {
        LudoMatchState.MATCH_MODE_NONE => Mode == "" ? "unknown" : Mode,
        LudoMatchState.MATCH_MODE_DUEL => "duel",
        LudoMatchState.MATCH_MODE_ARENA => "arena",
        _ => "unknown",
    };
}
