namespace LudoMivel.Operator.Tests;

public sealed class ReferralTests
{
    [Fact]
    public async Task A_code_pays_both_once_when_the_friend_has_finished_a_paid_match()
    {
        await using var town = new Town();
        var (inviter, other, friends) = (await town.SignIn("Zara"), await town.SignIn("Yusuf"), await town.SignIn(2));
        async Task<string?> Apply(Person friend, Person owner) =>
            (string?)(await friend.Post("referrals/apply-code.php",
            new { referral_code = (string)(await owner.Get("referrals/get-summary.php"))["referral_code"]! }))["code"];
        decimal Coins(Person person) => town.Get<Wallets>().Coins(town.Get<Players>().WithId(person.Id));
        var before = Coins(inviter);

        Assert.Equal("", await Apply(friends[0], inviter));
        Assert.Equal("REFERRAL_ALREADY_APPLIED", await Apply(friends[0], other));
        for (var match = 0; match < 2; match++)
        {
            var staked = await StakedMatch.Start(town, seats: 2);
            Assert.Equal(before + match * Referrals.InviterCoins, Coins(inviter));
            staked.End(90, 80);
            town.Pass(1);
            Assert.Equal((before + Referrals.InviterCoins, before + Referrals.FriendCoins),
                (Coins(inviter), Coins(friends[0])));
        }
        Assert.Equal("REFERRAL_TOO_LATE", await Apply(friends[1], inviter));

        // Looking up who invited a friend must not give a deleted account a new code.
        town.Get<Referrals>().Forget(town.Get<Players>().WithId(inviter.Id));
        var summary = (await friends[0].Get("referrals/get-summary.php"))["summary"]!;
        Assert.Equal("", (string?)summary["applied_referral_code"]);
    }

    [Fact]
    public async Task Nobody_is_referred_by_those_they_brought_and_a_tap_on_copy_invites_nobody()
    {
        await using var town = new Town();
        var people = await town.SignIn(3);
        string?[] answers = ["", "", "REFERRAL_CIRCLE", "REFERRAL_CIRCLE"];
        (int Friend, int Inviter)[] applied = [(1, 0), (2, 1), (0, 1), (0, 2)];
        foreach (var ((friend, inviter), answer) in applied.Zip(answers))
        {
            var code = (string)(await people[inviter].Get("referrals/get-summary.php"))["referral_code"]!;
            var reply = await people[friend].Post("referrals/apply-code.php", new { referral_code = code });
            Assert.Equal(answer, (string?)reply["code"]);
        }
        var shared = await people[0].Post("referrals/track-share.php", new { event_type = "copy_code" });
        shared = await people[0].Post("referrals/track-share.php", new { event_type = "copy_code" });
        Assert.Equal(1, (int)shared["summary"]!["total_invited"]!);
    }
}
