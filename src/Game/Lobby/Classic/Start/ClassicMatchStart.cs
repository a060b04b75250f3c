/*
 * Carries one tap through its stages: check the previous match, refresh the wallet, then hand the
 * entry to the queue of its mode. Begin takes a Tap that fixes mode, entry and prizes, and the
 * later steps work from it, not from the current choice. Each step ends by starting the next or by
 * returning to Idle with a message. The stage feeds Action, which the panel shows on its button,
 * and IsRunning, which locks tabs and cards. After the hand-off, the queue's events and its stop
 * callback drive the stage.
 */
using static LudoMivel.Game.LudoMivelAAAEntryFeeAmountResolver;
using static LudoMivel.Game.LudoMivelCurrencyFormatter;

namespace LudoMivel.Game;

/// <summary>From a tap on the action button to the queue: the last match, then the wallet, then the hand-off.</summary>
sealed class ClassicMatchStart(LudoMivelAAAClassicPanelController panel, ClassicEntries entries, ClassicWallet wallet)
{
    const string Source = "classic";

    Stage stage;
    /// <summary>
    /// Raised when the player leaves; the callbacks of the match check compare it with the number
    /// they started under.
    /// </summary>
    int visit;

    /// <summary>
    /// The order counts: Drop resets the stages that come before HandedOff.
    /// </summary>
    enum Stage { Idle, CheckingMatch, CheckingWallet, HandedOff, Cancelling }

    public bool IsRunning => stage != Stage.Idle;

    public ClassicAction Action
    {
        get
        {
            if (IsRunning)
                return new(stage switch
                {
                    Stage.CheckingMatch => "Checking Match...",
                    Stage.CheckingWallet => "Checking Balance...",
                    Stage.Cancelling => "Cancelling Search...",
                    _ => "Joining Match...",
                });
            if (!LudoMivelSession.EnsureAuthReady()) return new("Sign in to continue");
            if (panel.IsAwaitingEntries) return new(LudoMivelAAAClassicPanelController.LoadingFees);
            if (entries.Current.Count == 0) return new("Mode Unavailable");
            if (entries.Selected is not { } template) return new("Select an entry");
            // Decides only what the button says; CheckWallet refreshes the balance and compares
            // again before anything is handed over.
            if (wallet.Cash < Resolve(template)) return ClassicAction.Short;
            var win = ClassicPrizes.Of(template, entries).Texts.First;
            return new($"Find {entries.ModeName} Match", $"Entry {FormatCash(Resolve(template))} · Win {win}", true);
        }
    }

    public void Begin()
    {
        if (IsRunning) return;
        if (!LudoMivelSession.EnsureAuthReady()) Say("Sign in to continue.");
        else if (panel.IsLoadingEntries && entries.Current.Count == 0) Say("Entry fees are still loading.");
        else if (entries.Selected is not { } template) Say("Select an available entry fee.");
        else CheckPreviousMatch(new(entries.Mode, ClassicPrizes.Of(template, entries), PageWait.Begin(panel.Node)));
    }

    /// <summary>The player has left: what is not with a queue yet must not go on to pay.</summary>
    public void Drop()
    {
        visit++;
        // From HandedOff on, the queue's stop callback returns the stage to Idle.
        if (stage < Stage.HandedOff) stage = Stage.Idle;
    }

    void CheckPreviousMatch(Tap tap)
    {
        stage = Stage.CheckingMatch;
        Say("Checking previous match...");
        var asked = visit;
        ClassicEliteNewMatchCleanupPreflight.Prepare(panel, LudoMivelBackendClient.ResolveActive(),
            retry: () =>
            {
                // The approval is consumed before the visit is compared, so one that arrives late
                // is not left for the next tap.
                if (!ClassicEliteNewMatchCleanupPreflight.TryConsumeApproval(panel) || asked != visit) return;
                if (tap.Wait.IsOver) Free("");
                else CheckWallet(tap);
            },
            failed: message =>
            {
                // A failure from an earlier visit must not end a start begun since.
                if (asked == visit) Free(message);
            });
    }

    void CheckWallet(Tap tap)
    {
        var (mode, entry, fee) = (tap.Mode, tap.Entry, Resolve(tap.Entry.Template));
        stage = Stage.CheckingWallet;
        Say("Checking wallet balance...");
        Log.Info($"[ClassicPanel] Match request started. mode={mode} entryFee={ToWire(fee)}");
        // Everything is checked again here, since the wait may have ended, the balance may have
        // changed, or a new list may have dropped the entry.
        wallet.Refresh((isRead, message) =>
        {
            if (tap.Wait.IsOver) FinishJoinIdle("");
            else if (!isRead) FinishJoinIdle(message.Or("Could not verify your wallet. Please try again."));
            else if (wallet.Cash < fee) FinishJoinIdle($"Insufficient balance for {FormatCash(fee)}.");
            else if (!entries.Offers(mode, entry.Template))
                FinishJoinIdle("That entry fee is no longer available. Refresh and choose another tier.");
            else HandOff(mode, entry, fee);
        });
    }

    void HandOff(ClassicMode mode, ClassicPrizes entry, decimal fee)
    {
        // A busy queue would neither take the entry nor ever say so.
        if (ClassicQueues.IsBusy)
        {
            // Nothing has been claimed yet, so there is nothing to release.
            Free($"{mode} matchmaking is unavailable.");
            return;
        }
        var queue = ClassicQueues.Of(mode);
        // Subscribed before the start, so that a change during it is also reported.
        queue.EntriesChanged += TellOfSearch;
        LudoMivelClassicEliteMatchContext.SetSelection(
            Source, mode.ToString().Word(), entry.Template.EntryFeeId, entry.Template.TemplateId, fee);
        ModeKeys.Claim(Source);
        // The event tells of later changes only, so the first state is reported by hand.
        TellOfSearch();
        ClassicQueues.Start(mode, entry, failedOrStopped: () =>
        {
            // Unsubscribed first: a later event would set the stage back to HandedOff and lock the
            // panel again.
            queue.EntriesChanged -= TellOfSearch;
            FinishJoinIdle("");
        });

        void TellOfSearch()
        {
            stage = queue.IsCancelling ? Stage.Cancelling : Stage.HandedOff;
            Say(queue.IsCancelling ? "Cancelling queue and confirming entry release..."
                : $"Joining Classic {mode} with {FormatCash(fee)}...");
        }
    }

    void FinishJoinIdle(string message)
    {
        LudoMivelClassicEliteMatchContext.Release(Source);
        ModeKeys.Release(Source);
        Free(message);
    }

    void Free(string message)
    {
        // The stage is reset even if the panel is gone by now; only the message needs the panel.
        stage = Stage.Idle;
        if (panel != null) Say(message);
    }

    void Say(string status)
    {
        // The button's text comes from the stage, so callers set the stage before they call this.
        panel.SetStatus(status);
        panel.RefreshActionState();
    }

    /// <summary>What stood on the button when it was tapped.</summary>
    sealed record Tap(ClassicMode Mode, ClassicPrizes Entry, PageWait Wait);
}
