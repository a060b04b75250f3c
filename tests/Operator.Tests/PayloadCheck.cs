using System.Text.Json.Nodes;

namespace LudoMivel.Operator.Tests;

/// <summary>Reads a match record as strictly as the app does: one miss and it refuses the whole match.</summary>
public static class PayloadCheck
{
    static readonly string[] Joined = ["joined", "active", "reconnected", "finished"];

    public static string FirstFailure(JsonObject data)
    {
        var seats = Number(data, "max_players");
        if (Text(data, "mode") is not ("duel" or "arena") || data["shared_mode"]?.GetValue<bool>() != true)
            return "no contract";
        if (seats is not (2 or 4)) return "max_players";
        foreach (var name in new[] { "match_id", "match_ref", "fusion_session_name", "local_user_id",
            "local_player_id" })
            if (Text(data, name) == "") return name;
        if (Number(data, "turn_time_seconds") < 1 || Number(data, "match_time_seconds") < 1) return "times";
        if (Number(data, "local_seat_no") is var local && (local < 1 || local > seats)) return "local_seat_no";

        var players = data["players"]!.AsArray().Select(p => p!.AsObject()).ToArray();
        if (players.Length != seats) return "players";
        foreach (var name in new[] { "user_id", "player_id" })
            if (players.Select(p => Text(p, name)).Where(id => id != "").Distinct().Count() != seats) return name;
        if (!players.All(p => Joined.Contains(Text(p, "join_status")))) return "join_status";
        if (!players.Select(p => Number(p, "seat_no")).Order().SequenceEqual(Enumerable.Range(1, seats)))
            return "seat_no";

        var own = players.Where(p => Text(p, "user_id") == Text(data, "local_user_id")).ToArray();
        if (own.Length != 1 || Text(own[0], "player_id") != Text(data, "local_player_id")
            || Number(own[0], "seat_no") != local) return "local player";
        return players.All(p => p["is_local"]!.GetValue<bool>() == (p == own[0])) ? "" : "is_local";
    }

    /// <summary>Ids must be texts: a bare number reads as nothing.</summary>
    static string Text(JsonObject row, string name) =>
        row[name] is JsonValue value && value.TryGetValue<string>(out var text) ? text.Trim() : "";

    static int Number(JsonObject row, string name) => row[name]?.GetValue<int>() ?? 0;
}
