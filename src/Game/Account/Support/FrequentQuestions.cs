namespace LudoMivel.Game;

/// <summary>What players ask most, with the answers. MivelBot gives the same ones.</summary>
public static class FrequentQuestions
{
    public static readonly (string Question, string Answer)
        AddMoney = ("How do I add money?",
            "Tap Add Money in the wallet. It shows the ways to pay in your country."),
        MissingDeposit = ("My deposit has not arrived",
            "A deposit is added once its payment page confirms it. Open the wallet to check again. If money left your "
            + "account, open a ticket with the reference."),
        Withdraw = ("How do I withdraw?",
            "Tap Withdraw in the wallet. You see the fee before you confirm. The money is sent soon after, or returns "
            + "to your wallet."),
        Withdrawable = ("What can I withdraw?",
            "Prizes go to your withdrawable balance. Deposits and bonuses go to your play balance, which pays entries "
            + "first and cannot be withdrawn."),
        LostConnection = ("I lost my connection in a match",
            "Open the app again and you are taken back to your match. Your turns are skipped meanwhile, and after "
            + $"{LudoMatchState.DISCONNECT_ON_SKIP_COUNT} missed turns you are out."),
        NoOpponent = ("No opponent was found",
            "Your entry is returned in full when you cancel the search or no match is found."),
        Winning = ("How is a match won?",
            MatchRuleTexts.Points + " The highest score wins.\n" + MatchRuleTexts.LastRound),
        PlayLess = ("How do I limit my play?",
            "Responsible Play lets you set limits on deposits and paid play, take a break, or exclude yourself.");

    public static readonly (string Question, string Answer)[] All =
        [AddMoney, MissingDeposit, Withdraw, Withdrawable, LostConnection, NoOpponent, Winning, PlayLess];
}
