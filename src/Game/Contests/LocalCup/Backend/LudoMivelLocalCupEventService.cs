namespace LudoMivel.Game;

/// <summary>Tells which event of the player's country cup is on.</summary>
[Single]
public sealed class LudoMivelLocalCupEventService() : ContestEventService("Local Cup", "local-cup/get-active-event.php")
{
    public static LocalCupEventDto ParseEventResponse(string? reply) =>
        reply.IsBlank() ? CupEventReader.Error("No active event") : CupEventReader.ParseFlexible(new(reply));

    protected override LocalCupEventDto ErrorDto(string? message) => CupEventReader.Error(message);

    protected override LocalCupEventDto ReadFetched(string body)
    {
        var cup = ParseEventResponse(body);
        if (cup.title!.Contains("Sign in to view", StringComparison.OrdinalIgnoreCase))
            return ErrorDto("Sign in to view Local Cup");
        // The body stays out of the log: it may carry a run's token.
        if (cup.event_id.IsBlank()) Log.Warning($"{Tag} Active event parsed without event_id.");
        else if (cup.next_entry_is_free)
            Log.Info($"[LocalCupFree] event={cup.event_id} launchRemaining={cup.launch_free_entries_remaining} "
                + $"referralRemaining={cup.referral_free_entries_remaining} "
                + $"nextSource={cup.entry_payment_source.Or("paid")} effectiveCost=0");
        else Log.Info($"[LocalCupFree] paid fallback event={cup.event_id} entryLabel={cup.configured_entry_label}");
        return cup;
    }
}
