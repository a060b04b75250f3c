/*
 * Takes over one sheet seat's texts, face and country in Mirror, and turns its state into light
 * and motion in Animate. The badge's wording is the source of that state: Mirror derives IsWaiting
 * and the ring from it and notes in takenAt when the waiting ended. Animate only reads those two
 * and the clock, so it can run far more often than Mirror.
 */
namespace LudoMivel.Game;

/// <summary>One seat of the matching page. It breathes while it waits, and lights up when it is taken.</summary>
public sealed class MatchflowSeat
{
    const float ArrivalSeconds = 0.7f, BreathSeconds = 1.8f;

    static readonly Color Waits = Color.Hex("#FFDA79"), Arrives = Color.Hex("#7FF0B8");

    /// <summary>
    /// Infinitely long ago, so a seat that was never seen waiting starts with its arrival finished:
    /// no glow and full size.
    /// </summary>
    double takenAt = double.NegativeInfinity;

    public required Node Row { get; init; }
    public required Picture Glow { get; init; }
    public required MatchflowSearchRing Ring { get; init; }
    public required ProfileCardSurface Avatar { get; init; }
    public required Picture Photo { get; init; }
    public required Label Initials { get; init; }
    public required Label Name { get; init; }
    public required Label Subtitle { get; init; }
    public required Label Country { get; init; }
    public required TexturePicture Flag { get; init; }
    public required ProfileCardSurface BadgeFace { get; init; }
    public required Label Badge { get; init; }

    public bool IsWaiting { get; private set; }

    public bool IsOccupied =>
        Badge.Text.Equals("connected", StringComparison.OrdinalIgnoreCase)
        || Badge.Text.HoldsAny("join", "ready", "sync", "lock", "filled");

    /// <summary>
    /// The word "found" holds none of these, so a seat with that badge counts as taken.
    /// </summary>
    public static bool ReadsWaiting(string text) => text.HoldsAny("search", "wait", "looking", "find");

    internal void Mirror(SheetSeat native, string country)
    {
        (Name.Text, Subtitle.Text, Badge.Text) = (native.Name.Reads, native.Subtitle.Reads, native.BadgeText.Reads);
        Name.Verbatim = !SeatNames.IsGenericSeatIdentity(Name.Text);
        var waits = ReadsWaiting(Badge.Text);
        // Must come before IsWaiting is overwritten, since only the change from waiting to taken
        // starts the arrival.
        if (IsWaiting && !waits) takenAt = App.Clock.RealTime;
        IsWaiting = waits;
        Initials.Text = waits ? "?" : native.Initials.Reads.Or("?");
        var face = native.Photo is { IsActiveAndEnabled: true } photo ? photo.Sprite : null;
        LudoMivelAvatarRuntime.Apply(Photo, Initials, face);
        Country.Text = MatchflowReferenceView.CountryName(country);
        (Country.Node.Active, Subtitle.Node.Active) = (country != "", country == "");
        MatchflowFlags.Apply(Flag, country);
        Ring.Searching = Badge.Text.HoldsAny("search");
    }

    public void Animate()
    {
        // Runs from 0 to 1 at 0.9 seconds and back to 0 at 1.8. The remainder is taken in double,
        // before the cast, so a long uptime does not make the motion coarse.
        var breath = 0.5f - 0.5f * MathF.Cos((float)(App.Clock.RealTime % BreathSeconds) / BreathSeconds * MathF.Tau);
        var arrival = (float)Math.Min(1, (App.Clock.RealTime - takenAt) / ArrivalSeconds);
        Glow.Color = IsWaiting ? Waits.WithAlpha(0.1f + 0.24f * breath) : Arrives.WithAlpha(0.85f * (1 - arrival));
        // A new arrival starts at scale 0.4 and has reached 0.9625 at half time, so nearly all the
        // growth comes early.
        Avatar.Box.Scale = new(IsWaiting ? 1 : 1 - 0.6f * MathF.Pow(1 - arrival, 4));
    }
}
