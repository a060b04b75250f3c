using LudoMivel.Engine;

namespace LudoMivel.Game;

/// <summary>Decorates a seat's panel: it lights up in the seat's colour on its turn, and counts the seconds; its player's country.</summary>
public sealed class GameplayReferenceSeat : Component
{
    const double IdentityEvery = 0.25;

    const float DimDice = 0.45f;

    double nextIdentity;
    int shownSeconds = int.MinValue;

    public GameplaySeatUI? Seat { get; set; }
    public GameplayNetworkUiBridge? Bridge { get; set; }
    public HomeReferenceSurface? Surface { get; set; }
    public HomeReferenceSurface? AvatarRing { get; set; }

    /// <summary>Shown while it is the seat's turn.</summary>
    public Node? TurnMarker { get; set; }

    /// <summary>Around the dice while a tap would roll it.</summary>
    public Node? RollHint { get; set; }
    public Label? Seconds { get; set; }
    public Label? Country { get; set; }

    protected override void OnLateUpdate()
    {
        var isOnTurn = TurnMarker is { IsActive: true };
        var seat = Bridge!.ReferenceLogicalSeat(Seat);
        Surface!.Rim = isOnTurn ? AppVisualPalette.GoldRim : AppVisualPalette.BlueRim;
        Surface.Top = isOnTurn ? SeatColors.PlateTop(seat) : AppVisualPalette.NavyTop;
        Surface.Bottom = isOnTurn ? SeatColors.PlateBottom(seat) : AppVisualPalette.NavyBottom;
        RollHint!.Active = Seat!.DiceButton!.Interactable;
        Seat.DiceImage!.Color = Color.White.WithAlpha(isOnTurn || Seat.IsDiceInPlay ? 1 : DimDice);
        ShowSeconds(isOnTurn && LudoMatchState.Instance is { CanReadNetworkedState: true } match ? match.GetTurnTimeLeftSeconds() : -1);
        if (App.Clock.UnscaledTime < nextIdentity) return;
        nextIdentity = App.Clock.UnscaledTime + IdentityEvery;
        AvatarRing!.Top = AvatarRing.Bottom = SeatColors.Ring(seat);
        Country!.Text = CountryOf(seat);
    }

    void ShowSeconds(int seconds)
    {
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        Seconds!.Text = seconds < 0 ? "" : $"{seconds}s";
        Seconds.Node.Parent!.Active = seconds >= 0;
    }

    static string CountryOf(int seat)
    {
        foreach (var player in GameplaySessionData.Players)
            if (SeatNumbers.SeatOf(player) == seat) return player.country_code?.Trim().ToUpperInvariant() ?? "";
        return "";
    }
}
