namespace LudoMivel.Game;

/// <summary>Running text, in the markup of labels. The id of a link is its place in <paramref name="Links"/>.</summary>
public sealed record PageText(string Markup, IReadOnlyList<Uri> Links);
