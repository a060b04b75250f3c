/*
 * Turns one account record from the backend into a WalletSavedAccount. ToAccount reads the kind
 * from the method words, takes the first filled field out of each group of synonyms, and passes
 * that draft to Completed, which sets the parts that depend on the kind. Only the completed
 * account is checked, and one that lacks an essential part comes out as null, so a caller has to
 * drop the nulls.
 */
using static LudoMivel.Game.PayoutWords;
using static LudoMivel.Game.Words;

namespace LudoMivel.Game;

/// <summary>A saved account under all the names that the backend may give its parts.</summary>
public sealed class SavedPayoutDetail
{
    public string? id, account_id, payout_account_id, saved_payout_id, reference, method, payout_method, type, provider;
    public string? bank_name, bank, bank_code, operator_name, mobile_operator, network, asset;
    public string? account_name, name, recipient_name, full_name, account_number, number, phone, mobile_number;
    public bool is_default, default_account;

    /// <summary>None for a record that lacks a name, a number or its bank.</summary>
    /// <param name="place">How many accounts stand before it.</param>
    public WalletSavedAccount? ToAccount(int place, WithdrawMethodConfig config)
    {
        // The first match wins, so a word that holds both "crypto" and "card" is a stablecoin
        // wallet. A word that matches nothing counts as Mobile.
        var kind = FirstNonEmpty(method, payout_method, type) switch
        {
            var word when word.HoldsAny("stable", "crypto") => WalletAccountKind.Stablecoin,
            var word when word.HoldsAny("bank") => WalletAccountKind.Bank,
            var word when word.HoldsAny("card") => WalletAccountKind.Card,
            _ => WalletAccountKind.Mobile,
        };
        // Without an id from the backend, kind and place make one up: a card with two accounts
        // before it becomes "Card2", the pattern that IsLocalId knows. BackendId then stays empty,
        // which lets IsSameAs compare such an account by its looks.
        var backendId = FirstNonEmpty(id, reference, account_id, payout_account_id, saved_payout_id);
        var account = Completed(config, new(backendId.Or($"{kind}{place}"), kind,
            FirstNonEmpty(account_name, name, recipient_name, full_name), "",
            FirstNonEmpty(account_number, number, phone, mobile_number), provider.Or(""))
        {
            BackendId = backendId,
            IsDefault = is_default || default_account || place == 0,
        });
        // This has to follow Completed, which sets Bank and puts the coin in the place of a
        // stablecoin wallet's name.
        return account is { Name: "" } or { Number: "" } or { Kind: WalletAccountKind.Bank, Bank: "" } ? null : account;
    }

    /// <summary>
    /// The draft arrives without an operator, and each kind sets its own here. A mobile record
    /// without a carrier takes its network from the provider.
    /// </summary>
    WalletSavedAccount Completed(WithdrawMethodConfig config, WalletSavedAccount account)
    {
        var carrier = FirstNonEmpty(network, mobile_operator, operator_name);
        // The coin falls back on the account's name, so a wallet without an asset but named after
        // its coin still gets one.
        var (bankName, coin) = (FirstNonEmpty(bank_name, bank), FirstNonEmpty(asset, account_name, name).Code());
        return account.Kind switch
        {
            WalletAccountKind.Bank => account with
            {
                Bank = bankName,
                BankCode = bank_code.Or(""),
                Operator = bankName,
                Number = MaskNumber(account.Number),
                Provider = provider.Or(config.BankTransferProvider),
            },
            WalletAccountKind.Mobile => account with
            {
                Network = NormalizeWithdrawNetwork(carrier.Or(account.Provider)),
                Operator = PrettyWithdrawNetwork(carrier.Or(account.Provider)),
                Provider = provider.Or(config.MobileMoneyProvider),
            },
            WalletAccountKind.Card => account with
            {
                Operator = provider.Or("Card"),
                Number = MaskNumber(account.Number),
                Provider = provider.Or(CardPayout),
            },
            _ => account with
            {
                Name = coin,
                Asset = coin,
                Network = carrier.Word(),
                Operator = PrettyChain(carrier),
                Provider = provider.Or(Bitnob),
            },
        };
    }
}
