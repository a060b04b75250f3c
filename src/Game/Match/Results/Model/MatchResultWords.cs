using static LudoMivel.Game.LudoMivelAAAResultPanelState;

namespace LudoMivel.Game;

/// <summary>How the outcome of a Duel or Arena is put into words.</summary>
readonly record struct MatchResultWords(
    LudoMivelAAAResultHeroVariant Hero, string Eyebrow, string Title, string Sub, string Note, string Action)
{
    public static MatchResultWords Of(LudoMivelAAAResultPanelState state, bool isArena) => (state, isArena) switch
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
