namespace LudoMivel.Game;

/// <summary>A deposit whose checkout is open. Each has its own poll, so a second never disturbs the first.</summary>
/// <param name="StatusPath">Empty when the backend named it neither by id nor by reference.</param>
sealed record FollowedDeposit(string StatusPath, string Confirmed, DepositListener Listener)
{
    /// <summary>The request key of a stablecoin deposit; none for any other.</summary>
    public string? StablecoinKey { get; init; }

    public static string PathOf(string endpoint, string id, string reference) =>
        (id, reference) == ("", "") ? "" : endpoint + (endpoint.Contains('?') ? "&" : "?")
        + (id != "" ? "deposit_id=" + Uri.EscapeDataString(id) : "reference=" + Uri.EscapeDataString(reference));

    /// <summary>Whatever is not understood keeps the poll going.</summary>
    public static DepositPollResult Judge(LudoMivelBackendResult result, string confirmed) =>
        new DepositReply(result.Success ? result.Body : "") switch
        {
            { IsSettled: true } => new(Terminal: true, Paid: true, confirmed),
            { IsTerminalFailure: true } reply => new(Terminal: true, Paid: false, reply.TerminalFailureMessage),
            _ => new(Terminal: false),
        };
}
