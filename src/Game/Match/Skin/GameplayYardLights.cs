using LudoMivel.Engine;

namespace LudoMivel.Game;

/// <summary>Lights up the yard whose turn it is, so that a glance at the board tells.</summary>
public sealed class GameplayYardLights : Component
{
    const float Dimmest = 0.45f, SecondsPerBreath = 1.4f;

    /// <summary>For seats 1 to 4.</summary>
    public IReadOnlyList<Picture> Yards { get; set; } = [];

    protected override void OnLateUpdate()
    {
        var turn = LudoMatchState.Instance is { CanReadNetworkedState: true, MatchStarted: 1, MatchEnded: not 1 } match ? match.CurrentTurnSeat : 0;
        var breath = (1 + MathF.Sin((float)App.Clock.Time * MathF.Tau / SecondsPerBreath)) / 2;
        for (var seat = 1; seat <= Yards.Count; seat++)
        {
            Yards[seat - 1].Enabled = seat == turn;
            if (seat == turn) Yards[seat - 1].Color = Color.White.WithAlpha(Dimmest + (1 - Dimmest) * breath);
        }
    }
}
