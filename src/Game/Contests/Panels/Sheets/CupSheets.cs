/*
 * Slides one sheet at a time up over a scrim, and back down. Open puts any earlier sheet away at
 * once, places the new one below its resting place and starts Slide; Close runs Slide the other
 * way and ends in PutAway. If the panel is inactive, Open stores the id, and OpenPending opens it
 * later. The fields open, OpenId and slide describe the current sheet and are reset or replaced
 * together, so changes should go through Open and Close.
 */
namespace LudoMivel.Game;

/// <summary>The leaderboard and information sheets of a contest's panel, which slide up over a scrim.</summary>
public sealed class CupSheets(CupPanelController panel)
{
    const float Scale = 980 / 402f, SidePad = 10 * Scale, UsualInset = 168, Hidden = 32, Dim = 0.58f;
    const float SlideIn = 0.3f, SlideOut = 0.85f * SlideIn, Lowest = 520, LeastRoom = 720;

    /// <summary>
    /// Each sheet's height before clamping. Open overwrites the box's size, so reading it again
    /// would take an earlier clamped height for the wanted one.
    /// </summary>
    readonly Dictionary<Node, float> heights = [];
    Node? open;
    Routine? slide;
    string pending = "";

    /// <summary>Empty while none is open.</summary>
    public string OpenId { get; private set; } = "";

    /// <summary>
    /// Kept once found. The panel's own child comes first, then the lobby's, which is skipped in
    /// baked scene mode.
    /// </summary>
    internal Node? Overlay => field = field.OrNull() ?? panel.Node.MaybeChild(panel.Kind["SheetOverlay"])
        ?? (panel.BakedSceneMode ? null : HomeLobby.Current?.Node.MaybeChild(panel.Kind["SheetOverlay"]));

    /// <summary>
    /// Where a sheet's lower edge rests: the top of the lobby's bottom bar, so a bar 150 high at Y
    /// 24 gives 174. Without an active bar it is 168.
    /// </summary>
    static float BottomInset => HomeLobby.Current?.Node.MaybeChild("BottomNav") is { IsActive: true } bar
        ? bar.Box.Height + bar.Box.Position.Y
        : UsualInset;

    public static bool IsLeaderboard(string id) => id is "CupLeaderboardSheet" or "CombatLeaderboardSheet";

    public static bool IsInfo(string id) => id is "CupInfoSheet" or "CombatInfoSheet";

    public static void ScrollToTop(Node? sheet)
    {
        if (sheet?.GetBelow<ScrollView>(inactive: true) is not { Content: { } content } scroll) return;
        Layout.Rebuild(content);
        scroll.VerticalPosition = 1;
    }

    /// <summary>Gives an overlay a layer of its own, so many steps above the one that it lies in.</summary>
    public static void Raise(Node overlay, int steps, int otherwise = CanvasOrders.Route)
    {
        // Finds the nearest canvas above with an order of its own. If that is 100, 20 steps give
        // 120; if there is none, otherwise is the base.
        var below = overlay.Parent?.SelfAndAbove().Select(above => above.Get<Canvas>())
            .FirstOrDefault(canvas => canvas is { HasOwnOrder: true });
        var own = overlay.GetOrAdd<Canvas>();
        (own.HasOwnOrder, own.Order) = (true, (below?.Order ?? otherwise) + steps);
        overlay.GetOrAdd<HitTester>();
        overlay.MoveLast();
    }

    public void Open(string id)
    {
        var part = IsLeaderboard(id) ? "LeaderboardSheet" : IsInfo(id) ? "InfoSheet" : null;
        if (part is null || panel.Part(part) is not { } sheet) return;
        // A routine cannot run on an inactive panel, so the request waits. A later one replaces
        // it.
        if (!panel.IsActiveAndEnabled)
        {
            pending = id;
            return;
        }
        Close(atOnce: true);
        (open, OpenId, sheet.Active) = (sheet, id, true);
        if (Overlay is { } overlay) Raise(overlay, 20);
        ShowScrim(true);
        sheet.MoveLast();

        var authored = sheet.Box.SizeDelta.Y;
        // Scale is about 2.44, so an unset height becomes about 2877 for information and 1511 for
        // the leaderboard.
        heights.TryAdd(sheet, authored > 1 ? authored : Scale * (IsInfo(id) ? 1180 : 620));
        var inset = BottomInset;
        // With a panel 2000 high and an inset of 168 the limit is 1820, so the information sheet
        // shrinks to that. LeastRoom keeps the upper limit above Lowest, as Clamp requires.
        var height = Math.Clamp(heights[sheet], Lowest, Math.Max(panel.Box.Height - inset - 12, LeastRoom));
        var box = sheet.Box;
        (box.AnchorMin, box.AnchorMax, box.Pivot) = (Anchor.BottomLeft, Anchor.BottomRight, Anchor.Bottom);
        (box.SizeDelta, box.Position) = (new(-2 * SidePad, height), new(0, inset - height - Hidden));
        ScrollToTop(sheet);
        slide = panel.Run(Slide(box, inset, SlideIn, isClosing: false));
    }

    /// <summary>
    /// Stops a running slide first, so that two never move the same sheet. OpenId keeps its value
    /// until the slide out has ended.
    /// </summary>
    public void Close(bool atOnce = false)
    {
        slide?.Stop();
        if (atOnce || open == null || !panel.IsActiveAndEnabled) PutAway();
        else slide = panel.Run(Slide(open.Box, Below(open.Box), SlideOut, isClosing: true));

        static float Below(Box sheet) => sheet.Position.Y - sheet.Height - Hidden;
    }

    /// <summary>Opens the sheet that was asked for while the panel was inactive.</summary>
    internal void OpenPending()
    {
        (var id, pending) = (pending, "");
        // With nothing pending the id is empty, and Open ignores it.
        Open(id);
    }

    IEnumerator Slide(Box sheet, float to, float seconds, bool isClosing)
    {
        var (from, scrim) = (sheet.Position.Y, panel.Part("PanelScrim"));
        for (var time = 0f; time < seconds;)
        {
            yield return null;
            // Unscaled time keeps the sheet moving while the game's time is slowed or stopped.
            time += App.Clock.UnscaledStep;
            var way = Ease.OutWithin(time / seconds);
            sheet.Position = new(0, float.Lerp(from, to, way));
            PanelTools.Recolor(scrim, Color.Black.WithAlpha(Dim * (isClosing ? 1 - way : way)));
        }
        if (isClosing) PutAway();
    }

    void PutAway()
    {
        (open, OpenId) = (null, "");
        panel.Part("LeaderboardSheet")?.Active = false;
        panel.Part("InfoSheet")?.Active = false;
        ShowScrim(false);
    }

    void ShowScrim(bool shown)
    {
        var scrim = panel.Part("PanelScrim");
        Overlay?.Active = shown;
        scrim?.Active = shown;
        PanelTools.Recolor(scrim, Color.Clear);
        // The panel still counts as covered while the start overlay shows, even with the sheets
        // gone.
        panel.OnCovered(shown || panel.StartOverlay.IsShowing);
    }
}
