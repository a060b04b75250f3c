/*
 * Fills the history panel it sits on. On waking it makes sure that the binder is there, and on
 * starting it either asks the binder for the player's records or hands it fixed ones. Those are
 * written as JSON, so they enter through the binder's Show as text.
 */
namespace LudoMivel.Gallery;

/// <summary>Loads the history beside it; without a player, one record of each common kind.</summary>
sealed class SampleHistory : Component, IScreenOwner
{
    /// <summary>Or the kit takes words like "Deposit" in a row for calls to action.</summary>
    public ScreenKind Screen => ScreenKind.Page;

    /// <summary>
    /// Added on waking so that OnStart can rely on it; one already there is kept.
    /// </summary>
    protected override void OnWake() => Node.GetOrAdd<LudoMivelAAAHistoryCenterPanelBackendBinder>();

    protected override void OnStart()
    {
        var binder = Get<LudoMivelAAAHistoryCenterPanelBackendBinder>()!;
        if (LudoMivelSession.HasAuthToken) binder.Refresh(loadGameHistory: true);
        else AddEditorPreviewItems(binder);
    }

    static void AddEditorPreviewItems(LudoMivelAAAHistoryCenterPanelBackendBinder binder) => binder.Show(
        Json.Write<WalletHistoryItem[]>(
        [
            Paid("deposit", "Wallet deposit", "Mobile money", "+D 1,000.00", "Completed", hours: 2),
            Paid("withdrawal", "Withdrawal", "To your bank account", "-D 600.00", "Processing", hours: 26),
            Paid("reward", "Ridero Var", "Local Cup reward", "+D 250.00", "Completed", hours: 96),
            Paid("refund", "Classic Duel refund", "Entry refunded", "+D 50.00", "Refunded", hours: 150),
            Paid("top-up", "MivelPay airtime", "Airtime purchase", "-D 100.00", "Completed", hours: 288),
        ]),
        Json.Write<GameHistoryItem[]>(
        [
            Played("duel", "Classic Duel", "Won", "400", hours: 0.3),
            Played("global_combat", "Global Combat", "Rank #48", "", hours: 5),
            Played("elite", "Elite Arena", "Lost", "-250", hours: 50),
        ]));

    /// <summary>
    /// The age in hours also makes the reference, 26 giving TX-26, so two payments need different
    /// ages to stay distinct.
    /// </summary>
    static WalletHistoryItem Paid(string type, string title, string line, string amount, string status, double hours) =>
        new()
        {
            reference = $"TX-{hours}", type = type, title = title, subtitle = line, amount = amount, status = status,
            currency = "GMD", created_at = Ago(hours),
        };

    /// <summary>
    /// The match number comes from the age too: 5 hours give 100000 + 50 = 100050.
    /// </summary>
    static GameHistoryItem Played(string mode, string title, string result, string net, double hours) => new()
    {
        match_id = $"{100000 + 10 * hours}", mode = mode, title = title, result = result, net_amount = net, score = 284,
        currency_code = "GMD", ended_at = Ago(hours),
    };

    /// <summary>
    /// Counts back from the app's clock, so the records keep their age whenever the gallery is
    /// opened. "O" is the round-trip format, which does not depend on the culture.
    /// </summary>
    static string Ago(double hours) => App.Clock.UtcNow.AddHours(-hours).ToString("O");
}
