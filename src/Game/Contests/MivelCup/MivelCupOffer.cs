/*
 * Turns the state of the cup into the main button's label by the first case that fits, so the
 * order of the cases is the rule. An entry already held comes before the count of attempts: with 8
 * of 8 used it can still be played. A free attempt comes before the price, so the balance is not
 * looked at.
 */
namespace LudoMivel.Game;

/// <summary>What the cup's main button says, and whether it can be tapped.</summary>
public readonly record struct MivelCupOffer(string Label, bool IsOpen = false)
{
    /// <param name="balance">Unknown, it blocks nothing: the backend decides.</param>
    public static MivelCupOffer Of(MivelCupResponse? cup, bool busy, bool signedIn, decimal? balance) => cup switch
    {
        _ when busy => new("Please wait…"),
        _ when !signedIn => new("Sign in to play"),
        null => new("Refresh event", true),
        { available: false } => new("Coming soon"),
        { can_play: false, status: "upcoming" } => new("Opens soon"),
        { can_play: false } => new("Event ended"),
        { entry_id: > 0 } => new("Play", true),
        _ when cup.attempts_used >= cup.max_attempts => new("No attempts left"),
        { free_remaining: > 0 } => new("Join · Free", true),
        _ when IsTooDear(cup, balance) => new("Insufficient balance"),
        { HasPrice: true } =>
            new($"{(cup.attempts_used > 0 ? "Play again" : "Join")} · {cup.Money(cup.next_amount)}", true),
        _ => new("Refresh price", true),
    };

    /// <summary>
    /// Comparing with a null balance gives false. A price of 5 is too dear at 4.99 but not at 5.
    /// </summary>
    public static bool IsTooDear(MivelCupResponse? cup, decimal? balance) =>
        cup is { available: true, can_play: true, entry_id: < 1, free_remaining: < 1 }
        && cup.attempts_used < cup.max_attempts && ReplyRow.NumberIn(cup.next_amount) > balance;
}
