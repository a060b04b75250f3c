namespace LudoMivel.Game.Tests;

/// <summary>Pages whose one-time address is asked for.</summary>
static class LatePages
{
    public static readonly LateAnswer[] Rows =
    [
        new("The shop, awaited")
        {
            Taps = "MoreGamesButton > CoinWalletButton", Held = "create-web-handoff", Meanwhile = "3 s",
            Sees = "Details", Next = "Back", NextSees = "CoinWalletButton",
        },
        new("The shop, left for a moment")
        {
            Taps = "MoreGamesButton > CoinWalletButton", Held = "create-web-handoff",
            Meanwhile = "HomeMenuButton > HomeDrawerCloseButton", Sees = "CoinWalletButton",
            Next = "CoinWalletButton", NextSees = "Details",
        },
    ];
}
