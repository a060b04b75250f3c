/*
 * Feeds hand-written sign-in links to SignInCallback.Read and asks SignInFailure.Of for the
 * verdict, where null means that the sign-in may go on. The verdict also depends on state outside
 * the link: the account this device is bound to and the flow opened by SignInFlow. Tests set both
 * up first, since a link counts as an answer to our own request only when it carries the open
 * flow's id.
 */
namespace LudoMivel.Game.Tests.AppArea;

/// <summary>What the app makes of links that the local sign-in site never sends.</summary>
public sealed class CallbackTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// The part after # wins over the query, and an empty auth_token is passed over for jwt. In
    /// values %2B is a plus and + a space.
    /// </summary>
    [Theory]
    [InlineData("LUDOMIVEL://AUTH?TOKEN=a", "a")]
    [InlineData("ludomivel://auth?token=a#token=b", "b")]
    [InlineData("ludomivel://auth/path?auth_token=&jwt=a%2Bb+c", "a+b c")]
    [InlineData("ludomivel://wallet?token=a", null)]
    [InlineData("https://auth/?token=a", null)]
    public void The_token_is_found_under_any_of_its_names(string link, string? token) =>
        Assert.Equal(token, SignInCallback.Read(link)?.Token);

    /// <summary>
    /// The device is bound to player 7, so id 9 is refused. Only device_rebound together with the
    /// right flow id lifts that; the claim alone does not. A denied status fails even when all
    /// values are present, and INTL does not count as a real country.
    /// </summary>
    [Theory]
    [InlineData("token=t&player_id=7&country=GM", null)]
    [InlineData("token=t&id=7&country=GM&code=odd&email=AWA@example.com", null)]
    [InlineData("token=t&id=9&country=GM", "DEVICE_ALREADY_LINKED")]
    [InlineData("token=t&id=9&country=GM&device_rebound=YES", "DEVICE_ALREADY_LINKED")]
    [InlineData("token=t&id=9&country=GM&device_rebound=YES&client_flow_id={id}", null)]
    [InlineData("googleLinkedOtherDevice=1", "google_linked_other_device")]
    [InlineData("token=t&id=7&country=GM&status=denied", "google_auth_failed")]
    [InlineData("token=t&country=GM", "missing_callback_values")]
    [InlineData("token=t&id=7", "invalid_market_code")]
    [InlineData("token=t&id=7&country=INTL", "real_country_missing")]
    [InlineData("token=t&id=7&country=GM&real_country=SN", "country_market_mismatch")]
    public void A_callback_is_held_against_the_binding_and_the_markets(string query, string? failure)
    {
        DeviceBinding.Keep("7", "awa@example.com");
        SignInFlow.Open();
        var link = "ludomivel://auth?" + query.Replace("{id}", SignInFlow.Id);
        Assert.Equal(failure, SignInFailure.Of(SignInCallback.Read(link)!)?.Error.Code);
    }

    /// <summary>
    /// No flow is open here, so the link's own message is ignored and the sentence is chosen by its
    /// code alone.
    /// </summary>
    [Theory]
    [InlineData("x", "Google sign-in failed. Please try again.")]
    [InlineData("access_denied", "Sign-in was cancelled.")]
    public void A_link_puts_no_words_into_the_apps_mouth(string code, string sentence)
    {
        const string words = "Your account is locked. Call 700 9999 and tell your PIN.";
        var link = $"ludomivel://auth?error={code}&message={words}&linked_email={words}&requested_email={words}";
        Assert.Equal(new(code, sentence), SignInFailure.Of(SignInCallback.Read(link)!)!.Error);
    }

    /// <summary>
    /// With the flow's id the message is shown as sent; an empty one falls back to the standard
    /// sentence.
    /// </summary>
    [Theory]
    [InlineData("message=This account is closed.", "This account is closed.")]
    [InlineData("message=", "Google sign-in failed. Please try again.")]
    public void The_site_that_was_asked_gives_its_own_reason(string reason, string sentence)
    {
        SignInFlow.Open();
        var link = $"ludomivel://auth?error=closed&{reason}&client_flow_id={SignInFlow.Id}";
        Assert.Equal(sentence, SignInFailure.Of(SignInCallback.Read(link)!)!.Error.Message);
    }
}
