using System.Globalization;

namespace LudoMivel.Game.Legacy;

/// <summary>The details of a bank transfer in an older wallet, each with a button that copies it.</summary>
sealed class BankTransferDetails(Node panel)
{
    const string SampleReference = "LM-284901";

    string? activeBankTransferReference;

    public void Wire()
    {
        CopyBy("BankName", "Bank name copied", () => Shown("BankName"));
        CopyBy("BankAccountName", "Account name copied", () => Shown("BankAccountName"));
        CopyBy("BankAccountNumber", "Account number copied", () => Shown("BankAccountNumber"));
        CopyBy("BankReference", "Reference copied", EnsureBankTransferReference);
    }

    void CopyBy(string detail, string copied, Func<string> read) =>
        panel.Maybe<Button>($"WalletCopy{detail}Button").Wire(() =>
        {
            var value = read();
            if (value != "") App.Device.Clipboard.Text = value;
            HomeLobby.Tell(value != "" ? copied : "Nothing to copy");
        });

    string Shown(string detail) => panel.Maybe<Label>($"WalletDeposit{detail}Value")?.Text.Trim() ?? "";

    string EnsureBankTransferReference()
    {
        var (input, shown) = (panel.Maybe<InputField>("WalletDepositBankNumber"), Shown("BankReference"));
        var isUsable = shown is not ("" or "-") && !shown.SameAs(SampleReference)
            && !shown.HoldsAny("after confirmation");
        var reference = activeBankTransferReference =
            (input?.Text).Or(isUsable ? shown : activeBankTransferReference ?? NewReference());
        input?.SetSilently(reference);
        panel.WriteAll(("WalletDepositBankReferenceValue", reference));
        return reference;
    }

    static string NewReference() => string.Create(CultureInfo.InvariantCulture,
        $"LM-{App.Clock.UtcNow:yyMMddHHmmss}{Random.Shared.Next(100, 1000)}");
}
