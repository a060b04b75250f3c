using System.Globalization;
using static LudoMivel.Game.PayoutWords;
using Row = LudoMivel.Game.LudoMivelAAAPurchaseSummaryOverlay.SummaryRow;

namespace LudoMivel.Game;

/// <summary>One withdrawal, filled before its quote and completed by it.</summary>
public sealed class LudoMivelAAAWithdrawForm
{
    public decimal amount, amountToReceive, withdrawalFee, totalDeducted;
    public string? currency, method, payoutProvider, accountName, accountNumber, accountId, feeSource;

    /// <summary>The network, bank or chain of the destination; who pays out is the payout provider.</summary>
    public string? provider;

    public string? asset, chain, walletAddress, stablecoinStatusMessage;
    public decimal stablecoinReceive, minimumReceive, maximumReceive, minimumWalletDebit;
    public string? quoteToken, receiveCurrency, payoutCountry, quoteExpiresAt;

    public bool hasEnoughBalance = true, executionEnabled = true, canSubmit = true, addressValid = true;
    public bool providerHasLiquidity = true, meetsMinimum = true, withdrawalEnabled = true;

    public bool IsStablecoin => method.Word() == StablecoinPayout;
    public bool IsBitnobMobileMoney => method.Word() == MobileMoney && payoutProvider.Word() == Bitnob;
    public bool IsBankTransfer => method.Word() is BankTransfer or "bank";

    internal bool LacksBankAccount => IsBankTransfer && accountId.IsBlank();

    internal string CoinsReceived =>
        $"{stablecoinReceive.ToString("0.######", CultureInfo.InvariantCulture)} {asset.Code()}".Trim();

    /// <summary>An id that the app made up means nothing to the backend.</summary>
    string SavedId => WalletSavedAccount.IsLocalId(accountId) ? "" : accountId ?? "";

    string AmountMember => $"\"amount\":{Exact(amount)}";

    string[] WalletMembers =>
    [
        Member("asset", asset.Or(accountName ?? "").Code()), Member("chain", chain.Or(provider ?? "").Word()),
        Member("wallet_address", walletAddress.Or(accountNumber.Or(""))),
    ];

    public string ToRequestJson() =>
        IsBitnobMobileMoney ? Body(AmountMember)
        : IsStablecoin ? Body([AmountMember, .. WalletMembers])
        : Body(AmountMember, Member("payout_method", method), Member("network", provider),
            Member("bank_name", provider), Member("account_name", accountName), Member("account_number", accountNumber),
            Member("saved_payout_id", SavedId), Member("payout_account_id", SavedId), Member("account_id", SavedId));

    public string ToSubmitRequestJson() =>
        IsBitnobMobileMoney ? Body(Member("quote_token", quoteToken)) : ToRequestJson();

    /// <summary>It names the destination, so that what is confirmed is what was reviewed.</summary>
    public string ToHostedConfirmationSessionJson()
    {
        List<string> members =
            [Member("payout_method", IsBankTransfer ? BankTransfer : method.Or(MobileMoney).Word()), AmountMember];
        if (SavedId != "") members.Add(Member("saved_payout_id", SavedId));
        if (IsBitnobMobileMoney) members.Add(Member("quote_token", quoteToken));
        if (IsStablecoin) members.AddRange(WalletMembers);
        return Body(members);
    }

    public Row[] ToSummaryRows()
    {
        Row fee = new("Withdrawal Fee", FormatMoney(withdrawalFee));
        Row debit = new("Total Wallet Debit", FormatMoney(totalDeducted));
        if (IsBitnobMobileMoney)
            return
            [
                new("Wallet Amount", FormatMoney(amount)), fee, debit,
                new("Recipient Receives", FormatCurrency(receiveCurrency, amountToReceive)),
                new("Method", "Mobile Money"), new("Network", PrettyProvider(provider)),
            ];
        if (IsStablecoin)
            return
            [
                new("Withdrawal Amount", FormatMoney(amount)), fee, debit, new("You Receive", CoinsReceived),
                new("Network", PrettyProvider(chain)), new("Wallet", ShortAddress(walletAddress)),
            ];
        return
        [
            new("Amount to Receive", FormatMoney(amountToReceive)), fee, debit with { Label = "Total Deducted" },
            new("Method", MethodLabel(method)), new("Destination", PrettyProvider(provider)),
            new("Fee Source", PrettyFeeSource(feeSource)),
        ];
    }

    public string FormatMoney(decimal value) => FormatCurrency(currency, value);

    public static string FormatCurrency(string? currencyCode, decimal value) =>
        KnownMarkets.Prefix(currencyCode, market => market.Wallet, spaced: true) + Exact(value);

    public static string NormalizeProvider(string? provider) => provider.Word() switch
    {
        var name when name.StartsWith("select", StringComparison.Ordinal) => "",
        var name when name.HoldsAny("afri", "wave") => NormalizeWithdrawNetwork(name),
        var name => name,
    };

    public static string PrettyProvider(string? provider) => NormalizeProvider(provider) switch
    {
        "afrimoney" => "AfriMoney",
        "wave" => "Wave",
        "card" => "Card",
        var name => name.Or("Missing"),
    };

    public static string ShortAddress(string? address) => Shorten(address, head: 8, tail: 6);

    public static string MethodLabel(string? method) => method switch
    {
        MobileMoney => "Mobile Money",
        BankTransfer => "Bank Transfer",
        CardPayout => "Card Payout",
        StablecoinPayout => "Stablecoin",
        _ => "Missing",
    };

    public static string PrettyFeeSource(string? source) => source switch
    {
        "provider_quote" => "Provider live quote",
        "paystack_tariff_band" => "Paystack tariff band",
        "config" => "Backend fee config",
        _ => source.Or("Backend"),
    };

    internal static string Exact(decimal value) => value.ToString("0.00", CultureInfo.InvariantCulture);

    static string Member(string name, string? text) => $"\"{name}\":{Json.Write(text ?? "")}";

    static string Body(params IEnumerable<string> members) => $"{{{string.Join(',', members)}}}";
}
