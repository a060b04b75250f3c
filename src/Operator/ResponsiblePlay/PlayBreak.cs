namespace LudoMivel.Operator;

/// <summary>A time in which a player has asked not to be let in. Nobody can shorten it.</summary>
public sealed record PlayBreak(string Kind, DateTimeOffset Until)
{
    public const string CoolOff = "cool_off", SelfExclusion = "self_exclusion";

    public Refusal Refusal => Kind == SelfExclusion
        ? new(403, "SELF_EXCLUDED", $"Your self-exclusion lasts until {End} UTC. Deposits and paid play are closed.")
        : new(403, "COOL_OFF_ACTIVE", $"Your cool-off lasts until {End} UTC. Deposits and paid play are closed.");

    string End => FormattableString.Invariant($"{Until.UtcDateTime:MMM d, yyyy h:mm tt}");
}
