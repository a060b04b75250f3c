/*
 * Works out the figures in a single pass of the constructor, after which they are just read. Every
 * record counts towards streak and money, but only one whose mode is recognised adds to that
 * mode's figures. The order of the records matters for the last scores and for the streak.
 */
using System.Text.RegularExpressions;

namespace LudoMivel.Game.Legacy;

/// <summary>The figures of <see cref="LudoMivelAAAFullHistoryV2Controller"/>, counted from game records.</summary>
public sealed partial class GameOverview
{
    /// <summary>
    /// Each result has to equal a key in Modes, or games of that mode are missing from the mode
    /// figures.
    /// </summary>
    static readonly WordRules<string> Keys = new(
        ("elite", "Elite"), ("arena", "Arena"), ("duel", "Duel"), ("combat|global", "Combat"),
        ("cup|dalasi|naira|cedi", "LocalCup"), ("practice|play free|playfree", "Practice"));

    public GameOverview(IEnumerable<LudoMivelAAAHistoryDetailRecord> games)
    {
        var streak = 0;
        foreach (var game in games)
        {
            var result = game.LookupMeta("Result").Or(game.Status);
            var isWin = IsWin(result);
            // A pending or cancelled game neither lengthens nor breaks a streak: win, pending,
            // win, loss, win gives a best of 2.
            streak = isWin ? streak + 1 : result.HoldsAny("pending", "cancel") ? streak : 0;
            BestStreak = Math.Max(BestStreak, streak);
            // Stays null until an amount can be read. The sum is kept in the latest such game's
            // money, whose other members it takes over.
            if (ActivityMoney.TryParseMoney(game.Amount) is { } money)
                Net = money with { Amount = money.Amount + (Net?.Amount ?? 0) };

            var key = Keys.Of(game.LookupMeta("Mode").Or(game.Title), "");
            if (Array.Find(Modes, mode => mode.Key == key) is not { } stats) continue;
            stats.Played++;
            if (isWin) stats.Wins++;
            // The games come newest first.
            if (game.LookupMeta("Score").Or(game.Amount) is not ("" or HistoryFormats.EmDash) and var score)
                stats.LastScore ??= score;
        }
    }

    /// <summary>
    /// Filled before the constructor's body runs, which then counts into these same objects.
    /// </summary>
    public ModeStats[] Modes { get; } =
    [
        new("Duel", "Classic Duel"), new("Arena", "Classic Arena"), new("Elite", "Elite Mode"),
        new("LocalCup", "Local Cup"), new("Combat", "Global Combat"), new("Practice", "Play Free"),
    ];

    public int BestStreak { get; }

    /// <summary>Prizes less entries; none when no game was for money.</summary>
    public ActivityMoney? Net { get; }

    /// <summary>
    /// Null when nothing was played; on equal rates the mode listed first is taken.
    /// </summary>
    public ModeStats? TopMode => Modes.Where(mode => mode.Played > 0).MaxBy(mode => mode.Rate);

    public static bool IsWin(string result) => Win().IsMatch(result);

    /// <summary>
    /// "Rank #1" is a win and "Rank #12" is not, thanks to the word boundary; likewise "1st" but
    /// not "21st".
    /// </summary>
    [GeneratedRegex(@"win|won|rank #1\b|\b1st", RegexOptions.IgnoreCase)]
    private static partial Regex Win();

    public sealed record ModeStats(string Key, string Title)
    {
        public int Played { get; set; }

        public int Wins { get; set; }

        public string? LastScore { get; set; }

        /// <summary>
        /// Three wins in four games give 75; no games give 0 and avoid a division by zero.
        /// </summary>
        public decimal Rate => Played == 0 ? 0 : Wins * 100m / Played;
    }
}
