/*
 * Feeds raw input from outside, such as scanned text, server replies and typed links, straight
 * into the readers of the settings and compares what they make of it. No page is opened. Input
 * that is refused ends in false, an empty text or a message for the player, not in an exception.
 */
namespace LudoMivel.Game.Tests.AccountArea;

/// <summary>What the settings make of what comes from outside.</summary>
public sealed class SettingsReplyTests : IDisposable
{
    const string Scan = "https://ludomivel.example/play/link-game/scan/#code=", Code = "0123456789ABCDEF0123";

    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// The newline case catches a pattern ending in a dollar sign, which .NET also matches before a
    /// final newline. Lower-case digits, leading text and plain http are refused too.
    /// </summary>
    [Theory]
    [InlineData(Scan + Code, true)]
    [InlineData(Scan + Code + "\n", false)]
    [InlineData(Scan + "0123456789abcdef0123", false)]
    [InlineData("x" + Scan + Code, false)]
    [InlineData("http://ludomivel.example/play/link-game/scan/#code=" + Code, false)]
    public void Only_the_exact_scan_address_gives_a_code(string raw, bool isTaken) =>
        Assert.Equal(isTaken, LudoMivelBrowserQrScanner.TryReadCode(raw, out _));

    /// <summary>
    /// A known error code decides the words whatever the status is, as the 403 and 200 cases show.
    /// Without one, a bad status outweighs ok:true in the body, and an empty body with status 0
    /// counts as no valid response.
    /// </summary>
    [Theory]
    [InlineData("""{"error":"code_invalid_or_expired"}""", 403, "Sign in again on your authorized Android device.")]
    [InlineData("""{"ok":false}""", 200, "Link request was rejected.")]
    [InlineData("""{"ok":true}""", 500, "Connection failed (HTTP 500).")]
    [InlineData("""{"error":"too_many_attempts"}""", 200, "Too many attempts. Please wait a few minutes.")]
    [InlineData("", 0, "The link service did not return a valid response.")]
    public void A_failed_link_request_is_put_into_words(string body, int status, string words)
    {
        var reply = LudoMivelBrowserLinkClientV6.Read(body, status, arrived: status == 200);
        Assert.Equal((false, words), (reply.ok, reply.error));
    }

    /// <summary>
    /// The status is 200 in both cases, so the body alone decides. Blockers that are null or have
    /// no message are skipped, and the others are trimmed and put on lines of their own.
    /// </summary>
    [Theory]
    [InlineData("<html>", false, "Invalid server response.", "")]
    [InlineData("""{"code":"account_delete_blocked","blockers":[null,{},{"message":" A "},{"message":"B"}]}""",
        true, "", "• A\n• B")]
    public void A_refused_deletion_keeps_the_blockers_that_say_something(
        string body, bool isBlocked, string message, string lines)
    {
        var result = LudoMivelDeleteAccountService.Parse(new(true, 200, body, ""));
        Assert.Equal((isBlocked, message, lines),
            (result.IsBlocked, result.Message, LudoMivelDeleteAccountService.FormatBlockers(result.Blockers)));
    }

    /// <summary>
    /// The address is trimmed and its host lower-cased before comparison. The host must match as a
    /// whole, so chat.example.org fails, and a bare slash is no place to lead to; refusals give an
    /// empty text.
    /// </summary>
    [Theory]
    [InlineData(" https://CHAT.example/ludo ", "https://chat.example/ludo")]
    [InlineData("http://chat.example/ludo", "")]
    [InlineData("https://chat.example.org/ludo", "")]
    [InlineData("https://chat.example/", "")]
    public void A_community_link_must_lead_to_a_place_on_its_host(string address, string destination) =>
        Assert.Equal(destination, AboutReferenceFullscreen.CommunityDestination(address, "chat.example"));
}
