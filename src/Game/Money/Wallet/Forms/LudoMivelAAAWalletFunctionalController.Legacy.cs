using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// What only the wallets before the authored screen have; shown in "Legacy.Wallet.Panel".
public sealed partial class LudoMivelAAAWalletFunctionalController
{
    void WireBankDetails() => new BankTransferDetails(Node).Wire();
}
