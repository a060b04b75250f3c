using System.Globalization;

namespace LudoMivel.Game;

/// <summary>Reads the reply to the start of a run, where a fact goes by many names, flat or in an object.</summary>
readonly record struct RunReply(string? Raw)
{
    /// <summary>0 for none, for less, and for what no whole number holds.</summary>
    public static int Whole(decimal? number) => number is > 0 and <= int.MaxValue ? (int)number : 0;

    public static int Id(string? text) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var id) ? Math.Max(0, id) : 0;

    public static int First(params ReadOnlySpan<int> numbers)
    {
        foreach (var number in numbers)
            if (number > 0) return number;
        return 0;
    }

    public int BestScore => Positive("best_score_snapshot", "best_score", "personal_best", "previous_best_score");

    public LocalCupAttempts Attempts
    {
        get
        {
            var used = Positive("attempts_used", "entries_used", "runs_used", "runs_played_count");
            var max = Positive("max_attempts", "max_entries_per_user", "max_entries", "attempt_limit", "entry_limit");
            var left = JsonScan.Number(Raw, "attempts_remaining", "attempts_left", "entries_left", "runs_left");
            return new(used, max, left >= 0 ? Whole(left) : max > 0 ? Math.Max(0, max - used) : -1,
                Text("attempts_label"));
        }
    }

    public string Text(params ReadOnlySpan<string> keys) => JsonScan.Quoted(Raw, keys);

    public int Positive(params ReadOnlySpan<string> keys)
    {
        foreach (var key in keys)
            if (Whole(JsonScan.Number(Raw, key)) is > 0 and var number) return number;
        return 0;
    }

    /// <summary>The id in the first of these objects that has one.</summary>
    public int Nested(string mode, params ReadOnlySpan<string> objects)
    {
        foreach (var name in objects)
            if (new RunReply(JsonScan.Part(Raw, name, '{')).Positive("id", "entry_id", "run_id", mode + "_entry_id", mode + "_run_id")
                is > 0 and var id) return id;
        return 0;
    }
}
