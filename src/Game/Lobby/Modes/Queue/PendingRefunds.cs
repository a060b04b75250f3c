/*
 * Keeps unsettled refunds as a JSON list in the settings and repeats their cancel requests until
 * each is settled. Add stores an entry and wakes the component; OnStart picks up what an earlier
 * run left. Both lead to a single AskUntilAnswered loop, which sends one request at a time and
 * rereads the list around each. While a request is out IsAsking is true, and PaidSearch.Join waits
 * for that before it pays.
 */
namespace LudoMivel.Game;

/// <summary>
/// Searches that ended without the backend's word on their fee. Home asks again, also after a restart, until each has
/// its own answer.
/// </summary>
public sealed class PendingRefunds : Component
{
    public const string Notice = "Your match did not start. Any entry fee you paid has been refunded.";

    const string Key = "ludomivel_pending_refunds", DuelPrefix = "ludomivel_duel_timeout_refund_reconciliation_";
    const float Pause = 5, Window = 20;

    static readonly PerRun<PendingRefunds?> asking = new(() => null);

    Routine? resending;

    sealed record Refund(int UserId, QueueTicket Ticket, string Failure, string At);

    public static bool Any => Stored.Exists(IsOwn);

    internal static bool IsAsking => asking.Value != null;

    /// <summary>
    /// Read anew on each use. Refund and its ticket are records, so an entry still equals its copy
    /// from an earlier read.
    /// </summary>
    static List<Refund> Stored => Json.Read<List<Refund>>(App.Settings.GetText(Key)) ?? [];

    internal static void Add(QueueTicket ticket, string failure)
    {
        Store([.. Stored, new(LudoMivelSession.UserId, ticket, failure, App.Clock.UtcNow.ToString("o"))]);
        Find.First<PendingRefunds>()?.Resend(after: Pause);
    }

    protected override void OnStart() => Resend(after: 0);

    void Resend(float after)
    {
        // At most one loop runs. A running one needs no restart, since it reads the list again
        // each round and finds the new entry.
        if (resending is not { Done: false }) resending = Run(AskUntilAnswered(after));
    }

    IEnumerator AskUntilAnswered(float after)
    {
        // The first pause is the caller's, 0 at start and 5 seconds after Add; later ones are 5
        // seconds. Ends when this user has no entry left.
        for (var pause = after; Any; pause = Pause)
        {
            yield return Wait.RealSeconds(pause);
            foreach (var refund in Stored.Where(IsOwn))
            {
                // A cancel that names no match would hit a newer search, or its match.
                if (OpenEntry.Query != "" || GameplayResumeState.HasPendingResume
                    || LudoMivelBackendClient.ResolveActive() is not { } client) break;
                // Set only while the request is out. The break above leaves just this round, and
                // the next tries again after the pause.
                asking.Value = this;
                var answer = refund.Ticket.Cancel(client, byPlayer: false, Window);
                yield return answer.Arrival;
                asking.Value = null;
                var isPastRefund = answer.Reply?.code.Word() is "match_already_started" or "match_not_found";
                // Both codes settle the entry without a refund, so it is dropped but no notice is
                // marked. Any other unconfirmed answer keeps it for the next round.
                if (!answer.IsConfirmed && !isPastRefund) continue;
                if (answer.IsConfirmed) LeftMatchHomeNotice.MarkPending(Notice);
                // Filters a fresh read rather than the list being looped over, so an entry added
                // during the request is not lost.
                Store(Stored.FindAll(other => other != refund));
                LeftMatchHomeNotice.TryShowForActiveScene();
                LudoMivelAAAHomeController.Instance?.LiveData?.Refresh("refund confirmed");
            }
        }
    }

    static bool IsOwn(Refund refund) => refund.UserId == LudoMivelSession.UserId;

    static void Store(List<Refund> all)
    {
        if (all.Count > 0) App.Settings.SetText(Key, Json.Write(all));
        else App.Settings.Delete(Key);
        WriteDuelRecord(all.FindLast(refund => refund.Ticket.Mode == "duel"));
        App.Settings.Save();
    }

    /// <summary>The latest Duel also stands in plain keys.</summary>
    static void WriteDuelRecord(Refund? refund)
    {
        // Without a Duel entry each value is null, and the loop below deletes all the keys.
        var (ticket, cause) = (refund?.Ticket, refund?.Ticket.Cause(byPlayer: false));
        (string Name, object? Value)[] record =
        [
            ("pending", refund is null ? null : 1), ("entry_fee_id", ticket?.FeeId), ("entry_fee", ticket?.Fee),
            ("reason", cause?.Reason), ("source", cause?.Source), ("match_id", ticket?.MatchId),
            ("match_ref", ticket?.MatchRef), ("failure", refund?.Failure), ("updated_at_utc", refund?.At),
        ];
        foreach (var (name, value) in record)
            if (value is int number) App.Settings.SetInt(DuelPrefix + name, number);
            else if (value is string text) App.Settings.SetText(DuelPrefix + name, text);
            else App.Settings.Delete(DuelPrefix + name);
    }
}
