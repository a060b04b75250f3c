/*
 * Holds the messages that the shop shows in more than one place, and the joining of text parts
 * that may be empty. The views pass each part as "" when it has nothing to say and leave the
 * separators to Joined.
 */
namespace LudoMivel.Game;

/// <summary>What several parts of the shop say alike.</summary>
static class ShopWords
{
    public const string Dot = "  ·  ";
    public const string SignIn = "Sign in required", SelectPack = "Select a coin pack first.";
    public const string AlreadyBuying = "Purchase already in progress.", Failed = "Purchase failed. Please try again.";
    public const string PleaseWait = "Purchase in progress. Please wait for it to finish.";
    public const string NotConnected = "Coin pack purchase endpoint not connected yet.";
    public const string PackGone = "This coin pack is no longer available. Refresh MivelShop and try again.";
    public const string PackChanged = "This coin pack has changed. Please review it again.";
    public const string TopUpStarted = "Top-up started. Complete the deposit, then confirm the purchase again.";
    public const string NotLoaded = "Could not load MivelShop. Check your connection and try again.";

    /// <summary>
    /// "a", "" and "b" give a single separator. If all parts are empty the result is "", on which
    /// the callers' fallback texts rely.
    /// </summary>
    public static string Joined(string separator, params string[] parts) =>
        string.Join(separator, parts.Where(part => part != ""));

    public static string Dotted(params string[] parts) => Joined(Dot, parts);
}
