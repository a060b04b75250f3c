/*
 * Checks what the support bot answers. The first theory gives Amie a varied history and expects
 * answers drawn from it. The second asks an account without any history a wide range of spellings,
 * in English and French. Both post to the same support page and compare only how the answer
 * begins, so a row needs no more than its first words.
 */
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
    [InlineData("How do I delete my account?", "account", "Your sound, language and device")]
    [InlineData("I play too many games, help me", "account", "Responsible Play lets you set limits")]
    [InlineData("Je joue trop, aidez-moi", "account", "Responsible Play lets you set limits")]
    [InlineData("He played on at 00:00", "game", "Classic Duel (1): Won, 01 Mar 2026.\nAt 00:00 the round")]
    [InlineData("My match at 20:00, five o'clock your time", "game", "Classic Duel (1): Won, 01 Mar 2026.\nEvery match")]
    [InlineData("Withdrawal issue", "payment", "I see no recent withdrawal on your account.")]
    [InlineData("Where is my prize?", "game", "Classic Duel (1): Won, 01 Mar 2026.")]
    [InlineData("History: Match payout | +D 180 | Ref: {match}", "game",
        "Match payout ({match}): D 180, 01 Mar 2026.\nPrizes")]
    [InlineData("Reward not received", "reward", "Your latest reward was D 50 on 01 Mar 2026.")]
    [InlineData("The Mivel Cup took my money", "game", "I see no recent event entry on your account.")]
    [InlineData("My airtime is missing", "payment", "Your latest MivelPay order was D 102 on 01 Mar 2026.")]
    public async Task Each_question_has_its_own_answer(string question, string category, string answer)
    {
        // A new town for each row, so the duel is match 1, as the expected "Classic Duel (1)" has
        // it.
        await using var town = new Town();
        var match = await StakedMatch.Start(town, seats: 2);
        // Scores go by seat, so people[0] wins. Her payout is 180, which is 90% of two entries of
        // 100.
        match.End(120, 80);
        var (amie, ledger) = (match.People[0], town.Get<Ledger>());
        var player = town.Get<Players>().WithId(amie.Id);
        // Books a contest prize by hand, without a contest or an entry. It is the D 50 that the
        // reward question must find, while the question about an event entry must find none.
        ledger.Move(new(Contests.PrizeKind, "1", "Ridero Var"), Account.Bank("GMD"), Account.Withdrawable(player), 50);
        var deposits = town.Get<Deposits>();
        // Paid but not cleared, so the answer has to say that the 400 are on their way.
        deposits.Pay(deposits.Begin(player, DepositMethod.BankTransfer, 400));
        // Begun after the transfer and never paid. The deposit answer must pass over these 700,
        // although they are the newer ones.
        deposits.Begin(player, DepositMethod.Card, 700);
        // 100 of airtime and 2 on top give the D 102 in the expected answer.
        var order = town.Get<Orders>().Place(player,
            new("airtime", "RiverTel", "+2203001234", 100, "GMD", 100, 2, "", 0), DepositMethod.Card, "one");
        town.Get<Orders>().Pay(player, order);

        // The reference exists only once the match is settled, so the rows carry {match}, which is
        // replaced in both the question and the expected answer.
        var payout = Statements.ReferenceOf(ledger.History(player, 20).Find(receipt => receipt.Kind == "match")!);
        // The match is named in every request, also for questions about deposits or the account,
        // so its mere presence must not turn each answer into one about the game.
        var reply = await amie.Post("support/ai-support.php",
            new { message = question.Replace("{match}", payout), related_match_id = match.Id });
        // The reply passes through the game's own wording first, so the comparison is with the
        // text that this yields and not with the raw reply.
        Assert.StartsWith(answer.Replace("{match}", payout), Game.TicketWording.Answer((string)reply["answer"]!));
        Assert.Equal(category, (string?)reply["category"]);
    }

    /// <summary>As newcomers type, in the Gambia, Nigeria and Senegal.</summary>
    [Theory]
    [InlineData("Tap Withdraw in the wallet", "How do I withdraw my money?", "how long does withdrawal take",
        "why cant i withdraw", "pls how can i cash out", "how i go widraw my money", "What is the minimum withdrawal?",
        "can i withdraw my bonus", "Comment retirer mon argent ?", "cmt retiré largent", "comment retirer mes gains",
        "Combien de temps prend un retrait ?", "pk je peux pas retirer", "comment faire un retrai",
        "c'est quoi le minimum de retrait")]
    [InlineData("Where your withdrawals go", "how to add bank account", "my wave number changed",
        "comment ajouter un compte bancaire")]
    [InlineData("Tap Add Money in the wallet", "How to deposit?", "how can i fund my account", "can i pay with wave",
        "what is the minimum deposit", "Comment faire un dépôt ?", "comment déposé de l'argent",
        "comment recharger mon compte", "est-ce que je peux payer avec Orange Money", "comment payer par wave")]
    [InlineData("I see no recent deposit on your account.\nA deposit is added", "my deposit has not reflected",
        "I sent money but it never enter", "money left my account", "they debit me and i did not see it",
        "jai fait un depot mais jai rien reçu", "mon dépot n’est pas arrivé", "jai été débité")]
    [InlineData("Every step earns a point", "how do i win", "How to win a match?", "how to play", "what are the rules",
        "Comment gagner ?", "comment on gagne", "comment jouer", "cest quoi les règles")]
    [InlineData("I see no recent prize on your account.\nPrizes", "I won but no money", "where is my winnings",
        "j'ai gagné mais j'ai pas reçu mon argent", "jai gagner et rien", "où sont mes gains")]
    [InlineData("The prize that you see before a match", "how much do you take", "what is your commission",
        "how much can i win", "vous prenez combien", "combien on gagne par match")]
    [InlineData("Your code and your link to share", "How do I invite my friend?", "where is my referral code",
        "comment inviter un ami", "ou est mon code de parrainage")]
    [InlineData("I see no recent reward on your account.\nThe daily", "where is my bonus", "ou est mon bonus")]
    [InlineData("Open the app again", "my network cut during the game", "I got disconnected",
        "why was i removed from the match", "j'ai perdu la connexion", "le réseau a coupé en plein match",
        "pourquoi jai été retiré du match")]
    [InlineData("If you quit, you lose", "what happens if i leave the game", "my opponent quit, do i get the money",
        "que se passe-t-il si je quitte")]
    [InlineData("A Duel takes about 5 minutes, an Arena 10.", "how many minutes is one game",
        "combien de temps dure une partie")]
    [InlineData("Programs of the house", "Are the players real?", "am i playing a robot", "c'est des robots ?",
        "Is my opponent a real person?", "mon adversaire est une vraie personne ?")]
    [InlineData("Play Free and the practice", "can i play for free", "je peux jouer gratuitement ?")]
    [InlineData("Your entry is returned", "why was no opponent found", "pourquoi il n'y a pas d'adversaire",
        "comment être remboursé")]
    [InlineData("You join an event", "how do i join the cup", "comment participer à la coupe")]
    [InlineData("Mivel Coins are for play", "what are coins for", "à quoi servent les pièces")]
    [InlineData("MivelPay sells airtime", "how do i buy airtime", "comment acheter du crédit")]
    [InlineData("Every match and payment", "where can i see my matches", "où voir mes parties")]
    [InlineData("Your name, photo, phone", "how do i change my name", "how to verify my account", "changer mon nom",
        "c'est quoi la pièce d'identité demandée")]
    [InlineData("Your sound, language and device", "how do i delete my account", "i have a new phone",
        "supprimer mon compte", "jai changé de téléphone", "comment couper le son", "comment me déconnecter")]
    [InlineData("Responsible Play lets you", "i want to take a break", "je joue trop", "comment mettre une limite")]
    [InlineData("Our team reads every ticket", "I want to talk to a human", "customer care number",
        "my account is blocked", "je veux parler à quelqu'un", "mon compte est bloqué", "he is cheating",
        "il est entrain de tricher", "I was charged twice for one deposit", "is this a scam",
        "my brother used my phone and lost my money in a game", "you sent my money to the wrong number")]
    [InlineData("I can help with deposits", "hello", "bonjour", "\uFFFE 😀", "can i play with my friend",
        "how long do you take to pay me", "the app is slow on my phone", "my reference is 12",
        "mon problème n'est pas réglé", "l'appli ne marche pas sur mon téléphone")]
    public async Task An_ordinary_question_gets_a_useful_answer_however_it_is_spelled(
        string answer, params string[] questions)
    {
        await using var town = new Town();
        var amie = await town.SignIn("Amie");
        // All questions of a row go to one town and one account in turn, so an answer must not
        // depend on what was asked before.
        foreach (var question in questions)
        {
            var said = (string)(await amie.Post("support/ai-support.php", new { message = question }))["answer"]!;
            // A row holds many questions, so the failure message names the one that went wrong and
            // what was said to it.
            Assert.True(said.StartsWith(answer), $"{question}: {said}");
            // Applies to answers to English questions too: an answer that is added or reworded
            // without its French counterpart fails here.
            Assert.True(Game.LudoMivelFrenchText.Knows(said), said);
        }
    }
}
