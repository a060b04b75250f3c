/*
 * Checks over the approval route that a browser's code is refused without confirmation, under
 * another name, when expired and after too many tries.
 */
namespace LudoMivel.Operator.Tests;

public class BrowserLinkTests
{
    [Fact]
    public async Task A_code_needs_its_reviewed_name_and_scope_ends_in_time_and_cannot_be_guessed_at_length()
    {
        await using var town = new Town();
        var (amie, links) = (await town.SignIn("Amie"), town.Get<BrowserLinks>());
        var code = links.Of(links.Begin("Chrome"))!.Code;
        async Task<string> Approve(string label, string scope) => $"{(await amie.Post("device-link/approve.php",
            new { approval_code = code, browser_label = label, confirmed = true, confirmed_scope = scope }))["error"]}";

        Assert.Equal("explicit_confirmation_required", await Approve("Chrome", ""));
        Assert.Equal("browser_name_changed", await Approve("Edge", "identity_v1"));
        town.Skip(BrowserLinks.CodeLife);
        // Name and scope are right now, so the code's age must be the reason. With the two
        // refusals above, twelve tries come before the limit.
        for (var i = 0; i < 10; i++) Assert.Equal("code_invalid_or_expired", await Approve("Chrome", "identity_v1"));
        Assert.Equal("too_many_attempts", await Approve("Chrome", "identity_v1"));
    }
}
