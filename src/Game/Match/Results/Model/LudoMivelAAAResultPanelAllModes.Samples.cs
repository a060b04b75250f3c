/*
 * Builds result panels from fixed sample values, with no match or settlement behind them.
 * BuildPreview maps a preview state to one of the builders here, or to the practice and settlement
 * builders that live results use as well. The Duel and Arena samples fill the panel model
 * directly, so a change to FromResultData does not show up in them. BuildTournament hands its
 * numbers to FromTournamentRun instead, so its wording, summary and ranking come from the live
 * path.
 */
using static LudoMivel.Game.LudoMivelAAAResultPreviewState;

namespace LudoMivel.Game;

// Sample results, to look at the panel in every state.
public static partial class LudoMivelAAAResultPanelAllModes
{
    /// <summary>
    /// The ranges and the subtraction rest on the order in which the preview states are declared.
    /// The Arena places must follow one another without a gap, and the Local Cup states must come
    /// before those of Global Combat. ArenaFirst gives 0 + 1 = place 1, and the state after it
    /// place 2. A state that no arm or range catches ends in the won Duel of the last arm, so a new
    /// one shows that until it has an arm of its own.
    /// </summary>
    public static LudoMivelAAAResultPanelModel BuildPreview(LudoMivelAAAResultPreviewState state) => state switch
    {
        DuelLoss or DuelDraw or DuelRefund => BuildDuel(won: false, state == DuelDraw, state == DuelRefund),
        >= ArenaFirst and <= ArenaFourth => BuildArena(state - ArenaFirst + 1),
        PracticeWin => BuildPractice(won: true, graduated: false, 23, 50, Money(2)),
        PracticeLoss => BuildPractice(won: false, graduated: false, 23, 50, Money(0)),
        PracticeGraduation => BuildPractice(won: true, graduated: true, 50, 50, Money(5)),
        >= LocalCupSubmitted and <= GlobalCombatEnded => BuildTournament(state >= GlobalCombatSubmitted,
            state is LocalCupNewBest or GlobalCombatNewBest, state is LocalCupScoreZero or GlobalCombatScoreZero,
            state is LocalCupEnded or GlobalCombatEnded),
        SettlementPending => BuildSettlementPending("Duel", "Match #LMD-90421"),
        SettlementError => BuildSettlementError("Duel", "The server could not verify the final settlement."),
        _ => BuildDuel(won: true, draw: false, refund: false),
    };

    /// <summary>
    /// Refund is tested before draw and draw before won, so overlapping flags still give one
    /// result: won and draw together show the draw. A loss is what remains when all three are
    /// false.
    /// </summary>
    public static LudoMivelAAAResultPanelModel BuildDuel(bool won, bool draw, bool refund) => refund ? DuelRefunded()
        : draw ? DuelDrawn()
        : won ? DuelDecided(won: true, "90421", "Winner Takes All", "You Win",
            "You won the Duel and take the full net prize pool.",
            "Prize credited to withdrawable balance.")
        : DuelDecided(won: false, "90422", "No Prize", "You Lost", "Your opponent won the Duel. No prize was credited.",
            "Entry was consumed because the Duel completed.");

    /// <summary>
    /// Expects a place from 1 to 4. A higher number is still titled "4th Place", but then no
    /// ranking row carries the player's name.
    /// </summary>
    public static LudoMivelAAAResultPanelModel BuildArena(int place)
    {
        // Places 1 and 2 are paid, and this one flag keeps state, money colour, status pill, note,
        // wallet row and button in step.
        var isPaid = place < 3;
        var title = place switch { 1 => "1st Place", 2 => "2nd Place", 3 => "3rd Place", _ => "4th Place" };
        // The prizes 234 and 126 stand twice, in MoneyValue and in the subtitles of the ranking
        // rows. Change them together, or the card and the standings disagree.
        return new()
        {
            State = isPaid ? LudoMivelAAAResultPanelState.Victory : LudoMivelAAAResultPanelState.Defeat,
            LocalRank = place,
            PanelKicker = "Arena Result",
            PanelTitle = $"Match #LMA-7210{place}",
            HeroVariant = place switch
            {
                1 => LudoMivelAAAResultHeroVariant.Default,
                2 => LudoMivelAAAResultHeroVariant.Blue,
                _ => LudoMivelAAAResultHeroVariant.Red,
            },
            HeroEyebrow = place switch { 1 => "Arena Champion", 2 => "Runner-Up Prize", _ => "Outside Prize Places" },
            HeroTitle = title,
            HeroSub = isPaid
                ? "Arena pays the top two players. Your prize was credited."
                : "Arena pays only 1st and 2nd place.",
            MoneyVariant = isPaid ? LudoMivelAAAResultMoneyVariant.Green : LudoMivelAAAResultMoneyVariant.Red,
            MoneyValue = Money(place switch { 1 => 234, 2 => 126, _ => 0 }),
            StatusPill = isPaid ? "Credited" : "Not Credited",
            MoneyNote = isPaid
                ? "Your Arena prize was credited to withdrawable balance."
                : "No prize was credited for this position.",
            SummaryRows = [new("Mode", "Arena · 2 Winners"), new("Your Rank", title), Wallet(isPaid)],
            RankingTitle = "Arena Standings",
            RankingTag = "2 Winners",
            RankRows =
            [
                Rank("1", Name(1), $"1st winner · {Money(234)}", "166"),
                Rank("2", Name(2), $"2nd winner · {Money(126)}", "138"),
                Rank("3", Name(3), "No prize", "91"),
                Rank("4", Name(4), "No prize", "77"),
            ],
            PrimaryAction = isPaid ? "Play Again" : "Try Again",
            ShowConfetti = place == 1,
        };

        // Compares with the place passed in, so for places 1 to 4 exactly one of the four rows is
        // the player's.
        string Name(int rank) => rank == place ? "Player" : "Opponent";
    }

    public static LudoMivelAAAResultPanelModel BuildTournament(bool global, bool best, bool zero, bool ended)
    {
        // A zero score outranks a new best in both this and the next line. Global Combat with a
        // new best gives rank 1 and score 1280; a Local Cup run with a zero score gives rank 42
        // and score 0.
        var rank = zero ? global ? 96 : 42 : best ? 1 : global ? 8 : 3;
        var score = zero ? 0 : best ? global ? 1280 : 940 : global ? 1030 : 870;
        // The runs vary with the case too: a new best shows 2 used, a zero score 3 and other runs
        // 1, out of 4 for Global Combat or 3 for a Local Cup. The flags after them are passed by
        // position, so their order must match the parameters: zero, best, ended.
        return LudoMivelAAAResultPanelModel.FromTournamentRun(
            global ? "Global Combat Event" : "Daily Ridero Var",
            global ? "Global Combat Run" : "Ridero Var Run",
            global, score, $"{rank}", runsUsed: best ? 2 : zero ? 3 : 1, runsAllowed: global ? 4 : 3, zero, best, ended,
            [
                Row(1, best, best ? score : global ? 1240 : 930, best ? "Your new best score" : "Best score"),
                Row(2, false, global ? 1110 : 900, "Best score"),
                Row(rank, !best, score, best ? "Previous leader" : "Your current rank"),
            ]);

        // Makes raw result rows, not finished ranking rows, because FromTournamentRun passes them
        // through BuildRankRows as it does with live ones.
        static Popup.ResultRowData Row(int rank, bool isOwn, int score, string text) =>
            new() { rank = rank, playerName = isOwn ? "Player" : "Opponent", score = score, amountText = text };
    }

    /// <summary>
    /// Win and loss share one layout, and won swaps the two names in the ranking, so the player is
    /// in row 1 after a win and in row 2 after a loss. The prize of 180 appears on the card only
    /// after a win, but in the winner's row both times.
    /// </summary>
    static LudoMivelAAAResultPanelModel DuelDecided(bool won, string code, string eyebrow, string title, string sub,
        string note) => new()
        {
            State = won ? LudoMivelAAAResultPanelState.Victory : LudoMivelAAAResultPanelState.Defeat,
            LocalRank = won ? 1 : 2,
            PanelTitle = "Match #LMD-" + code,
            HeroVariant = won ? LudoMivelAAAResultHeroVariant.Default : LudoMivelAAAResultHeroVariant.Red,
            HeroEyebrow = eyebrow,
            HeroTitle = title,
            HeroSub = sub,
            MoneyVariant = won ? LudoMivelAAAResultMoneyVariant.Green : LudoMivelAAAResultMoneyVariant.Red,
            MoneyValue = Money(won ? 180 : 0),
            StatusPill = won ? "Credited" : "Not Credited",
            MoneyNote = note,
            SummaryRows = [new("Mode", "Duel · 1 Winner"), new("Prize Rule", "Winner Takes All"), Wallet(won)],
            RankRows =
        [
            Rank("1", won ? "Player" : "Opponent", $"Winner · {Money(180)} credited", won ? "152" : "144"),
            Rank("2", won ? "Opponent" : "Player", won ? "No prize" : "Defeat", won ? "122" : "98"),
        ],
            PrimaryAction = won ? "Play Again" : "Try Again",
            ShowConfetti = won,
        };

    /// <summary>
    /// Both rows hold rank 1 and the same score, 138, as neither player is ahead. LocalRank and the
    /// button text are not set, so they keep the model's defaults.
    /// </summary>
    static LudoMivelAAAResultPanelModel DuelDrawn() => new()
    {
        State = LudoMivelAAAResultPanelState.Draw,
        PanelTitle = "Match #LMD-90424",
        HeroVariant = LudoMivelAAAResultHeroVariant.Cyan,
        HeroEyebrow = "Scores Level",
        HeroTitle = "Draw",
        HeroSub = "Both players finished level after the final fairness turn.",
        MoneyVariant = LudoMivelAAAResultMoneyVariant.Blue,
        MoneyLabel = "Settlement",
        MoneyValue = "Draw",
        StatusPill = "Settled",
        MoneyNote = "The final settlement follows the configured draw rule.",
        SummaryRows = [new("Mode", "Duel"), new("Result", "Draw"), new("Next Step", "Play Again", true)],
        RankingTag = "Draw",
        RankRows = [Rank("1", "Player", "Draw", "138"), Rank("1", "Opponent", "Draw", "138")],
    };

    /// <summary>
    /// Nobody is ranked in a refund: "OK" takes the place of the rank, and the returned entry of
    /// 100 that of the score.
    /// </summary>
    static LudoMivelAAAResultPanelModel DuelRefunded() => new()
    {
        State = LudoMivelAAAResultPanelState.Refund,
        PanelTitle = "Match #LMD-90423",
        HeroVariant = LudoMivelAAAResultHeroVariant.Cyan,
        HeroEyebrow = "Refund Protection",
        HeroTitle = "Refunded",
        HeroSub = "Match could not start correctly. Your entry has been returned.",
        MoneyVariant = LudoMivelAAAResultMoneyVariant.Blue,
        MoneyLabel = "Amount Refunded",
        MoneyValue = Money(100),
        StatusPill = "Refunded",
        MoneyNote = "Your entry is back in your wallet.",
        SummaryRows = [new("Mode", "Duel"), new("Wallet", "Refunded", true)],
        RankingTitle = "Refund Summary",
        RankingTag = "Auto Refund",
        RankRows =
            [Rank("OK", "Player", "Entry refunded", Money(100)), Rank("OK", "Opponent", "Entry refunded", Money(100))],
        PrimaryAction = "Find Match",
    };

    static LudoMivelAAAResultSummaryRow Wallet(bool isPaid) =>
        isPaid ? new("Wallet", "Withdrawable Balance", true) : new("Wallet", "No Credit");

    /// <summary>
    /// Sample amounts go through the shared formatter, so they follow its money format instead of
    /// spelling out one here.
    /// </summary>
    static string Money(int amount) => LudoMivelRuntimeFallbackResolver.FormatCompactMoney(amount);
}
