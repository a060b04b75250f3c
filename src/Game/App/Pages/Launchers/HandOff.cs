namespace LudoMivel.Game;

/// <summary>
/// Asks the backend for the one-time address of a page and opens it, one request at a time. The sites differ only in
/// these members.
/// </summary>
/// <param name="site">What the site is called in toasts.</param>
/// <param name="isExpected">Whether an https address is this site's.</param>
sealed class HandOff(string site, string endpoint, Func<Uri, bool> isExpected, string invalidLink, Action<string> toast)
{
    /// <summary>A request dies unanswered with its client, and must not block the next.</summary>
    readonly PerRun<LudoMivelBackendClient?> asking = new(() => null);

    readonly PerRun<Wish?> lastWish = new(() => null);

    /// <summary>The page that opens now is the one that was asked for.</summary>
    public bool IsLeading { get; private set; }

    sealed record HandoffResponse(bool success, string? url, string? message);

    sealed record Wish(string Page, string Json, PageWait Wait);

    /// <param name="page">What is opened, as refusals name it.</param>
    /// <param name="opening">The toast while the backend is asked.</param>
    public void Open(string page, string opening, string json)
    {
        var wish = lastWish.Value = new(page, json, PageWait.Begin());
        if (asking.Value != null) toast($"Opening {page}...");
        else if (!LudoMivelSession.EnsureAuthReady()) toast($"Sign in to view {page}.");
        else if (LudoMivelBackendClient.ResolveActive() is not { IsActiveAndEnabled: true } client)
            toast($"{site} is not ready. Please try again.");
        else
        {
            toast(opening);
            Ask(client, wish);
        }
    }

    void Ask(LudoMivelBackendClient client, Wish wish)
    {
        asking.Value = client;
        client.PostJson(endpoint, wish.Json, result =>
        {
            asking.Value = null;
            if (lastWish.Value is not { Wait.IsOver: false } wanted) return;
            // The player has tapped another page of the site meanwhile.
            if (wanted.Json != wish.Json) Ask(client, wanted);
            else Take(result, wish.Page);
        });
    }

    void Take(LudoMivelBackendResult result, string page)
    {
        var reply = Json.Read<HandoffResponse>(result.Body);
        if (reply is null && !result.Body.IsBlank()) Log.Warning($"[HandOff] {endpoint} gave no readable reply.");
        if (!result.Success || reply is not { success: true })
            toast((reply?.message).Or(result.Error.Or($"Could not open {page}. Please try again.")));
        else if (PageAddress.Secure(reply.url) is { } address && isExpected(address))
        {
            IsLeading = true;
            LudoMivelInAppWebView.Open(reply.url);
            IsLeading = false;
        }
        else
        {
            Log.Error($"[HandOff] {endpoint} returned an invalid URL.");
            toast(invalidLink);
        }
    }
}
