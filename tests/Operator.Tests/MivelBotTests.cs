namespace LudoMivel.Operator.Tests;

public sealed class MivelBotTests
{
    /// <summary>
    /// Amie won a Duel, came from it to the bot, paid a transfer that still clears, left a card's checkout, and topped up.
    /// </summary>
    [Theory]
    [InlineData("Deposit issue", "payment", "Your deposit of D 400 on 01 Mar 2026 is on its way.")]
    [InlineData("Match problem", "game", "Classic Duel (1): Won, 01 Mar 2026.")]
    [InlineData("Something is wrong", "general", "Classic Duel (1): Won, 01 Mar 2026.")]
    [InlineData("How do I delete my account?", "account", "Changing your device")]
    [InlineData("I play too many games, help me", "account", "You can set limits or take a break")]
    [InlineData("Je joue trop, aidez-moi", "account", "You can set limits or take a break")]
    [InlineData("He played on at 00:00", "game", "Classic Duel (1): Won, 01 Mar 2026.\nAt 00:00 the round")]
    [InlineData("My match at 20:00, five o'clock your time", "game", "Classic Duel (1): Won, 01 Mar 2026.\nAn entry")]
    [InlineData("Withdrawal issue", "payment", "I see no recent withdrawal on your account.")]
    [InlineData("Where is my prize?", "game", "Classic Duel (1): Won, 01 Mar 2026.")]
    [InlineData("History: Match payout | +D 180 | Ref: {match}", "game",
        "Match payout ({match}): D 180, 01 Mar 2026.\nPrizes")]
    [InlineData("Reward not received", "reward", "Your latest reward was D 50 on 01 Mar 2026.")]
    [InlineData("The Mivel Cup took my money", "game", "I see no recent event entry on your account.")]
    [InlineData("My airtime is missing", "payment", "Your latest MivelPay order was D 102 on 01 Mar 2026.")]
    public async Task Each_question_has_its_own_answer(string question, string category, string answer)
    {
        await using var town = new Town();
        var match = await StakedMatch.Start(town, seats: 2);
        match.End(120, 80);
        var (amie, ledger) = (match.People[0], town.Get<Ledger>());
        var player = town.Get<Players>().WithId(amie.Id);
        ledger.Move(new(Contests.PrizeKind, "1", "Ridero Var"), Account.Bank("GMD"), Account.Withdrawable(player), 50);
        var deposits = town.Get<Deposits>();
        deposits.Pay(deposits.Begin(player, DepositMethod.BankTransfer, 400));
        deposits.Begin(player, DepositMethod.Card, 700);
        var order = town.Get<Orders>().Place(player,
            new("airtime", "RiverTel", "+2203001234", 100, "GMD", 100, 2, "", 0), DepositMethod.Card, "one");
        town.Get<Orders>().Pay(player, order);

        var payout = Statements.ReferenceOf(ledger.History(player, 20).Find(receipt => receipt.Kind == "match")!);
        var reply = await amie.Post("support/ai-support.php",
            new { message = question.Replace("{match}", payout), related_match_id = match.Id });
        Assert.StartsWith(answer.Replace("{match}", payout), Game.TicketWording.Answer((string)reply["answer"]!));
        Assert.Equal(category, (string?)reply["category"]);
    }
}
