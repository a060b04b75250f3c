namespace LudoMivel.Game;

/// <summary>The parts of a winner's card that the pop-up writes and wires, whoever built it.</summary>
public sealed record WinnerView(
    Node Card, Picture Photo, Label Initial, Label Eyebrow, Label Title, Label Player, Label Score, Label Prize,
    Button Home)
{
    public Button? Close { get; init; }
    public Button? Leaderboard { get; init; }

    /// <summary>The small print, where a leaderboard that does not open is explained.</summary>
    public Label? Fine { get; init; }

    /// <summary>Writes the card's own words over the pop-up's.</summary>
    public Action<Announcement>? Bind { get; init; }

    public Action<bool>? SetPresented { get; init; }
}
