/*
 * Checks when an invitation pays coins to inviter and friend, and that it cannot pay again through
 * a second match, a new account or a circle of invitations. Apply fetches the owner's code and
 * posts it as the friend, giving back the reply's code, which is empty on success. Coins reads the
 * balance straight from Wallets. The matches name only a number of seats, and the tests rely on
 * these being taken by the same players that SignIn returned for that number.
 */
namespace LudoMivel.Operator.Tests;

public sealed class ReferralTests
{
    [Fact]
    public async Task A_code_pays_both_once_when_the_friend_has_finished_a_paid_match()
    {
        await using var town = new Town();
        var (inviter, other, friends) = (await town.SignIn("Zara"), await town.SignIn("Yusuf"), await town.SignIn(2));
        // This balance also serves as the friend's starting point below, which holds only while
        // both accounts begin with equal coins.
        var before = Coins(town, inviter);

        Assert.Equal("", await Apply(friends[0], inviter));
        Assert.Equal("REFERRAL_ALREADY_APPLIED", await Apply(friends[0], other));
        for (var match = 0; match < 2; match++)
        {
            var staked = await StakedMatch.Start(town, seats: 2);
            // Before the first match nothing has been paid, and before the second just one reward.
            // The check after each match expects that same single reward, so neither the start of
            // a match nor a second finish pays.
            Assert.Equal(before + match * Referrals.InviterCoins, Coins(town, inviter));
            staked.End(90, 80);
            town.Pass(1);
            Assert.Equal((before + Referrals.InviterCoins, before + Referrals.FriendCoins),
                (Coins(town, inviter), Coins(town, friends[0])));
        }
        // This friend sat in both matches without having applied a code, which is now refused.
        Assert.Equal("REFERRAL_TOO_LATE", await Apply(friends[1], inviter));

        // Looking up who invited a friend must not give a deleted account a new code.
        town.Get<Referrals>().Forget(town.Get<Players>().WithId(inviter.Id));
        // Asked after the inviter was forgotten, the friend's summary must show an empty code.
        var summary = (await friends[0].Get("referrals/get-summary.php"))["summary"]!;
        Assert.Equal("", (string?)summary["applied_referral_code"]);
    }

    [Theory]
    [InlineData("finished", 1)]
    [InlineData("quit", 0)]
    [InlineData("refunded", 0)]
    public async Task Only_a_match_that_the_friend_finished_counts(string end, int rewards)
    {
        await using var town = new Town();
        var (inviter, friends) = (await town.SignIn("Zara"), await town.SignIn(2));
        await Apply(friends[0], inviter);
        var before = Coins(town, inviter);
        var match = await StakedMatch.Start(town, seats: 2);
        // All three endings start from a board that has been played on, so they differ only in how
        // the match ends.
        match.Show(turns: 3, 10, 10);
        if (end == "quit") await match.Quit(seat: 1);
        if (end == "refunded")
        {
            match.Leave();
            town.Pass(300);
            // The full 1000 shows that the stake came back, so this row really tests a refund.
            Assert.Equal(1000, await friends[0].Cash());
        }
        else match.End(90, 80);
        town.Pass(1);
        Assert.Equal(before + rewards * Referrals.InviterCoins, Coins(town, inviter));
    }

    [Theory]
    [InlineData("Ba", "another-phone")]
    [InlineData("Binta", "his-phone")]
    public async Task A_friend_who_deletes_the_account_and_makes_it_again_pays_nobody_twice(string name, string device)
    {
        await using var town = new Town();
        var (inviter, players, devices) = (await town.SignIn("Zara"), town.Get<Players>(), town.Get<Devices>());
        var friends = await town.SignIn(2);
        // The device is bound before the code is applied. After the deletion, the first row
        // returns with another device, which leaves the name as the link; the second returns with
        // the same device under another name.
        devices.Bind(players.WithId(friends[1].Id), "his-phone");
        Assert.Equal("", await Apply(friends[1], inviter));
        (await StakedMatch.Start(town, seats: 2)).End(90, 80);
        town.Pass(1);
        foreach (var area in town.Host.Backend.Areas) area.Forget(players.WithId(friends[1].Id));

        var again = await town.SignIn(name);
        devices.Bind(players.WithId(again.Id), device);
        Assert.Equal("REFERRAL_ALREADY_APPLIED", await Apply(again, inviter));
        // A newcomer may still use the code, so the refusal above is due to the returning friend
        // and not to the inviter.
        Assert.Equal("", await Apply(await town.SignIn("Somebody else"), inviter));
    }

    [Fact]
    public async Task The_operators_page_gives_nothing_to_a_deleted_account()
    {
        await using var town = new Town();
        var (amie, players) = (await town.SignIn("Amie"), town.Get<Players>());
        foreach (var area in town.Host.Backend.Areas) area.Forget(players.WithId(amie.Id));
        // Read after the deletion, so that whatever the deletion itself does to the balance does
        // not count.
        var books = town.Get<Wallets>().Cash(players.WithId(amie.Id));
        foreach (var path in new[] { "operator/add-money", "operator/start-run" })
            Assert.Equal("ACCOUNT_DELETED",
                (string?)(await amie.Post(path, new { player_id = amie.Id, amount = 100, contest = "local_cup" }))["code"]);
        Assert.Equal(books, town.Get<Wallets>().Cash(players.WithId(amie.Id)));
    }

    /// <summary>
    /// Returns the reply's code: empty when the code was accepted, otherwise the reason for the
    /// refusal.
    /// </summary>
    static async Task<string?> Apply(Person friend, Person owner) => (string?)(await friend.Post(
        "referrals/apply-code.php",
        new { referral_code = (string)(await owner.Get("referrals/get-summary.php"))["referral_code"]! }))["code"];

    static decimal Coins(Town town, Person person) =>
        town.Get<Wallets>().Coins(town.Get<Players>().WithId(person.Id));

    [Fact]
    public async Task Nobody_is_referred_by_those_they_brought_and_a_tap_on_copy_invites_nobody()
    {
        await using var town = new Town();
        var people = await town.SignIn(3);
        string?[] answers = ["", "", "REFERRAL_CIRCLE", "REFERRAL_CIRCLE"];
        (int Friend, int Inviter)[] applied = [(1, 0), (2, 1), (0, 1), (0, 2)];
        // Person 0 invites 1, and 1 invites 2. Then 0 may be invited neither by 1, a circle of
        // two, nor by 2, a circle that closes through 1.
        foreach (var ((friend, inviter), answer) in applied.Zip(answers))
        {
            var code = (string)(await people[inviter].Get("referrals/get-summary.php"))["referral_code"]!;
            var reply = await people[friend].Post("referrals/apply-code.php", new { referral_code = code });
            Assert.Equal(answer, (string?)reply["code"]);
        }
        var shared = await people[0].Post("referrals/track-share.php", new { event_type = "copy_code" });
        shared = await people[0].Post("referrals/track-share.php", new { event_type = "copy_code" });
        // Only person 1 counts for person 0: person 2 was invited by 1, and the two copies add
        // nobody.
        Assert.Equal(1, (int)shared["summary"]!["total_invited"]!);
    }
}
