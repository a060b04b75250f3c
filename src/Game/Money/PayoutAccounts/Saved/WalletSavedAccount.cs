using System.Text.RegularExpressions;
using static LudoMivel.Game.PayoutWords;
using static LudoMivel.Game.Words;

namespace LudoMivel.Game;

/// <summary>One place to which a withdrawal can be paid.</summary>
/// <param name="Id">The backend's, or one that the app made up.</param>
/// <param name="Name">Its holder; for a stablecoin wallet, the coin.</param>
/// <param name="Operator">The bank, network or chain, as a player reads it.</param>
/// <param name="Number">Masked for a bank and a card, whole for a phone and a wallet.</param>
public sealed partial record WalletSavedAccount(
    string Id, WalletAccountKind Kind, string Name, string Operator, string Number, string Provider)
{
    public const string StablecoinTransientId = "stablecoin-session";

    public string BackendId { get; init; } = "";
    public string Bank { get; init; } = "";
    public string BankCode { get; init; } = "";
    public string Network { get; init; } = "";
    public string Asset { get; init; } = "";
    public bool IsDefault { get; set; }

    public string PayoutMethod => Kind switch
    {
        WalletAccountKind.Bank => BankTransfer,
        WalletAccountKind.Mobile => MobileMoney,
        WalletAccountKind.Card => CardPayout,
        _ => StablecoinPayout,
    };

    public string AccountLabel => Kind switch
    {
        WalletAccountKind.Bank => $"{Bank} · {Number}",
        WalletAccountKind.Mobile => $"{Operator} · {NativeWalletAccountView.Mask(Number)}",
        WalletAccountKind.Card => $"{Operator.Or("Card")} · {Number}",
        _ => $"{Asset.Or("Stablecoin")} · {PrettyChain(Network)} · {ShortWalletAddress(Number)}",
    };

    /// <summary>The second line on the native pages, which mask every kind alike.</summary>
    public string MaskedLabel =>
        $"{FirstNonEmpty(Operator, Bank, PayoutMethod)} · {NativeWalletAccountView.Mask(Number)}";

    /// <summary>What a withdrawal names as its provider: a network or a chain goes before who pays out.</summary>
    public string Route => Kind switch
    {
        WalletAccountKind.Bank => FirstNonEmpty(Provider, Bank),
        WalletAccountKind.Card => Provider.Or(CardPayout),
        WalletAccountKind.Mobile => FirstNonEmpty(Network, NormalizeWithdrawNetwork(Operator), Provider),
        _ => FirstNonEmpty(Network, Provider),
    };

    public static bool IsLocalId(string? id) => id == StablecoinTransientId || MadeUpId().IsMatch(id ?? "");

    /// <summary>Two that the backend tells apart are never the same, however alike they look.</summary>
    public bool IsSameAs(WalletSavedAccount other) => Id == other.Id
        || ((BackendId == "" || other.BackendId == "") && Kind == other.Kind && Provider.SameAs(other.Provider)
            && LastFourDigits(Number) == LastFourDigits(other.Number));

    [GeneratedRegex("^(Bank|Mobile|Card|Stablecoin)[0-9]+$")]
    private static partial Regex MadeUpId();
}
