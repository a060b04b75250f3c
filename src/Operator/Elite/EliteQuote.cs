namespace LudoMivel.Operator;

/// <summary>A price promised to one player for one entry, for a short while.</summary>
public sealed record EliteQuote(string Token, int PlayerId, int TemplateId, DateTimeOffset ExpiresAt, bool IsSpent);
