using System.Globalization;
using System.Text.RegularExpressions;

namespace LudoMivel.Game;

// From a tap on the action button to a search.
public sealed partial class LudoMivelAAAElitePanelController
{
    EliteSearch? search;

    /// <summary>The last match is being asked about, for a tap that has fixed the choice.</summary>
    bool isChecking;

    /// <summary>Once for each search that starts: "duel" or "arena", and the entry in local money.</summary>
    public event Action<string, float>? OnMatchRequested;

    bool IsBusy => search != null && !search.IsOver;

    /// <summary>The choice is fixed, and a search that nobody has left keeps the page.</summary>
    bool IsLocked => isChecking || IsSearching;

    bool IsSearching => IsBusy && !search!.IsLeft;

    string? Waits => IsLocked ? "Checking Match..." : IsBusy ? "Cancelling Search..." : null;

    /// <summary>By the balance that home shows. The backend has the last word.</summary>
    bool IsShortOfFunds =>
        FirstNumber().Match(affordabilityHomeDataHub.OrNull()?.Current.WalletBalance ?? "").Value is var shown
        && decimal.TryParse(shown, CultureInfo.InvariantCulture, out var cash) && InLocalMoney(cash) < choice.Amount;

    public void BeginEliteMatch()
    {
        if (isChecking || IsBusy) return;
        var ticket = new EliteTicket(choice.Mode, choice.Selected, choice.Amount, EntryReferenceRoute.IsOpen);
        if (!IsSignedIn) SetStatus("Sign in required to find an Elite match.");
        else if (ticket.Amount <= 0) SetStatus($"No backend entry is available for Elite {ticket.Mode}.");
        else if (IsShortOfFunds) SetStatus($"Insufficient balance for {ticket.Price}.");
        else CheckPreviousMatch(ticket, PageWait.Begin(Node));
        RefreshVisuals();
    }

    void CheckPreviousMatch(EliteTicket ticket, PageWait wait)
    {
        isChecking = true;
        SetStatus("Checking previous match...");
        var asked = visit;
        ClassicEliteNewMatchCleanupPreflight.Prepare(this, LudoMivelBackendClient.ResolveActive(),
            retry: () =>
            {
                if (ClassicEliteNewMatchCleanupPreflight.TryConsumeApproval(this)) Answered("");
            },
            failed: Answered);

        void Answered(string refusal)
        {
            if (asked != visit) return;
            isChecking = false;
            SetStatus(refusal);
            if (refusal == "" && !wait.IsOver) StartSearch(ticket);
            RefreshVisuals();
        }
    }

    void StartSearch(EliteTicket ticket)
    {
        ticket.Remember();
        LudoMivelEliteSelectionState.Set(ticket.Submode, (float)ticket.Amount, ticket.TierId);
        OnMatchRequested?.Invoke(LudoMivelEliteSelectionState.ModeKey, (float)ticket.Amount);
        search = (Home is { IsActiveAndEnabled: true } home ? home.Node : Node).Add<EliteSearch>();
        search.Begin(ticket, this);
    }

    /// <summary>Abroad the wallet is in dollars and the tiers are not; without a rate nothing is known.</summary>
    static decimal? InLocalMoney(decimal cash) => !LudoMivelCurrencyFormatter.IsIntlMarket ? cash
        : LudoMivelCurrencyFormatter.TryGetIntlDisplayContext(out _, out _, out var rate) ? cash * rate
        : null;

    [GeneratedRegex(@"-?\d[\d,]*(?:\.\d+)?")]
    private static partial Regex FirstNumber();
}
