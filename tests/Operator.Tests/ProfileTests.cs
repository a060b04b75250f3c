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
            foreach (var person in people) await person.Join("duel", 100);
            foreach (var person in people) await person.Ready(id);
            await new PlayedMatch(id, people, seed: 1).Round();
            for (var again = 0; again < 2; again++) await people[0].Post("operator/end-match", new { match_id = id });
        }

        var profiles = await Task.WhenAll(people.Select(person => person.Get("auth/profile/get_profile.php")));
        Assert.Equal([(2, 0), (2, 2)],
            profiles.Select(p => ((int)p["data"]!["games_played"]!, (int)p["data"]!["games_won"]!)).Order());
    }
}
