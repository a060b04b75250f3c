namespace LudoMivel.Operator;

/// <summary>A browser that has asked to be linked to an account.</summary>
public sealed record BrowserLink(int Id, string Code, string Label, BrowserLink.States State, int? PlayerId,
    DateTimeOffset CreatedAt, DateTimeOffset ExpiresAt)
{
    public enum States { Waiting, Linked, Denied, Revoked }
}
