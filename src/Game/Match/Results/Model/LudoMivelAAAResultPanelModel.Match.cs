/*
 * Turns a reported match result into a panel model. FromResultData sends anything but a Duel or an
 * Arena to FromGenericResultData; for those two it settles the local rank first, then the state,
 * which depends on that rank, and then the words, which depend on the state. Money colour, status
 * pill, note and summary follow from that state and from whether the prize text counts as a real
 * amount. The helpers read free text, so the wording of titles and prizes in the record decides
 * what the player sees.
 */
namespace LudoMivel.Game;

// The result of a Duel, an Arena, or anything else that was reported in the same record.
public sealed partial class LudoMivelAAAResultPanelModel
{
    public static LudoMivelAAAResultPanelModel FromResultData(Popup.ResultData? data, int matchId)
    {
        // Without a record there is still a model, with the match id and the defaults for the
        // rest, so callers never get null.
        if (data is null) return new() { MatchId = matchId };
        // Modes are compared without regard to case but otherwise exactly. A missing or unknown
        // mode fails both tests and takes the generic path.
        var isArena = IsMode(data, "ARENA");
        if (!isArena && !IsMode(data, "DUEL")) return FromGenericResultData(data, matchId);

        var localRank = data.localRank >= 1 ? data.localRank : ResolveLocalRank(data);
        // Needs the resolved rank and not the raw one: an Arena title without a telling word is
        // judged by place alone.
        var state = ResolveState(data, isArena, localRank);
        var words = MatchResultWords.Of(data, state, isArena);
        var isRefund = state == LudoMivelAAAResultPanelState.Refund;
        var isProcessing = state == LudoMivelAAAResultPanelState.Processing;
        // A Defeat is never paid, even if the record carries a prize text. A draw or a refund with
        // an amount does count as paid, which is why refund and processing are tested before this
        // flag further down.
        var isPaid = state != LudoMivelAAAResultPanelState.Defeat && HasPositivePrize(data.prizeValue);
        var isWin = state is LudoMivelAAAResultPanelState.Victory or LudoMivelAAAResultPanelState.RunnerUp;
        // The order of the conditions matters, as the flags overlap. A refund of "D 100" is also
        // paid, yet must show blue and "Refunded", not green and "Credited". A win with "D 0" is
        // unpaid: it gets the red card, "Not Credited" and the note about a match without a cash
        // prize.
        return new()
        {
            State = state,
            MatchId = matchId,
            LocalRank = localRank,
            PanelKicker = LudoMivelClassicEliteMatchContext.BuildResultKicker(isArena),
            PanelTitle = FormatMatchTitle(data.roomCode, isArena ? "Arena Match" : "Duel Match"),
            HeroVariant = words.Hero,
            HeroEyebrow = words.Eyebrow,
            HeroTitle = isArena && isWin && localRank == 1 ? "1st Place" : words.Title,
            HeroSub = data.subtitle.Or(isRefund ? data.refundReason.Or(words.Sub) : words.Sub),
            MoneyVariant = isRefund || isProcessing ? LudoMivelAAAResultMoneyVariant.Blue
                : isPaid ? LudoMivelAAAResultMoneyVariant.Green : LudoMivelAAAResultMoneyVariant.Red,
            MoneyLabel = isRefund ? "Amount Refunded" : data.prizeLabel.Or("Amount Won"),
            MoneyValue = state == LudoMivelAAAResultPanelState.Defeat ? NoMoney : data.prizeValue.Or(NoMoney),
            StatusPill = isRefund ? "Refunded" : isProcessing ? "Processing"
                : isPaid ? "Credited" : "Not Credited",
            MoneyNote = isPaid || !isWin ? words.Note : "This match was played without a cash prize.",
            SummaryRows = BuildMatchSummaryRows(state, isArena, localRank, isPaid),
            RankingTitle = isArena ? "Arena Standings" : isRefund ? "Refund Summary" : "Final Standings",
            RankingTag = isRefund ? "Auto Refund" : isProcessing ? "Pending"
                : isArena ? "2 Winners" : "Settled",
            RankRows = BuildRankRows(data.rankingRows, state, isArena),
            PrimaryAction = data.canReplay ? words.Action : "Continue",
            ShowConfetti = state == LudoMivelAAAResultPanelState.Victory,
        };
    }

    /// <summary>A match that ended without a result of its own, and whatever is neither Duel nor Arena.</summary>
    public static LudoMivelAAAResultPanelModel FromGenericResultData(Popup.ResultData data, int matchId)
    {
        // These fallbacks contain none of the words that IsProcessingStatus looks for, so an empty
        // record counts as ended, not as pending.
        var title = data.title.Or("Match Ended");
        var subtitle = data.subtitle.Or("The result is ready. Continue to return home.");
        var status = data.prizeValue.Or("Ended");
        var isProcessing = IsProcessingStatus(title, subtitle, status, data.refundReason);
        // Draw serves as the neutral state here, for a result that has neither winner nor loser to
        // show.
        var state = isProcessing ? LudoMivelAAAResultPanelState.Processing : LudoMivelAAAResultPanelState.Draw;
        return new()
        {
            State = state,
            MatchId = matchId,
            PanelKicker = "Result Status",
            PanelTitle = FormatMatchTitle(data.roomCode, "Match Result"),
            HeroVariant = LudoMivelAAAResultHeroVariant.Cyan,
            HeroEyebrow = "Match Update",
            HeroTitle = title,
            HeroSub = subtitle,
            MoneyVariant = LudoMivelAAAResultMoneyVariant.Blue,
            MoneyLabel = data.prizeLabel.Or("Status"),
            MoneyValue = status,
            StatusPill = "Continue",
            MoneyNote = "Open Game History if the final settlement is still processing.",
            SummaryRows =
            [
                new("Mode", data.mode.Or("Match")),
                new("Status", title),
                .. HasCode(data.roomCode) ? [new("Room", data.roomCode.Trim())] : NoSummary,
                new("Next Step", "Continue", true),
            ],
            RankingTitle = "Result Details",
            RankingTag = isProcessing ? "Pending" : "Status",
            RankRows = BuildRankRows(data.rankingRows, state, isArena: false),
            PrimaryAction = "Continue",
            ShowSecondaryAction = false,
        };
    }

    /// <summary>The title's words decide; an Arena without such words is decided by the place.</summary>
    public static LudoMivelAAAResultPanelState ResolveState(Popup.ResultData data, bool isArena, int localRank)
    {
        // The flag beats the title, so a refunded match titled "Victory" is still a refund.
        if (data.isRefund) return LudoMivelAAAResultPanelState.Refund;
        var title = data.title.Word();
        // Both winners of an Arena come with "Victory"; only the first is its champion.
        var isSecondWinner = isArena && localRank == 2;
        // Draw words come before win words: "Tied, no winner" contains "winner" but is a draw.
        if (Has("draw", "tied", "tie")) return LudoMivelAAAResultPanelState.Draw;
        if (Has("victory", "winner", "won", "you win") && !isSecondWinner)
            return LudoMivelAAAResultPanelState.Victory;
        // A Duel stops here, so a title without any known word, even an empty one, is a Defeat. A
        // second winner's "Victory" in an Arena passes this line and becomes RunnerUp below. An
        // unknown rank of 0 ends as Defeat.
        if (!isArena || Has("defeat", "lost")) return LudoMivelAAAResultPanelState.Defeat;
        return localRank switch
        {
            1 => LudoMivelAAAResultPanelState.Victory,
            2 => LudoMivelAAAResultPanelState.RunnerUp,
            _ => LudoMivelAAAResultPanelState.Defeat,
        };

        // The comparison is case-sensitive and the words are in lower case, so the title must be
        // in lower case as well.
        bool Has(params string[] words) => Array.Exists(words, word => title.Contains(word, StringComparison.Ordinal));
    }

    /// <summary>The place of the row that is marked as the player's, else of the first.</summary>
    public static int ResolveLocalRank(Popup.ResultData data)
    {
        // A reported rank wins; the rows are searched only when it is missing, that is zero or
        // less.
        if (data.localRank > 0) return data.localRank;
        var rows = data.rankingRows ?? [];
        // The mark is "YOU" anywhere in the amount text, in any case. Null rows and null texts
        // simply do not match.
        var own = rows.FindIndex(row => row?.amountText?.Contains("YOU", StringComparison.OrdinalIgnoreCase) is true);
        // An own row without a rank takes its position: the third row with rank 0 gives 3. With no
        // rows at all the result is 0, meaning unknown.
        return own < 0 ? rows.FirstOrDefault()?.rank ?? 0 : rows[own].rank < 1 ? own + 1 : rows[own].rank;
    }

    /// <summary>
    /// The zero test must run first, since it also catches null and makes the two calls after it
    /// possible. "No prize" has no digits and so does not count as zero, which is why such phrases
    /// are excluded by name.
    /// </summary>
    public static bool HasPositivePrize(string? prizeValue) => !IsZeroPrizeText(prizeValue)
        && !prizeValue!.Contains("no cash", StringComparison.OrdinalIgnoreCase)
        && !prizeValue.Contains("no prize", StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// No amount at all, or one whose digits are all zero: "D 0", "GMD 0.00". A text without digits is none.
    /// </summary>
    public static bool IsZeroPrizeText(string? value)
    {
        if (value.IsBlank() || value!.Trim() == "-") return true;
        var digits = value.Where(char.IsAsciiDigit).ToArray();
        // The length check is needed because TrueForAll is true for an empty array, which would
        // turn a text like "Pending" into a zero prize. "D 0.50" has the digits 0, 5, 0 and is not
        // zero.
        return digits.Length > 0 && Array.TrueForAll(digits, digit => digit == '0');
    }

    /// <summary>
    /// One match in any of the texts is enough, inside longer text and in any case, as in
    /// "Settlement pending". Null texts are skipped.
    /// </summary>
    public static bool IsProcessingStatus(params ReadOnlySpan<string?> texts)
    {
        foreach (var text in texts)
            foreach (var word in (string[])["processing", "pending", "verifying", "timeout"])
                if (text?.Contains(word, StringComparison.OrdinalIgnoreCase) is true) return true;
        return false;
    }

    static bool IsMode(Popup.ResultData data, string mode) =>
        string.Equals(data.mode, mode, StringComparison.OrdinalIgnoreCase);

    static bool HasCode(string? roomCode) => !roomCode.IsBlank() && roomCode != "-";

    /// <summary>
    /// The code is trimmed and put in upper case, so " ab12 " gives "Match #AB12".
    /// </summary>
    static string FormatMatchTitle(string? roomCode, string withoutCode) =>
        HasCode(roomCode) ? "Match #" + roomCode!.Trim().ToUpperInvariant() : withoutCode;
}
