/*
 * Copies what the sheet's labels and seats read onto this page about ten times a second, and
 * places the page. OnLateUpdate drives it: once next has passed it mirrors and then lays out, and
 * with Prototype enabled it also animates in each frame. Enabling or resizing the view zeroes
 * next, so the following late update refreshes without waiting. Prototype.Enabled decides who
 * places the page, whether the view claims a screen, and whether Mirror writes the heading, entry
 * line and bar.
 */
using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;

namespace LudoMivel.Game;

/// <summary>The page on which the player watches the seats fill. It mirrors the sheet that lies below it.</summary>
[Single, Order(40000)]
public sealed partial class MatchflowReferenceView : Component, IScreenOwner
{
    const double MirrorSeconds = 0.1;

    double next;
    /// <summary>
    /// Looked up once, on the first mirror, and kept from then on. Mirror skips a seat whose entry
    /// is null.
    /// </summary>
    SheetSeat?[]? nativeSeats;

    /// <summary>Places everything; switched off, only the seats are placed, by shares of their list.</summary>
    public MatchFlowPrototypeLayout Prototype { get; set; } = null!;

    public Label NativeTitle { get; set; } = null!;
    public Label NativeTimer { get; set; } = null!;
    public Label NativeStatus { get; set; } = null!;
    public Label NativeDescription { get; set; } = null!;
    public Box NativeProgress { get; set; } = null!;

    public Label Title { get; set; } = null!;

    /// <summary>The layout's caption replaces it.</summary>
    public Label Subtitle { get; set; } = null!;

    public Label Timer { get; set; } = null!;
    public Label Status { get; set; } = null!;
    public Label Description { get; set; } = null!;
    public Label EntryDetails { get; set; } = null!;
    public Label Versus { get; set; } = null!;
    public Box Progress { get; set; } = null!;
    public Button Cancel { get; set; } = null!;
    public MatchflowSeat[] Seats { get; set; } = [];

    /// <summary>
    /// The property pattern also covers a Prototype that is not set, so the screen can be asked for
    /// before the page is wired.
    /// </summary>
    ScreenKind IScreenOwner.Screen => Prototype is { Enabled: true } ? ScreenKind.MatchFlow : ScreenKind.None;

    /// <summary>Spans a rectangle over shares of its parent.</summary>
    public static void Put(Box? rect, float x, float y, float width, float height) =>
        rect?.Node.Spanning(x, y, x + width, y + height);

    /// <summary>
    /// A missing source blanks the target instead of leaving its old text; a missing target is
    /// passed over.
    /// </summary>
    public static void Copy(Label? source, Label? target) => target.OrNull()?.Text = source.OrNull()?.Text ?? "";

    public static Label? FindText(Node parent, string name) =>
        parent.AllBelow<Label>(inactive: true).Find(text => text.Node.Name == name);

    public static string CountryName(string code) => code == "" ? "" : Countries.NameOf(code);

    public void Layout(bool arena)
    {
        if (Prototype.Enabled) Prototype.Apply(this);
        else LayOutByShares(arena);
    }

    Font? IScreenOwner.FontFor(Label text) => Prototype.FontFor(text);

    protected override void OnEnable() => next = 0;

    protected override void OnResized() => next = 0;

    protected override void OnLateUpdate()
    {
        if (App.Clock.RealTime >= next)
        {
            // Counted from now and not from the last due time, so a long frame is not followed by
            // a burst of catching up.
            next = App.Clock.RealTime + MirrorSeconds;
            Mirror(DisplayMode);
            Layout(DisplayMode.IsArena);
        }
        if (Prototype.Enabled) Prototype.Animate(this);
    }

    void Mirror(FlowMode mode)
    {
        Copy(NativeTimer, Timer);
        Copy(NativeStatus, Status);
        Copy(NativeDescription, Description);
        nativeSeats ??= [.. Seats.Select((_, index) => SheetSeat.At(Node.Parent, index))];
        // Needs at least mode.Seats entries in Seats, because nativeSeats is built with the same
        // length.
        for (var index = 0; index < mode.Seats; index++)
            if (nativeSeats[index] is { } native)
                Seats[index].Mirror(native, LudoMivelAAAMatchFlowLiveRoster.GetDisplayCountry(mode, index));

        // Once the seats are locked there is nothing to cancel, unless the queue asks for it.
        Cancel.Node.Active = App.Scenes.Active?.Name != SceneNames.Gameplay
            && (!LudoMivelAAAMatchFlowLiveRoster.HasMatchedAuthority(mode) || Description.Text.HoldsAny("cancel"));
        if (Prototype.Enabled) return;
        Title.Text = mode.IsArena ? "Arena" : "Duel";
        Copy(NativeTitle, Subtitle);
        EntryDetails.Text = $"Entry {DisplayEntry.Or("—")}   |   {(mode.IsArena ? 10 : 5)} min";
        // The right anchor of the sheet's fill becomes the bar's width: 0.42 there covers 42
        // percent of the parent here. The clamp keeps the bar inside its track.
        Put(Progress, 0, 0, Math.Clamp(NativeProgress.AnchorMax.X, 0, 1), 1);
    }
}
