using System.Globalization;

namespace LudoMivel.Game;

/// <summary>
/// Captions the match screen with the mode, the entry and whose turn it is, and fits the board to its slot.
/// </summary>
public sealed class GameplayReferenceView : Component
{
    const float BoardUnits = 1000;

    Vector2 lastSize;
    Caption? shown;
    GameplaySessionLauncher? launcher;
    GameplayNetworkUiBridge? board;

    /// <summary>What the captions were made from.</summary>
    readonly record struct Caption(bool HasMatch, string Currency, decimal Entry, bool IsArena, string Run);

    public Node? BoardSlot { get; set; }
    public Node? BoardScaler { get; set; }
    [MayBeEmpty] public Label? ModeCaption { get; set; }
    [MayBeEmpty] public Label? EntryCaption { get; set; }
    public Label? Status { get; set; }
    [MayBeEmpty] public Node? DisabledBack { get; set; }

    protected override void OnEnable() => (launcher, board) = (
        Find.First<GameplaySessionLauncher>(inactive: true), Find.First<GameplayNetworkUiBridge>(inactive: true));

    protected override void OnLateUpdate()
    {
        if (DisabledBack != null) DisabledBack.Active = false;
        FitBoard();
        WriteCaptions();
        if (Status != null) Status.Text = StatusText;
    }

    void FitBoard()
    {
        if (BoardSlot == null || BoardScaler == null || BoardSlot.Box.Size == lastSize) return;
        lastSize = BoardSlot.Box.Size;
        BoardScaler.Box.Scale = new Vector2(Math.Min(lastSize.X, lastSize.Y) / BoardUnits);
    }

    void WriteCaptions()
    {
        var isArena = GameplaySessionData.MaxPlayers >= 4
            || GameplaySessionData.Mode.Contains("arena", StringComparison.OrdinalIgnoreCase);
        var run = GlobalCombatSessionData.HasData && !GlobalCombatSessionData.IsLocalCup
            ? "GLOBAL COMBAT"
            : LocalCupSessionData.HasData ? "CUP RUN" : "";
        var caption = new Caption(GameplaySessionData.HasData, GameplaySessionData.Currency,
            GameplaySessionData.EntryFeeAmount, isArena, run);
        if (shown == caption) return;
        shown = caption;
        if (ModeCaption != null) ModeCaption.Text = run != "" ? run : isArena ? "ARENA" : "DUEL";
        if (EntryCaption != null) EntryCaption.Text = EntryText(caption);
    }

    static string EntryText(Caption caption)
    {
        if (!caption.HasMatch) return "Waiting for match session";
        var entry = string.Create(CultureInfo.InvariantCulture, $"Entry {caption.Currency} {caption.Entry:N2}");
        return caption.Run != "" ? entry : entry + (caption.IsArena ? " · 4 players" : " · 2 players");
    }

    string StatusText => LudoMatchState.Instance switch
    {
        // A match that was left is forgotten before home is there.
        not { CanReadNetworkedState: true } when GameplaySessionData.HasData && !EndedMatch.IsCurrentMatchKnownEnded =>
            "Connecting to your match…",
        not { CanReadNetworkedState: true } => "Match complete",
        { IsStanding: true } => "The game is waiting. Nobody loses a turn.",
        // The match has gone on by then, and would tell what the dice is about to show.
        _ when board is { IsOwnDiceRolling: true } => "Your turn — roll the dice",
        { MatchEnded: 1 } => "Match complete",
        not { MatchStarted: 1 } => "Getting ready…",
        var match when match.CurrentTurnSeat != LocalSeat => "Opponent’s turn",
        { IsWon: true } => "Everyone else has left. You have won!",
        { DiceValue: not 0 } => "Your turn — choose a token",
        _ => "Your turn — roll the dice",
    };

    int LocalSeat =>
        launcher.OrNull() is { LocalLogicalSeat: > 0 and var seat } ? seat : GameplaySessionData.LocalSeatNo;
}
