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

    /// <summary>Where the player tapped last.</summary>
    readonly PerRun<(Route? Route, bool IsElsewhere)> askedFrom = new(() => default);

    sealed record HandoffResponse(bool success, string? url, string? message);

    /// <summary>The feature on show, and whether a match, a search or a page of the account lies over it.</summary>
    static (Route? Route, bool IsElsewhere) Here =>
        (LudoMivelSceneNavigator.Active?.Topmost is { IsClosing: false } route ? route : null,
            LinkTarget.IsBusy || SettingsQuickCache.UtilityOwnsBack);

    /// <param name="page">What is opened, as refusals name it.</param>
    /// <param name="opening">The toast while the backend is asked.</param>
    public void Open(string page, string opening, string json)
    {
        askedFrom.Value = Here;
        if (asking.Value != null) toast($"Opening {page}...");
        else if (!LudoMivelSession.EnsureAuthReady()) toast($"Sign in to view {page}.");
        else if (LudoMivelBackendClient.ResolveActive() is not { IsActiveAndEnabled: true } client)
            toast($"{site} is not ready. Please try again.");
        else
        {
            asking.Value = client;
            toast(opening);
            client.PostJson(endpoint, json, result => Take(result, page));
        }
    }

    void Take(LudoMivelBackendResult result, string page)
    {
        asking.Value = null;
        // Who has gone back or on meanwhile does not want the page any more.
        var (route, isElsewhere) = Here;
        if (route != askedFrom.Value.Route || (isElsewhere && !askedFrom.Value.IsElsewhere)) return;
        var reply = Json.Read<HandoffResponse>(result.Body);
        if (reply is null && !result.Body.IsBlank()) Log.Warning($"[HandOff] {endpoint} gave no readable reply.");
        if (!result.Success || reply is not { success: true })
            toast((reply?.message).Or(result.Error.Or($"Could not open {page}. Please try again.")));
        else if (PageAddress.Secure(reply.url) is { } address && isExpected(address))
            LudoMivelInAppWebView.Open(reply.url);
        else
        {
            Log.Error($"[HandOff] {endpoint} returned an invalid URL.");
            toast(invalidLink);
        }
    }
}
