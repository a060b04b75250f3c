namespace LudoMivel.Game;

/// <summary>All that the review sheet says, from the top down.</summary>
public sealed record ReviewTexts(string Title, string Subtitle, string Method, string Destination, string Amount,
    string Fee, string Net, string ConfirmLabel);
