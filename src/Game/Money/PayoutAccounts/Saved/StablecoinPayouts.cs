/*
 * Learns from the backend which coins can be paid out on which chains, and keeps the one wallet
 * typed in by the player. LoadStablecoinCapabilities asks, and Take turns the answer into Limits
 * and Pairs, raises Changed and lets a waiting "add account" go on. UseStablecoinWallet checks the
 * input, lists the wallet among the owner's accounts and selects it. Because the wallet lives only
 * in TransientAccount, RestoreTransientStablecoinAccount has to run again whenever that list is
 * filled anew.
 */
using System.Globalization;

namespace LudoMivel.Game;

/// <summary>Which coins on which chains can be paid out, and the wallet that was typed in during this run.</summary>
sealed class StablecoinPayouts(LudoMivelAAAWalletSavedAccountsController owner)
{
    public sealed record Capabilities(bool success, bool withdrawal_enabled, string? minimum_payout_usd,
        string? minimum_wallet_debit, string? provider_fee_wallet, string? wallet_currency, Chain?[]? chains);

    public sealed record Chain(string? chain, Asset?[]? stablecoins);

    public sealed record Asset(string? symbol);

    /// <summary>
    /// Holds back a second request while one is on its way, even a forced one.
    /// </summary>
    bool isLoading;

    /// <summary>
    /// Raised after a failed load too, so a listener has to look at Limits and Pairs.
    /// </summary>
    public event Action? Changed;

    /// <summary>
    /// True once a load has ended, whether or not it brought anything.
    /// </summary>
    public bool IsLoaded { get; private set; }

    /// <summary>None after a load that failed.</summary>
    public Capabilities? Limits { get; private set; }

    public List<StablecoinPair> Pairs { get; private set; } = [];

    /// <summary>It is never saved; the withdrawal itself carries its address.</summary>
    public WalletSavedAccount? TransientAccount { get; private set; }

    public bool IsEnabled => Limits is { withdrawal_enabled: true };

    /// <summary>
    /// Text that is missing or unreadable counts as 0. The invariant culture reads "1.5" alike on a
    /// device that writes decimals with a comma.
    /// </summary>
    public static decimal ParseInvariantDecimal(string? text) =>
        decimal.TryParse(text, NumberStyles.Number, CultureInfo.InvariantCulture, out var value) ? value : 0;

    public static string PairLabel(StablecoinPair pair) => $"{pair.asset} · {PayoutWords.PrettyChain(pair.chain)}";

    public void LoadStablecoinCapabilities(bool force)
    {
        if (force) IsLoaded = false;
        if (isLoading || IsLoaded) return;
        // Without a sign-in or an endpoint the load ends at once as a failed one, so that whoever
        // waits for it is still told.
        if (PayoutWords.SignedInLine is not { } line || owner.stablecoinCapabilitiesEndpoint.IsBlank())
        {
            Take(null);
            return;
        }
        isLoading = true;
        line.Get(owner.stablecoinCapabilitiesEndpoint, result =>
        {
            // Cleared before Take, whose listeners may want to start another load.
            isLoading = false;
            // The owner may have been destroyed while the request was under way.
            if (owner != null) Take(result.Success ? Json.Read<Capabilities>(result.Body) : null);
        });
    }

    public void UseStablecoinWallet(StablecoinPair? pair, string address)
    {
        if (pair is null) owner.Toast("Stablecoin withdrawal networks are unavailable.");
        else if (address == "") owner.Toast("Enter a wallet address.");
        else if (address.Length < 8 || address.Contains(' ')) owner.Toast("Enter a valid wallet address.");
        else Use(new(WalletSavedAccount.StablecoinTransientId, WalletAccountKind.Stablecoin, $"{pair.asset} wallet",
            PairLabel(pair), address, pair.chain!)
        {
            Network = pair.chain!,
            Asset = pair.asset!,
            IsDefault = owner.Saved.All.Count == 0,
        });
    }

    /// <summary>
    /// Does nothing while a stablecoin account is listed, so calling it twice adds no second one.
    /// </summary>
    public void RestoreTransientStablecoinAccount()
    {
        if (TransientAccount is { } wallet && !owner.Saved.All.Exists(IsWallet)) owner.Saved.All.Add(wallet);
    }

    static bool IsWallet(WalletSavedAccount account) => account.Kind == WalletAccountKind.Stablecoin;

    void Use(WalletSavedAccount wallet)
    {
        (TransientAccount, owner.Destination.SelectedId) = (wallet, wallet.Id);
        // The earlier wallet has to go first, or the restore would find it and leave the new one
        // out.
        owner.Saved.All.RemoveAll(IsWallet);
        RestoreTransientStablecoinAccount();
        owner.RenderAccounts();
        owner.CloseSheet();
        owner.Toast(IsEnabled
            ? "Stablecoin wallet ready. Review the withdrawal before sending."
            : "Stablecoin wallet ready. Live sending is currently OFF.");
    }

    void Take(Capabilities? reply)
    {
        (Limits, IsLoaded) = (reply is { success: true } ? reply : null, true);
        // Missing chains and lists count as empty. A chain that offers USDT and one other coin
        // yields a single pair, as only USDT and USDC pass.
        Pairs =
        [
            .. from chain in Limits?.chains ?? []
               from asset in chain?.stablecoins ?? []
               let pair = new StablecoinPair(chain.chain, asset?.symbol, 0).Tidy()
               where pair is { asset: "USDT" or "USDC", chain: not "" }
               select pair,
        ];
        Changed?.Invoke();
        owner.Adding.TryContinuePendingAddAccount();
    }
}
