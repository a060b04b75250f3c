using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;
using LudoMivel.Game;

namespace LudoMivel.Operator.Tests;

public class AddressTests
{
    /// <summary>The app only recognises these in an old setting, and replaces them.</summary>
    static readonly string[] Retired = ["notifications/unread-count.php", "local-cup/leaderboard.php"];

    [Fact]
    public async Task Every_address_in_the_app_is_answered()
    {
        await using var target = await Target.Make();
        var answered = target.Routes.Select(route => $"/{route.Path}").ToList();
        var called = TextsOfTheApp().SelectMany(text => Regex.Matches(text, @"[\w-][\w/-]*\.php"))
            .Select(match => match.Value).ToHashSet();

        Assert.Contains("wallet/mivelshop/buy-coin-pack.php", called);
        // An address may be put together from a folder and an end, so an end is enough.
        Assert.All(called.Where(end => !Retired.Any(end.EndsWith)),
            end => Assert.Contains(answered, path => path.EndsWith($"/{end}")));
    }

    static IEnumerable<string> TextsOfTheApp()
    {
        using var file = new PEReader(File.OpenRead(typeof(Sites).Assembly.Location));
        var reader = file.GetMetadataReader();
        for (var text = MetadataTokens.UserStringHandle(1); !text.IsNil; text = reader.GetNextHandle(text))
            yield return reader.GetUserString(text);
    }
}
