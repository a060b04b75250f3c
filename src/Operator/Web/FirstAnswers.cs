using System.Text.Json.Nodes;

namespace LudoMivel.Operator;

/// <summary>A request that is repeated under its "Idempotency-Key" is not carried out again.</summary>
public sealed class FirstAnswers(Database database, TimeProvider clock) : IArea
{
    /// <summary>Nobody repeats a request after a day.</summary>
    public void Tidy() => database.Run($"DELETE FROM answer WHERE at<{clock.GetUtcNow().AddDays(-1)}");

    public void Forget(Player player) => database.Run($"DELETE FROM answer WHERE player_id={player.Id}");

    /// <summary>The first answer to this request; a key that comes back with other content is refused.</summary>
    public Reply Once(Ask ask, Func<Reply> answer)
    {
        var key = ask.Headers["Idempotency-Key"].ToString();
        if (key == "") return answer();
        if (!Bounds.IsText(key, Bounds.Text)) throw Refusal.Invalid("The idempotency key is too long.");

        var fingerprint = Sessions.Hash(Sorted(ask.Query) + Sorted(ask.Body));
        var first = database.One<Answer>(
            $"SELECT * FROM answer WHERE player_id={ask.Player.Id} AND path={ask.Path} AND key={key}");
        if (first != null)
            return first.Fingerprint == fingerprint || first.Fingerprint == ""
                ? new(first.Status, Json.Read<JsonObject>(first.Body))
                : throw new Refusal(409, "IDEMPOTENCY_KEY_REUSED", "This key was used for another request.");

        var reply = answer();
        if (reply.Content == null)
            database.Run($"""
                INSERT INTO answer(player_id, path, key, fingerprint, status, body, at)
                VALUES({ask.Player.Id}, {ask.Path}, {key}, {fingerprint}, {reply.Status}, {reply.Text},
                  {clock.GetUtcNow()})
                """);
        return reply;
    }

    /// <summary>The same fields in another order, or as a form instead of JSON, are the same request.</summary>
    static string Sorted(JsonObject fields) => Json.Write(
        fields.OrderBy(field => field.Key, StringComparer.Ordinal).Select(f => new[] { f.Key, f.Value?.ToString() }));

    /// <param name="Fingerprint">Empty for an answer from before they were taken.</param>
    sealed record Answer(string Fingerprint, int Status, string Body);
}
