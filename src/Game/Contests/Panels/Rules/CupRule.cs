namespace LudoMivel.Game;

/// <summary>One rule as its row and its drawer tell it.</summary>
/// <param name="Button">What its row is called between "Rule" and "Button".</param>
public sealed record CupRule(
    string Id, string Button, string Kicker, string Title, string Summary,
    (string Label, string Value) First, (string Label, string Value) Second, string Body);
