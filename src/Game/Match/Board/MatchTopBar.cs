using System.Globalization;

namespace LudoMivel.Game;

/// <summary>The head of a match's screen without the shell: what is played, its clock, room and prize.</summary>
public sealed record MatchTopBar(Label Mode, Label Clock, Label Room, Label Prize)
{
    const string Waiting = "WAITING", Start = "START", Turns = "TURNS", Time = "";

    (string Word, int Number)? shown;

    /// <summary>The figures beside the clock are written along with it.</summary>
    internal void Refresh(MatchView view)
    {
        var clock = ClockOf(view);
        if (clock == shown) return;
        shown = clock;
        Clock.Text = clock switch
        {
            (Waiting, _) => Waiting,
            (Time, var seconds) => HudWords.FormatClock(seconds),
            var (word, number) => $"{word} {number}",
        };
        Mode.Text = view.IsSolo ? RunName(view) : view.Mode == LudoMatchState.MATCH_MODE_ARENA ? "ARENA" : "DUEL";
        Write(Room, view.IsSolo ? "" : GameplaySessionData.MatchCode.Or("-"));
        Write(Prize, HudWords.IsPractice ? HudWords.PrizePool : view.IsSolo ? "" : ExactPrize);
    }

    static (string Word, int Number) ClockOf(MatchView view) => view switch
    {
        { IsReady: false } => (Waiting, 0),
        { IsBeforeStart: true, Match.IsCountdownRunning: true } =>
            (Start, Math.Max(0, view.Match.GetCountdownSecondsRemaining())),
        { IsBeforeStart: true } => (Waiting, 0),
        { IsSolo: true } => (Turns, Math.Max(0, view.Match!.GetSoloContestMovesLeftForUi())),
        _ => (Time, Math.Max(0, view.Match!.GetMatchTimeLeftSeconds())),
    };

    static string RunName(MatchView view) => (LocalCupSessionData.HasData ? LocalCupSessionData.Title.Trim()
        : (view.IsLocalCup ? SoloContest.LocalCup : SoloContest.GlobalCombat).Name).ToUpperInvariant();

    static string ExactPrize
    {
        get
        {
            var code = GameplaySessionData.Currency.Trim().ToUpperInvariant();
            var symbol = LudoMivelRuntimeFallbackResolver.ResolveCurrencySymbol(code, GameplaySessionData.CountryCode);
            var amount = Math.Max(0, GameplaySessionData.DisplayPrizePoolAmount);
            return symbol.Or(code == "" ? "" : code + " ") + amount.ToString("0.00", CultureInfo.InvariantCulture);
        }
    }

    /// <summary>A figure without a value goes with the item around it, and with the item's frame.</summary>
    static void Write(Label figure, string text)
    {
        figure.Text = text;
        var item = figure.Node.Parent ?? figure.Node;
        if (item.Parent is { ChildCount: <= 3 } frame) item = frame;
        item.Active = text != "";
    }
}
