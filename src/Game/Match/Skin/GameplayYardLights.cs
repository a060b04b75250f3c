namespace LudoMivel.Game;

/// <summary>Lights up the yard whose turn it is and darkens those that nobody plays.</summary>
public sealed class GameplayYardLights : Component
{
    const float Dimmest = 0.45f, SecondsPerBreath = 1.4f;

    /// <summary>For seats 1 to 4.</summary>
    public IReadOnlyList<(Picture Light, Picture Shade, GameplayTokenUI[] Tokens)> Yards { get; set; } = [];

    protected override void OnLateUpdate()
    {
        var turn = LudoMatchState.Instance is { CanReadNetworkedState: true, MatchStarted: 1, MatchEnded: not 1 } match
            ? match.CurrentTurnSeat
            : 0;
        var breath = (1 + MathF.Sin((float)App.Clock.Time * MathF.Tau / SecondsPerBreath)) / 2;
        for (var seat = 1; seat <= Yards.Count; seat++)
        {
            var (light, shade, tokens) = Yards[seat - 1];
            shade.Enabled = !Array.Exists(tokens, token => token.IsShown);
            light.Enabled = seat == turn;
            if (seat == turn) light.Color = Color.White.WithAlpha(Dimmest + (1 - Dimmest) * breath);
        }
    }
}
