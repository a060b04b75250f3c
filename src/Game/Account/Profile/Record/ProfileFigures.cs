/*
 * Holds a player's game counts and best scores, and works out the win rate, level and next
 * milestone from them. In reads a game history: Count folds its rows through With, and values
 * above zero in the summary then take precedence. Store and OrStored keep the four contest figures
 * in the device's settings, while games and wins are not stored here. The record is immutable, so
 * each step returns a new one.
 */
namespace LudoMivel.Game;

/// <summary>What a player has achieved. Games and wins count Duel and Arena alone.</summary>
public sealed record ProfileFigures(
    int Played = 0, int Won = 0, int DuelWins = 0, int ArenaTop2 = 0,
    int LocalCupBestScore = 0, int GlobalCombatBestScore = 0)
{
    /// <summary>A game history has told them.</summary>
    public bool AreKnown { get; init; }

    /// <summary>
    /// Must stay ascending, since NextGamesMilestone takes the first rung above the games played.
    /// </summary>
    public static readonly IReadOnlyList<int> GameMilestones = [10, 25, 50, 100, 250, 500, 1000];

    /// <summary>
    /// The order is fixed: Store pairs it with its list of values, and OrStored picks keys by index
    /// 0 to 3.
    /// </summary>
    static readonly string[] Keys = ["DUEL_WINS", "ARENA_TOP2", "LOCAL_CUP_BEST_SCORE", "GLOBAL_COMBAT_BEST_SCORE"];
    static readonly string[] Lists = ["items", "games", "matches", "history", "data", "rows", "results"];

    /// <summary>
    /// A share from 0 to 1. No games gives 0 instead of a division by zero, and more wins than
    /// games gives 1.
    /// </summary>
    public float MilestoneProgress => Played < 1 ? 0 : Math.Clamp((float)Won / Played, 0, 1);

    /// <summary>
    /// Math.Round takes halves to the even number, so 1 win in 8 games, 12.5, shows as 12%.
    /// </summary>
    public string WinRate => $"{Math.Round(MilestoneProgress * 100.0)}%";

    /// <summary>
    /// One level per rung reached: 0 games give level 1, 10 give 2, 60 give 4, and 1000 or more
    /// give 8.
    /// </summary>
    public int Level => 1 + GameMilestones.Count(rung => rung <= Played);

    /// <summary>Offered: the rung above, or the last.</summary>
    public int NextGamesMilestone => GameMilestones.FirstOrDefault(rung => rung > Played, GameMilestones[^1]);

    /// <summary>From a game history: its summary, and its rows for what the summary leaves out.</summary>
    public static ProfileFigures In(string reply)
    {
        // Without a summary object the whole reply is searched for the summary's keys.
        var (summary, rows) = (ReplyObjects.Named(reply, "summary", withFlatObjects: true).Or(reply), Count(reply));
        var played = Told(rows.Played, "competitive_matches", "classic_elite_matches");
        var won = Told(rows.Won, "competitive_wins", "classic_elite_wins");
        // Wins are capped at the games played, so 12 wins in 10 games become 10. With 0 games they
        // are left as they are.
        return new(played, played > 0 ? Math.Min(won, played) : won, Told(rows.DuelWins, "duel_wins"),
            Told(rows.ArenaTop2, "arena_top2"), Told(rows.LocalCupBestScore, "local_cup_best_score"),
            Told(rows.GlobalCombatBestScore, "global_combat_best_score"))
        { AreKnown = true };

        // A summary value of 0 counts as left out, and the number counted from the rows is used.
        int Told(int counted, params string[] keys) => FirstAboveZero(summary, ReplyObjects.Spellings(keys)) ?? counted;
    }

    /// <summary>
    /// Tries the keys in order and passes over 0 and below: with values 0 and 5 it gives 5. The
    /// cast to int? makes "none" null instead of 0.
    /// </summary>
    public static int? FirstAboveZero(string text, params string[] keys) =>
        keys.Select(key => ReplyObjects.Whole(text, key)).Cast<int?>().FirstOrDefault(value => value > 0);

    /// <summary>
    /// The practice case must stay first, or "practice_duel" would count as a duel through its
    /// ending. "ranked-duel" becomes "ranked_duel" and so "duel"; an unknown word comes back as it
    /// is, and With ignores it.
    /// </summary>
    public static string NormalizeHistoryMode(string? mode) =>
        mode.Word().Replace('-', '_').Replace(' ', '_') switch
        {
            "practice" or "practice_duel" or "free" => "practice",
            var word when word is "duel" or "1v1" || word.EndsWith("_duel") => "duel",
            var word when word is "arena" or "4p" or "four_player" || word.EndsWith("_arena") => "arena",
            "localcup" or "local_cup" or "dalasi_cup" or "country_cup" or "cup" => "local_cup",
            "combat" or "globalcombat" or "global_combat" => "global_combat",
            var word => word,
        };

    public void Store()
    {
        foreach (var (key, value) in Keys.Zip([DuelWins, ArenaTop2, LocalCupBestScore, GlobalCombatBestScore]))
            App.Settings.SetInt("LUDOMIVEL_" + key, value);
        App.Settings.Save();
    }

    /// <summary>With what the device remembers in place of the contest figures that are not known yet.</summary>
    public ProfileFigures OrStored() => new(Math.Max(Played, 0), Math.Clamp(Won, 0, Played > 0 ? Played : int.MaxValue),
        Known(DuelWins, 0), Known(ArenaTop2, 1), Known(LocalCupBestScore, 2), Known(GlobalCombatBestScore, 3))
    { AreKnown = AreKnown || Played > 0 };

    /// <summary>
    /// Takes a value above 0, else the prefixed key, else the bare one, else 0. A stored 0 under
    /// the prefixed key ends the search.
    /// </summary>
    static int Known(int value, int key) =>
        Math.Max(0, value > 0 ? value : Stored("LUDOMIVEL_" + Keys[key]) ?? Stored(Keys[key]) ?? 0);

    /// <summary>
    /// int.MinValue stands for "no number here"; then the setting is tried as text, and null means
    /// that neither could be read.
    /// </summary>
    static int? Stored(string key) => App.Settings.GetInt(key, int.MinValue) is not int.MinValue and var number ? number
        : int.TryParse(App.Settings.GetText(key), out number) ? number : null;

    static ProfileFigures Count(string reply) =>
        ReplyRow.Of(reply).Rows(Lists).Aggregate(new ProfileFigures(), (sum, row) => sum.With(row));

    ProfileFigures With(ReplyRow row)
    {
        var result = row.Text("result", "result_status", "outcome", "status").Word();
        var win = result is "win" or "won" or "winner" ? 1 : 0;
        // A win, loss or draw counts as one game. Any other result adds neither a game nor a win.
        var game = result is "loss" or "lost" or "lose" or "draw" or "tie" ? 1 : win;
        // In the arena, place 1 or 2 counts as a top finish whatever the result says, and place 3
        // does not. A place of 0 or less is not known, so a win counts instead.
        var place = row.Whole("rank_no", "finish_rank", "rank", "placement");
        var best = ((string[])["score", "final_score", "best_score"]).Max(key => row.Whole(key));
        // Only the duel and arena cases build on this copy; the others start from the unchanged
        // record, so their games are not counted.
        var counted = this with { Played = Played + game, Won = Won + win };
        return NormalizeHistoryMode(row.Text("mode", "mode_key", "game_mode", "match_mode")) switch
        {
            "duel" => counted with { DuelWins = DuelWins + win },
            "arena" => counted with { ArenaTop2 = ArenaTop2 + place switch { <= 0 => win, <= 2 => 1, _ => 0 } },
            "local_cup" => this with { LocalCupBestScore = Math.Max(LocalCupBestScore, best) },
            "global_combat" => this with { GlobalCombatBestScore = Math.Max(GlobalCombatBestScore, best) },
            _ => this,
        };
    }
}
