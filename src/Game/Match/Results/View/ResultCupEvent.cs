using System.Globalization;

namespace LudoMivel.Game;

/// <summary>The cup event that a shown run belongs to, as the backend has it now.</summary>
public sealed class ResultCupEvent
{
    int question;

    /// <summary>0 while the shown result is no cup run.</summary>
    public int EventId { get; private set; }

    public MivelCupResponse? ReferenceCup { get; private set; }

    public bool IsLoading { get; private set; }

    /// <summary>The backend knows the event neither as running nor as over.</summary>
    public bool IsUnavailable { get; private set; }

    /// <summary>The player may start another attempt now.</summary>
    public bool IsOpen => ReferenceCup is { can_play: true } cup
        && (cup.entry_id > 0 || HasAttemptsLeft(cup) && (cup.free_remaining > 0 || ValidPrice(cup)));

    /// <summary>What the player can do about the event, as a button says it.</summary>
    public string Invitation => IsLoading ? "Updating event…"
        : IsUnavailable ? "View leaderboard"
        : ReferenceCup is not { } cup ? "Refresh event"
        : !cup.can_play ? "Event closed"
        : cup.entry_id > 0 ? "Play"
        : !HasAttemptsLeft(cup) ? "No attempts left"
        : cup.free_remaining > 0 ? "Play again · Free"
        : ValidPrice(cup) ? $"Play again · {cup.currency_symbol.Or(cup.currency_code)} {cup.next_amount}"
        : "Entry unavailable";

    /// <summary>Turns to another event. Late answers about the last one are not heard.</summary>
    public void Follow(int eventId)
    {
        question++;
        (EventId, ReferenceCup, IsLoading, IsUnavailable) = (eventId, null, false, false);
        RefreshCup();
    }

    public void RefreshCup()
    {
        if (EventId <= 0 || LudoMivelBackendClient.Instance is not { } backend) return;
        (IsLoading, IsUnavailable) = (true, false);
        FetchCup(backend, "live", question);
    }

    static bool HasAttemptsLeft(MivelCupResponse cup) => cup.attempts_used < cup.max_attempts;

    static bool ValidPrice(MivelCupResponse cup) =>
        decimal.TryParse(cup.next_amount, NumberStyles.Number, CultureInfo.InvariantCulture, out var price)
        && price > 0;

    void FetchCup(LudoMivelBackendClient backend, string view, int asked) =>
        backend.Get("mivel-cup/get-event.php?view=" + view, result =>
        {
            if (asked != question) return;
            if (result.Success && Json.Read<MivelCupResponse>(result.Body) is { success: true } reply)
            {
                var isOurs = reply.available && reply.event_id == EventId;
                if (!isOurs && view == "live")
                {
                    FetchCup(backend, "results", asked);
                    return;
                }
                if (isOurs) ReferenceCup = reply;
                IsUnavailable = !isOurs;
            }
            IsLoading = false;
        });
}
