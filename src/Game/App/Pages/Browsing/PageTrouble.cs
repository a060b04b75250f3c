/*
 * Holds the fixed set of reasons for showing no page, as shared instances that PageBrowser hands
 * to its window. OfStatus picks one from an HTTP status; the others are chosen where the trouble
 * is noticed.
 */
namespace LudoMivel.Game;

/// <summary>Why no page is shown, in the player's words.</summary>
public sealed record PageTrouble(string Title, string Advice, bool CanRetry = true)
{
    public static readonly PageTrouble
        Offline = new("No connection", "The page could not be reached. Check your connection and try again."),
        Unconfirmed = new("No answer came back",
            "Your request may still have gone through. Load the page again to see where things stand."),
        Missing = new("Page not found", "There is no page at this address.", CanRetry: false),
        Refused = new("This page is not available", "Close it and open it again from the app.", CanRetry: false),
        Failed = new("Something went wrong", "The page could not be loaded. Please try again in a moment."),
        TooLarge = new("This page is too large", "It cannot be shown in the app.", CanRetry: false),
        Loop = new("This page does not open", "It keeps sending you on to another address. Please try again later."),
        Unreadable = new("Nothing to show", "This address did not answer with a page that the app can show."),
        Forbidden = new("This address was blocked", "It does not lead to a secure LudoMivel page.", CanRetry: false),
        NoBrowser = new("This page needs a browser", "No web browser could be opened on this device.");

    /// <summary>
    /// The arms are tried in order, so the named codes must stand before the range. A status below
    /// 400 comes here when the answer held nothing to show: 200 with an empty page gives
    /// Unreadable, 410 gives Refused, and 500 gives Failed.
    /// </summary>
    public static PageTrouble OfStatus(int status) => status switch
    {
        404 => Missing,
        401 or 403 or 410 => Refused,
        < 400 => Unreadable,
        _ => Failed,
    };
}
