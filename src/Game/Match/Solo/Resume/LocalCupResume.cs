using System.Globalization;
using Stored = LudoMivel.Game.LocalCupSessionData;

namespace LudoMivel.Game;

/// <summary>Rebuilds the record of a Local Cup run from its checkpoint, its event and what is stored.</summary>
static class LocalCupResume
{
    const float Patience = 8;

    /// <summary>Tells of the event only when it is still the active one.</summary>
    public static IEnumerator FetchLocalCupResumeEventRoutine(int eventId, Action<LocalCupEventDto> found)
    {
        var service = Find.First<LudoMivelLocalCupEventService>(inactive: true);
        var temporary = service == null ? new Node("LocalCupResumeEventService") : null;
        service ??= temporary!.Add<LudoMivelLocalCupEventService>(
            made => made.backendClient = LudoMivelBackendClient.ResolveActive());
        LocalCupEventDto? cup = null;
        try
        {
            var until = App.Clock.RealTime + Patience;
            service.FetchActiveEvent(active => cup = active);
            while (cup is null && App.Clock.RealTime < until) yield return null;
        }
        finally
        {
            temporary.OrNull()?.Destroy();
        }
        if (int.TryParse(cup?.event_id, CultureInfo.InvariantCulture, out var id) && id == eventId) found(cup!);
    }

    public static void HydrateLocalCupResumeContext(SoloRun run, LudoMivelSoloContestServerCheckpoint? confirmed,
        LocalCupEventDto? cup)
    {
        var allowedMoves = confirmed?.snapshot?.allowed_moves is > 0 and var ofBoard ? ofBoard
            : cup?.allowed_moves is > 0 and var ofEvent ? ofEvent
            : Stored.AllowedMoves;
        var record = new LocalCupRun(run.EventId, run.RunId, run.Token, allowedMoves)
        {
            EntryId = run.EntryId,
            Title = (cup?.title).Or(Stored.Title),
            GameplayScene = Stored.BackendGameplayScene.Or(LocalCupResumeState.ResumeSceneName),
            BestScore = Math.Max(Stored.BestScore, cup?.best_score ?? 0),
            Attempts = cup is null
                ? new(Stored.AttemptsUsed, Stored.MaxAttempts, Stored.AttemptsRemaining, Stored.AttemptsLabel,
                    Stored.HasAttemptState)
                : new(cup.attempts_used, cup.max_attempts, cup.attempts_remaining, cup.attempts_label ?? "",
                    cup.has_player_state),
        };
        Stored.RestoreAuthoritativeResumeContext(record, confirmed?.move_number ?? 0, confirmed?.score_so_far ?? 0,
            cup?.prize_pool_label ?? Stored.PrizePoolLabel);
    }
}
