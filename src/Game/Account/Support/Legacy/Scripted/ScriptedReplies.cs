/*
 * Pairs lists of lower-case words with the support topics they point to, and holds the fixed texts
 * the chat answers with. A Topic carries two replies, one for a choice and one for typed text, and
 * the tables Chosen and Typed lead to the same four Topic objects by different words. Clean swaps
 * symbols for plain letters just before a text is drawn; the ticket overlay passes its labels
 * through it.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>All that the scripted MivelBot can say.</summary>
static class ScriptedReplies
{
    public const string Greeting = "Hi! I'm MivelBot. How can I help you today?", General = "General Support";

    public const string Otherwise = "Thanks. I can help with payments, match problems, refunds, and account access. "
        + "For faster support, tap Open Ticket and include any Match ID or transaction reference.";

    /// <summary>
    /// Refund passes this one text as both of its replies, so an edit here changes the answer to a
    /// choice and to typed words alike.
    /// </summary>
    const string RefundReply = "Refund requests are reviewed within 24 hours. Please share your Match ID and reason. "
        + "We'll investigate and respond.";

    public static readonly Topic Refund =
        new("Refund Request", "I want to request a refund for an entry fee.", RefundReply, RefundReply);

    public static readonly Topic Payment = new("Payment Issues", "I need help with deposit or withdrawal.",
        "Payment issues are usually reviewed quickly. Please include the amount, payment method, transaction "
        + "reference, and screenshot if available.",
        "For payment issues, please share the amount, payment method, transaction reference, and what failed. If "
        + "money left your account, attach the payment proof when opening a ticket.");

    public static readonly Topic Match = new("Match Problem", "I had a problem during a match.",
        "Please share your Match ID, what happened, and whether the match got stuck, disconnected, or settled "
        + "incorrectly. We'll investigate the game record.",
        "For match problems, please send the Match ID and explain what happened. We can check disconnects, stuck "
        + "matches, refunds, and settlement disputes.");

    public static readonly Topic Account = new("Account Help", "I need help with my account.",
        "I can help with verification, access, login, profile setup, and device/account checks. Tell me what you are "
        + "unable to do.",
        "For account help, tell me the step that failed: login, phone verification, profile setup, device binding, or "
        + "access issue.");

    /// <summary>
    /// Static fields are filled in the order they are written, so this table must stay below the
    /// four topics; above them it would hold nulls. The order of entries counts for a reader that
    /// takes the first hit: "refund for my match" has words of both Refund and Match, and Refund
    /// comes first.
    /// </summary>
    public static readonly (string[] Words, Topic Topic)[] Typed =
    [
        (["refund", "entry fee"], Refund), (["deposit", "withdraw", "payment", "wallet"], Payment),
        (["match", "disconnect", "stuck", "game"], Match), (["login", "account", "verify", "phone"], Account),
    ];

    /// <summary>
    /// Lower-cased, each topic's Category holds one of its words here: "match problem" has "match".
    /// </summary>
    public static readonly (string[] Words, Topic Topic)[] Chosen =
    [
        (["refund"], Refund), (["payment", "deposit", "withdraw", "wallet"], Payment),
        (["match", "game", "disconnect", "dispute"], Match), (["account", "login", "verification", "access"], Account),
    ];

    /// <summary>Without the signs that the chat's font cannot draw.</summary>
    public static string Clean(string text) =>
        text.Replace("🐲", "Mivel").Replace('◔', 'M').Replace('◕', 'M').Replace('□', 'M');

    /// <param name="Question">What the player is shown to have said by choosing it.</param>
    public sealed record Topic(string Category, string Question, string ChosenReply, string TypedReply);
}
