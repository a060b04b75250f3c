namespace LudoMivel.Game.Legacy.Wyvorn;

/// <summary>The match as the older watchdog knows it. No code writes it, and nobody ever takes a seat in it.</summary>
public sealed class LudoMatchState : Component
{
    public static LudoMatchState? Instance { get => field.OrNull(); private set; }

    public int MatchStarted { get; set; }
    public int MatchEnded { get; set; }

    public static bool IsSeatExpected(int seat) => seat is 1 or 2;
    public static bool IsSeatRegistered(int seat) => false;
    public static bool IsSeatReady(int seat) => false;

    protected override void OnWake() => Instance = this;
}
