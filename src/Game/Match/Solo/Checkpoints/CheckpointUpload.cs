using Board = LudoMivel.Game.LudoMivelSoloContestCheckpointSnapshot;

namespace LudoMivel.Game;

/// <summary>One try to have a board confirmed.</summary>
static class CheckpointUpload
{
    public const string Protocol = "solo_checkpoint_v1";

    const float Patience = 8;

    public enum Outcome { Accepted, AwaitingTurnEvent, Unheard, Refused }

    public static string PathOf(string mode) => SoloContest.Of(mode).Folder + "/checkpoint.php";

    public static HttpCall Send(Board board, string runToken)
    {
        var breakdown = new LudoMivelSoloContestScoreBreakdown(board.turns_taken, board.chargeable_turns_used,
            board.moves_made, board.skips_used, board.allowed_moves, board.bonus_turn_credits, "app_checkpoint");
        var request = new LudoMivelSoloContestCheckpointRequest(Protocol, "upsert", board.contest_mode,
            board.event_id, board.entry_id, board.run_id, runToken,
            $"{board.contest_mode}-{board.run_id}-{board.move_number}-checkpoint", board.move_number,
            board.state_version, board.score_so_far, breakdown, Json.Write(breakdown), board);
        return RunPost.Send(PathOf(board.contest_mode), HttpBody.Json(Json.Write(request)), Patience);
    }

    public static Outcome Take(Board sent, HttpCall call)
    {
        var reply = LudoMivelSoloContestCheckpointResponse.ParseResponse(call.Text);
        if (call.Success && reply is { success: true })
        {
            reply.Record(sent.Run());
            return Outcome.Accepted;
        }
        var code = (reply?.code).Word();
        if (code == "checkpoint_awaiting_turn_event") return Outcome.AwaitingTurnEvent;
        return code == "" || call.Status is 401 or 408 or 429 or >= 500 ? Outcome.Unheard : Outcome.Refused;
    }

    sealed record LudoMivelSoloContestScoreBreakdown(int turns_taken, int raw_chargeable_turns, int moves_made,
        int skips_used, int allowed_moves, int bonus_turn_credits, string source);

    sealed record LudoMivelSoloContestCheckpointRequest(string protocol_version, string operation,
        string contest_mode, int event_id, int entry_id, int run_id, string run_token, string client_event_id,
        int move_number, int state_version, int score_so_far, LudoMivelSoloContestScoreBreakdown score_breakdown,
        string score_breakdown_json, Board snapshot);
}
