namespace LudoMivel.Game;

/// <summary>What came of handing in a Local Cup run. Its figures are read from the reply on demand.</summary>
public sealed class LocalCupRunSubmitResultDto
{
    static readonly string[]
        Accepted = ["success", "ok", "submitted", "completed", "settled", "accepted", "recorded"],
        Refused = ["error", "failed", "fail", "denied", "rejected"];

    public bool success;
    public string message = "", status = "", action = "submit_run", final_score_label = "", rank_label = "";
    public string raw_json = "";

    public string error => Text("error");
    public string event_id => Text("event_id", "local_cup_event_id", "cup_event_id");
    public string run_id => Text("run_id", "local_cup_run_id", "cup_run_id");
    public string entry_id => Text("entry_id", "local_cup_entry_id");
    public string user_id => Text("user_id");
    public string country_code => Text("country_code", "country_iso");
    public int score => Whole("score", "total_score");
    public int final_score => Whole("final_score", "settled_score", "result_score");
    public int submitted_score => Whole("submitted_score", "submitted_total", "score");
    public int best_score => Whole("best_score", "personal_best");
    public int best_run_score => Whole("best_run_score", "best_score");
    public int best_rank => Whole("best_rank");
    public int rank_position => Whole("rank_position");
    public int rank => Whole("rank", "position");
    public int final_rank => Whole("final_rank");
    public int leaderboard_rank => Whole("leaderboard_rank", "leaderboard_position");
    public int local_rank => Whole("local_rank", "country_rank");
    public int placement => Whole("placement", "place");
    public bool is_best_score => Flag("is_best_score") || Flag("new_best");
    public bool entry_consumed => Flag("entry_consumed") || Flag("attempt_consumed");
    public bool can_play_again => Flag("can_play_again") || Flag("has_unused_entry");
    public string score_label => Text("score_label", "total_score_label");
    public string submitted_score_label => Text("submitted_score_label", "submitted_total_label");
    public string best_score_label => Text("best_score_label", "personal_best_label");
    public string best_run_score_label => Text("best_run_score_label", "best_score_label");
    public string best_rank_label => Text("best_rank_label");
    public string rank_position_label => Text("rank_position_label");
    public string final_rank_label => Text("final_rank_label");
    public string leaderboard_rank_label => Text("leaderboard_rank_label", "leaderboard_position_label");
    public string local_rank_label => Text("local_rank_label", "country_rank_label");
    public string placement_label => Text("placement_label", "place_label");
    public string reward_label => Text("reward_label", "reward_amount_label");
    public string reward_currency => Text("reward_currency", "currency", "wallet_currency");
    public string prize_label => Text("prize_label", "prize_amount_label", "payout_label");
    public string wallet_balance_label => Text("wallet_balance_label", "cash_balance_label");
    public string coin_balance_label => Text("coin_balance_label", "wyvorn_coin_balance_label");
    public decimal reward_amount => Amount("reward_amount", "reward", "payout_amount");
    public decimal prize_amount => Amount("prize_amount", "prize", "payout");
    public decimal wallet_balance => Amount("wallet_balance", "cash_balance");
    public decimal wyvorn_coins => Amount("wyvorn_coins", "coin_balance");

    public static LocalCupRunSubmitResultDto Fail(string message, string raw = "") =>
        new() { message = message, raw_json = raw };

    /// <summary>An answer for which the backend was not asked.</summary>
    public static LocalCupRunSubmitResultDto Local(string message, string action) =>
        new() { success = true, message = message, action = action, final_score_label = "-", rank_label = "-" };

    /// <summary>A refusal in any of its forms outweighs a success.</summary>
    public static LocalCupRunSubmitResultDto ParseResult(string reply)
    {
        var status = JsonScan.Text(reply, "status", "state", "result");
        bool?[] flags = [JsonScan.Flag(reply, "success"), JsonScan.Flag(reply, "ok")];
        var success = (flags.Contains(true) || Accepted.Contains(status.Word()))
            && !flags.Contains(false) && !Refused.Contains(status.Word());
        return new()
        {
            success = success,
            message = JsonScan.Text(reply, "message", "error").Or(success ? "Run submitted." : "Submit failed."),
            status = status,
            action = JsonScan.Text(reply, "action").Or("submit_run"),
            final_score_label =
                JsonScan.Quoted(reply, "final_score_label", "settled_score_label", "result_score_label"),
            rank_label = JsonScan.Quoted(reply, "rank_label", "position_label"),
            raw_json = reply,
        };
    }

    string Text(params ReadOnlySpan<string> keys) => JsonScan.Quoted(raw_json, keys);

    decimal Amount(params ReadOnlySpan<string> keys) => JsonScan.Number(raw_json, keys) ?? 0;

    int Whole(params ReadOnlySpan<string> keys) => RunReply.Whole(Amount(keys));

    bool Flag(string key) => JsonScan.Flag(raw_json, key) is true;
}
