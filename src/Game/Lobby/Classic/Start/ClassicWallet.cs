namespace LudoMivel.Game;

/// <summary>The player's cash as the panel last read it. One read at a time serves all who wait for it.</summary>
sealed class ClassicWallet(LudoMivelAAAClassicPanelController panel)
{
    readonly List<Action<bool, string>> pendingWalletCallbacks = [];
    int walletGeneration;
    bool walletLoading;

    /// <summary>None until a read has succeeded, and after one has failed.</summary>
    public decimal? Cash { get; private set; }

    public void Refresh(Action<bool, string> completed)
    {
        pendingWalletCallbacks.Add(completed);
        if (!LudoMivelSession.EnsureAuthReady()) Complete(new(null, "Sign in to continue."));
        else if (LudoMivelBackendClient.ResolveActive() is not { } client)
            Complete(new(null, "Backend client was not found."));
        else if (!walletLoading) Ask(client);
    }

    public void Forget() => Cash = null;

    /// <summary>Nobody hears of the read that is under way. The cash may be another when the panel is back.</summary>
    public void Drop()
    {
        walletGeneration++;
        (walletLoading, Cash) = (false, null);
        pendingWalletCallbacks.Clear();
    }

    void Ask(LudoMivelBackendClient client)
    {
        walletLoading = true;
        var generation = ++walletGeneration;
        client.Get("wallet/get-wallet.php", result =>
        {
            if (panel == null || generation != walletGeneration) return;
            walletLoading = false;
            Complete(CashReply.Read(result));
        });
    }

    void Complete(CashReply reply)
    {
        Cash = reply.Cash;
        if (reply.Country != "") LudoMivelSession.CountryCode = reply.Country;
        Action<bool, string>[] waiting = [.. pendingWalletCallbacks];
        pendingWalletCallbacks.Clear();
        foreach (var completed in waiting) completed(Cash is not null, reply.Message);
        panel.RefreshActionState();
    }
}
