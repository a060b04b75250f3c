namespace LudoMivel.Game;

public sealed partial class MivelCupReferenceView
{
    public const string EventKey = "MCC_EVENT_ID", EntryLabelKey = "MCC_ENTRY_LABEL";

    const string JoinPath = "mivel-cup/join-event.php";

    sealed record JoinRequest(int event_id, string request_key, string quote_amount, string quote_currency);

    public void Primary()
    {
        if (busy || !primary.Interactable) return;
        if (Offered is { entry_id: > 0 } held) StartRun(held, PageWait.Begin(Node));
        else if (Offered is { free_remaining: > 0 } free) Join(free);
        else if (Offered is not { HasPrice: true } cup) Refresh();
        else
        {
            confirmationText.Text = $"Use {cup.Money(cup.next_amount)} from your available balance "
                + "(play + withdrawable) for one Mivel Cup attempt?\n\n"
                + "Your best valid score counts. Prizes are awarded after the event closes.";
            asked = cup;
            confirmation.Active = true;
            confirmation.MoveLast();
        }
    }

    // By the player's number: a name can change between a join and its repetition, and two players can share one.
    static string JoinKey(MivelCupResponse cup) => $"MCC_JOIN_{LudoMivelSession.UserId}_{cup.event_id}";

    /// <summary>The request's key is kept until an entry is known, so that asking again buys no second one.</summary>
    void Join(MivelCupResponse cup)
    {
        confirmation.Active = false;
        if (busy) return;
        var key = App.Settings.GetText(JoinKey(cup)).Or(Guid.NewGuid().ToString("N"));
        App.Settings.SetText(JoinKey(cup), key);
        App.Settings.Save();
        Busy(true, "Confirming your entry…");
        var wait = PageWait.Begin(Node);
        var joined = WhileCurrent<LudoMivelBackendResult>(result => Joined(cup, result, wait));
        client!.PostJson(JoinPath, Json.Write(new JoinRequest(cup.event_id, key, cup.next_amount, cup.currency_code)),
            result =>
            {
                // A failure may be a lost reply, so the balance is read in any case.
                PlayerMoney.Moved();
                joined(result);
            });
    }

    void Joined(MivelCupResponse cup, LudoMivelBackendResult result, PageWait wait)
    {
        var reply = Json.Read<MivelCupResponse>(result.Body);
        if (result.Success && reply is { success: true, entry_id: > 0 })
        {
            (cup.active_entry_amount, cup.entry_id) = (reply.amount, reply.entry_id);
            if (wait.IsOver) Busy(false, MessageOf(cup));
            else StartRun(cup, wait);
        }
        else EntryFailed((reply?.message).Or("Entry status uncertain. Tap Refresh before retrying."));
    }

    void StartRun(MivelCupResponse cup, PageWait wait)
    {
        // Also for an entry that only a refresh revealed: its key would answer the next join with this entry.
        App.Settings.Delete(JoinKey(cup));
        App.Settings.Save();
        Busy(true, "Opening your secure run…");
        var actions = Node.GetOrAdd<LudoMivelGlobalCombatActionService>();
        actions.SetClient(client);
        actions.ConfigureEndpoints(JoinPath, "global-combat/get-session.php", "global-combat/get-leaderboard.php");
        var played = new LocalCupEventDto
        {
            event_id = $"{cup.event_id}",
            title = Title,
            allowed_moves = cup.allowed_moves,
            entry_label = cup.Money(cup.active_entry_amount.Or(cup.next_amount)),
            prize_pool_label = cup.Money(cup.prize_pool),
            max_attempts = cup.max_attempts,
            attempts_used = cup.attempts_used,
        };
        actions.GetSession(played, $"{cup.entry_id}", WhileCurrent<LocalCupActionResultDto>(session =>
        {
            if (!session.success)
                EntryFailed(new ContestReply(session.raw_json)["message"].Text
                    ?? "Could not start. Tap Refresh to retry your existing attempt.");
            else if (wait.IsOver) Busy(false, MessageOf(cup));
            else if (LudoMivelGlobalCombatRunState.Save(played, session, SceneNames.Gameplay, $"{cup.entry_id}"))
                HandOver(cup, played);
            else EntryFailed("Run handoff failed. Tap Refresh to retry.");
        }));
    }

    /// <summary>What the page offers may be sold, over or dearer by now, so the main button asks for it anew.</summary>
    void EntryFailed(string why)
    {
        isOfferStale = true;
        Busy(false, why);
    }

    static void HandOver(MivelCupResponse cup, LocalCupEventDto played)
    {
        App.Settings.SetInt(EventKey, cup.event_id);
        App.Settings.SetText(EntryLabelKey, played.entry_label);
        App.Settings.SetText("GC_PRIZE_POOL_LABEL", played.prize_pool_label);
        App.Settings.SetText("GC_PRIZE_CURRENCY_CODE", cup.currency_code);
        MivelCupInfo.Keep(cup);
        App.Settings.Save();
        App.Scenes.Load(SceneNames.Gameplay);
    }
}
