using static LudoMivel.Game.LudoMivelAAAResultPanelState;

namespace LudoMivel.Game;

/// <summary>All that is said of the outcome of a Duel or Arena.</summary>
/// <param name="Sub">Only for a record that brings no <see cref="SentenceOf"/> its result.</param>
readonly record struct MatchResultWords(
    LudoMivelAAAResultHeroVariant Hero, string Eyebrow, string Title, string Sub, string Note, string Action)
{
    public const string MissedTurns = "You missed 3 turns and were out of the match.";

    /// <summary>The sentence below the outcome.</summary>
    public static string SentenceOf(BackendMatchResultResponse reply, bool isArena, int place)
    {
        var local = reply.local_player!;
        if (local.Refund > 0)
            return Words.FirstNonEmpty(local.refund_reason, reply.refund_reason,
                "Entry refunded because the match did not complete under valid conditions");
        if (!local.is_winner && local.IsOut)
            return local.HasQuit ? "You left the match before its end." : MissedTurns;
        if (reply.IsWonAlone) return isArena ? "Everyone else left the match" : "Your opponent left the match";
        var isTie = reply.Others.Any(other => other.score == local.score && !other.IsOut);
        if (isArena)
            return $"You finished {LudoMivelAAAResultPanelModel.Ordinal(place)} place"
                + (isTie ? ". " + MatchRuleTexts.Ties : "");
        return (isTie, local.is_winner) switch
        {
            (true, true) => "Equal scores: you reached yours first",
            (true, false) => "Equal scores: your opponent reached theirs first",
            (false, true) => "You defeated your opponent",
            _ => "Better luck next round",
        };
    }

    public static MatchResultWords Of(Popup.ResultData data, LudoMivelAAAResultPanelState state, bool isArena)
    {
        var words = Of(state, isArena);
        return data.isFree ? words with { Note = "Your Practice Academy progress has been saved." }
            : data.isAlone && isArena ? words with { Note = "The last player to stay wins the whole prize pool." }
            : words;
    }

    static MatchResultWords Of(LudoMivelAAAResultPanelState state, bool isArena) => (state, isArena) switch
    {
        (Victory, false) => new(LudoMivelAAAResultHeroVariant.Default, "Winner Takes All", "You Win",
            "Duel has one winner. You take the full prize pool after platform fee.",
            "Duel winner takes all. Prize credited to withdrawable balance.", "Play Again"),
        (Victory, true) => new(LudoMivelAAAResultHeroVariant.Default, "Arena Champion", "You Win",
            "Arena pays two winners. You finished 1st and received the top prize share.",
            "Arena has two winners. 1st place receives the higher prize share.", "Play Again"),
        (RunnerUp, _) => new(LudoMivelAAAResultHeroVariant.Blue, "Runner-Up Prize", "2nd Place",
            "You finished in the second winning position and received the runner-up prize.",
            "Arena pays 1st and 2nd only. Your second-place prize was credited.", "Play Again"),
        (Defeat, false) => new(LudoMivelAAAResultHeroVariant.Red, "No Prize", "You Lost",
            "Opponent won the Duel. No prize was credited.",
            "Entry was consumed because the Duel match completed.", "Try Again"),
        (Defeat, true) => new(LudoMivelAAAResultHeroVariant.Red, "No Prize", "You Lost",
            "Arena pays only top two players. You finished outside prize positions.",
            "Entry was consumed because the Arena match completed.", "Try Again"),
        (Draw, _) => new(LudoMivelAAAResultHeroVariant.Blue, "Shared Outcome", "Draw",
            isArena ? "The players finished level." : "Both players finished level after the final fairness turn.",
            "The final settlement follows the configured draw rule.", "Play Again"),
        (Refund, _) => new(LudoMivelAAAResultHeroVariant.Cyan, "Refund Protection", "Refunded",
            "Match could not start correctly. Your entry has been returned.",
            "Your entry is back in your wallet.", "Find Match"),
        _ => new(LudoMivelAAAResultHeroVariant.Cyan, "Verification", "Calculating",
            "Verifying scores and authoritative wallet settlement.",
            "No local award is made while backend settlement is still verifying.", "Continue"),
    };
}
