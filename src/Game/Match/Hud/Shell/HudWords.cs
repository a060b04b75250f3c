using System.Globalization;

namespace LudoMivel.Game;

/// <summary>What the head of the screen says about the stored match or run.</summary>
static class HudWords
{
    public const string Missing = "—";

    public static string Title =>
        $"{(HudRun.IsStored ? RunTitle : ModeTitle)} · "
        + (GameplaySessionData.EntryFeeAmount is > 0 and var fee ? $"{Money(fee)} Entry" : "Match");

    public static string PrizePool => IsPractice ? PracticePrize : MatchPrize;

    public static string RoomId =>
        !GameplaySessionData.MatchCode.IsBlank() ? "#" + GameplaySessionData.MatchCode.Trim()
        : !GameplaySessionData.MatchRef.IsBlank() ? "#" + GameplaySessionData.MatchRef.Trim()
        : Missing;

    public static string RunPrizePool =>
        !CashLabels.IsMissing(LocalCupSessionData.PrizePoolLabel) ? LocalCupSessionData.PrizePoolLabel.Trim()
        : HudRun.HasGlobalCombatRecord && !CashLabels.IsMissing(GlobalCombatSessionData.PrizePoolLabel)
            ? GlobalCombatSessionData.PrizePoolLabel.Trim()
            : MatchPrize;

    public static string BestScore
    {
        get
        {
            var isCombat = HudRun.HasGlobalCombatRecord;
            var best = Math.Max(LocalCupSessionData.BestScore, isCombat ? GlobalCombatSessionData.BestScore : 0);
            if (best > 0) return best.ToString(CultureInfo.InvariantCulture);
            return isCombat || LocalCupSessionData.HasData && LocalCupSessionData.HasBestScoreSnapshot ? "0" : Missing;
        }
    }

    /// <summary>Whose rules the rules sheet shows.</summary>
    public static string RulesKey =>
        HudRun.IsLocalCupGameplay ? "local" : HudRun.IsGlobalCombatGameplay ? "combat"
        : GameplaySessionData.Mode.Word() switch
        {
            var mode when mode.Contains("arena") => "arena",
            var mode when mode.Contains("duel") => "duel",
            var mode when mode.Contains("combat") => "combat",
            var mode when mode.Contains("cup") || mode.Contains("local") => "local",
            _ => "duel",
        };

    public static string FormatClock(int seconds) => $"{seconds / 60:00}:{seconds % 60:00}";

    /// <summary>By the board once there is one, else by the run's record.</summary>
    public static (int Left, int Allowed) Turns(LudoMatchState? match)
    {
        var (allowed, left) = LocalCupSessionData.HasData
            ? (LocalCupSessionData.AllowedMoves, LocalCupSessionData.MovesRemaining)
            : (GlobalCombatSessionData.MovesAllowed, GlobalCombatSessionData.MovesRemaining);
        return (Math.Clamp(match?.GetSoloContestMovesLeftForUi() ?? left, 0, allowed), allowed);
    }

    /// <summary>The backend's key as words: "practice_duel" reads "Practice Duel".</summary>
    static string ModeTitle => CultureInfo.InvariantCulture.TextInfo
        .ToTitleCase(GameplaySessionData.Mode.Word().Replace('_', ' ').Replace('-', ' ')).Or("Live Match");

    public static string RunTitle =>
        LocalCupSessionData.HasData ? LocalCupSessionData.Title.Trim() : SoloContest.GlobalCombat.Name;

    static string MatchPrize => GameplaySessionData.DisplayPrizePoolAmount is > 0 and var pool ? Money(pool) : Missing;

    /// <summary>A free match that was left leaves its keys behind, so the stored match decides.</summary>
    public static bool IsPractice => GameplaySessionData.Mode.Or(App.Settings.GetText("CurrentMatchModeKey"))
        .Or(App.Settings.GetText("SelectedModeKey")).Word() == "practice_duel";

    /// <summary>What the match would pay if it were played for money.</summary>
    static string PracticePrize
    {
        get
        {
            var amount = App.Settings.GetFloat("LUDOMIVEL_PRACTICE_DISPLAY_PRIZE_POOL");
            if (amount <= 0) return Missing;
            var code = App.Settings.GetText("LUDOMIVEL_PRACTICE_DISPLAY_PRIZE_CURRENCY", GameplaySessionData.Currency);
            var symbol = LudoMivelRuntimeFallbackResolver.ResolveCurrencySymbol(code, GameplaySessionData.CountryCode);
            if (symbol.IsBlank()) symbol = code.Trim().ToUpperInvariant() + " ";
            return (symbol + amount.ToString("0.##", CultureInfo.InvariantCulture)).Trim();
        }
    }

    static string Money(decimal amount) =>
        LudoMivelExactMoney.FormatLocal(amount, GameplaySessionData.Currency, GameplaySessionData.CountryCode);
}
