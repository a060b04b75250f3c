using System.Numerics;
using LudoMivel.Engine;

namespace LudoMivel.Game;

/// <summary>Fits the board to its slot and says in words whose turn it is and what to do.</summary>
public sealed class GameplayReferenceView : Component
{
    const float BoardUnits = 1000;

    public Node? BoardSlot { get; set; }
    public Node? BoardScaler { get; set; }
    public Label? Status { get; set; }
    [MayBeEmpty] public GameplaySessionLauncher? Launcher { get; set; }

    protected override void OnWake() => Launcher = Launcher.OrNull() ?? Find.First<GameplaySessionLauncher>();

    protected override void OnLateUpdate()
    {
        var slot = BoardSlot!.Box.Size;
        BoardScaler!.Box.Scale = new Vector2(Math.Min(slot.X, slot.Y) / BoardUnits);
        Status!.Text = Describe(LudoMatchState.Instance);
    }

    string Describe(LudoMatchState? match)
    {
        if (match is not { CanReadNetworkedState: true }) return "Connecting to your match…";
        if (match.MatchEnded == 1) return "Match complete";
        if (match.MatchStarted != 1) return "Getting ready…";
        var seat = Launcher.OrNull() is { HasPlayableSeat: true } launcher ? launcher.LocalLogicalSeat : GameplaySessionData.LocalSeatNo;
        if (seat != match.CurrentTurnSeat) return "Opponent’s turn";
        return match.DiceValue != 0 ? "Your turn — choose a token" : "Your turn — roll the dice";
    }
}
