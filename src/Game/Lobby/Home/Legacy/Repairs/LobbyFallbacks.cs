/*
 * Swaps placeholder text in an older lobby's wallet chips and online count for neutral values. The
 * caller says which strings count as placeholders, so a figure that has already arrived is left
 * alone.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>The neutral values that an older lobby shows while its figures are late.</summary>
static class LobbyFallbacks
{
    public const string Coins = "0 WC";

    /// <summary>Nothing, in the player's own money.</summary>
    public static string Cash => LudoMivelCurrencyFormatter.FormatCash(0);

    public static void Apply(Node lobby, params string[] placeholders)
    {
        ReplaceLoading(ValueOf(lobby, "CashWalletButton"), Cash, placeholders);
        ReplaceLoading(ValueOf(lobby, "CoinWalletButton"), Coins, placeholders);
        ReplaceLoading(lobby.Maybe<Label>("OnlineNowText"), "—", placeholders);
    }

    public static void ReplaceLoading(Label? label, string fallback, params string[] placeholders)
    {
        // Blank text counts as late too. Only the ends are trimmed, so " ... " matches "...".
        if (label is not null && (label.Text.IsBlank() || placeholders.Contains(label.Text.Trim())))
            label.Text = fallback;
    }

    /// <summary>
    /// The label sits below the chip's "Inner" child or, without one, directly below the chip.
    /// </summary>
    static Label? ValueOf(Node lobby, string chipName) => lobby.MaybeBelow(chipName) is { } chip
        ? (chip.MaybeChild("Inner") ?? chip).MaybeChild("Value")?.Get<Label>()
        : null;
}
