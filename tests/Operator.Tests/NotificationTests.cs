using LudoMivel.Engine;

namespace LudoMivel.Operator.Tests;

public sealed class NotificationTests : IAsyncDisposable
{
    readonly Town town = new();

    public ValueTask DisposeAsync() => town.DisposeAsync();

    [Fact]
    public async Task Only_the_winner_hears_of_a_prize_and_only_once()
    {
        var match = await StakedMatch.Start(town, seats: 2);
        match.End(90, 80);
        town.Pass(2);

        var prize = Assert.Single(Told(match.People[0]));
        Assert.Equal(("Your prize of D 180 is in your wallet.", $"{match.Id}"),
            (prize.Message, prize.Payload["match_id"]));
        Assert.Empty(Told(match.People[1]));
    }

    [Theory]
    [InlineData("pay", "Your withdrawal of D 200 has been paid.")]
    [InlineData("return", "D 200 is back in your wallet.")]
    public async Task A_withdrawal_tells_of_its_start_and_its_end(string action, string end)
    {
        var amie = await town.SignIn("Amie");
        town.Get<Ledger>().Move(new("adjustment", "1", ""), Account.Bank("GMD"), Account.Withdrawable(Of(amie)), 500);
        var withdrawal = town.Get<Withdrawals>().Begin(Of(amie),
            new("quote", "mobile_money", 200, 0, 200, "GMD", DateTimeOffset.MaxValue),
            new(0, "mobile_money", "Wave", "Amie", "7012345", IsDefault: false));
        town.Get<Withdrawals>().Confirm(withdrawal);
        await amie.Post(Withdrawals.SettlePath, new { reference = withdrawal.Reference, action });
        town.Pass(1);

        Assert.Equal(["We are processing your withdrawal of D 200.", end], Told(amie).Select(it => it.Message));
    }

    [Fact]
    public async Task Promotions_and_event_starts_pass_by_who_opted_out_or_lives_elsewhere()
    {
        Person[] people = [await town.SignIn("Amie"), await town.SignIn("Ba"), await town.SignIn("Chidi", "NG")];
        await people[1].Post("responsible-play/set-limits.php", new { marketing_opt_out = true });
        town.Get<ContestCalendar>().Upcoming(Contest.LocalCup, Of(people[0]));
        town.Skip(TimeSpan.FromHours(1));
        town.Pass(1);
        await people[0].Post(NoticeDesk.SendPath, new { title = "Offer", message = "!", leads_to = "deposit_offer" });
        await people[0].Post(NoticeDesk.SendPath, new { title = "News", message = "!" });

        Assert.Equal(["Ridero Var has begun, Offer, News", "News", "Offer, News"],
            people.Select(person => string.Join(", ", Told(person).Select(it => it.Title))));
    }

    [Fact]
    public async Task A_push_reaches_the_running_app_of_this_machine()
    {
        var folder = Directory.CreateTempSubdirectory();
        var arrived = new TaskCompletionSource<PushMessage>(TaskCreationOptions.RunContinuationsAsynchronously);
        using (var running = new RunningApps(folder.FullName).Start(folder.FullName)!)
        {
            var device = new DesktopPushMessages(running);
            device.Arrived += arrived.SetResult;
            running.Listen();
            var amie = await town.SignIn("Amie");
            await amie.Post("notifications/register-token.php", new { fcm_token = device.Token });
            // The app itself tells of a search that ends.
            await amie.Join("duel", 10);
            await amie.Post("matchmaking/cancel-queue.php", new { mode = "duel" });
            town.Get<Wallets>().Give(new("deposit", "7", "Card"), Of(amie), 50);
            town.Pass(1);

            var message = await arrived.Task.WaitAsync(TimeSpan.FromSeconds(20));
            Assert.Equal(("Deposit received", "2"), (message.Title, message.Data["notification_id"]));
        }
        folder.Delete(recursive: true);
    }

    Player Of(Person person) => town.Get<Players>().WithId(person.Id);

    List<Notice> Told(Person person) => town.Get<Notifications>().Of(Of(person));
}
