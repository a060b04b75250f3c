namespace LudoMivel.Operator.Tests;

public class ProfileTests
{
    [Fact]
    public async Task Matches_are_counted_as_they_end()
    {
        await using var town = new Town();
        var people = await town.SignIn(2);
        for (var id = 1; id <= 2; id++)
        {
            var match = await StakedMatch.Start(town, people, "duel", 100);
            foreach (var seat in (int[])[1, 2]) await match.Enter(seat);
            match.End(90, 80);
        }

        var profiles = await Task.WhenAll(people.Select(person => person.Get("auth/profile/get_profile.php")));
        Assert.Equal([(2, 0), (2, 2)],
            profiles.Select(p => ((int)p["data"]!["games_played"]!, (int)p["data"]!["games_won"]!)).Order());
    }
}
