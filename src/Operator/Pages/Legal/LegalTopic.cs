namespace LudoMivel.Operator;

/// <summary>One page of the legal site, in one language.</summary>
sealed record LegalTopic(string Key, string Title, string Summary, Html Text);
