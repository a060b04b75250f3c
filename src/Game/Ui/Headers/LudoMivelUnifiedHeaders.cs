/*
 * Install adds this component once per canvas and stores the headers that HeaderSearch finds at
 * that moment; later ones are not picked up. Apply then runs in late update and again before
 * drawing, to catch what moved in between. It shifts boxes only vertically on the screen, towards
 * lines measured from the safe top or from a moving sheet's upper edge. Align corrects by the
 * remaining distance, so repeated runs do not add up.
 */
namespace LudoMivel.Game;

/// <summary>Puts the titles of all panels on one line below the notch, with their buttons and subtitles.</summary>
[Single, Order(66000), Needs(typeof(Canvas))]
public sealed class LudoMivelUnifiedHeaders : Component, IBeforeDraw
{
    const float DesignWidth = 1080, RowCenterInset = 112, SubtitleCenterInset = 178;
    const float SummaryCenterInset = 236, SummaryHeight = 80, Tolerance = 0.1f;

    List<Header> headers = [];

    public IReadOnlyList<Header> Headers => headers;

    public static void Install(Canvas? canvas)
    {
        if (canvas == null || canvas.Get<LudoMivelUnifiedHeaders>() is not null) return;
        if (canvas.Node.Scene?.Name is SceneNames.Splash or SceneNames.Login or SceneNames.ProfileSetup) return;
        canvas.Node.Add<LudoMivelUnifiedHeaders>(line => line.headers = HeaderSearch.Below(canvas.Node)).Apply();
    }

    /// <summary>Whether an object is on a screen that places its header itself.</summary>
    public static bool HasAuthoredHeader(Node? node) => ScreenOwners.Owns(node, Styling.Header);

    void IBeforeDraw.BeforeDraw() => Apply();

    protected override void OnEnable() => BeforeDrawPass.Join(this);

    protected override void OnDisable() => BeforeDrawPass.Leave(this);

    protected override void OnLateUpdate() => Apply();

    void Apply()
    {
        if (Get<Canvas>() is not { Enabled: true }) return;
        // Turns design units into screen pixels: a screen 1440 wide gives 1.33, so the title row
        // is centred about 149 below the top.
        var (safeTop, unit) = (PhoneShape.Now.Safe.Max.Y, App.Screen.Width / DesignWidth);
        foreach (var header in headers)
        {
            if (!header.Heading.Node.IsActive || HasAuthoredHeader(header.Heading.Node)) continue;
            // A sheet's edge already includes its movement, so scrolling is added only to the safe
            // top.
            var top = header.MovingSheet.OrNull() is { } sheet
                ? sheet.ToScreen(new Vector2(0, sheet.Rect.Max.Y)).Y
                : safeTop + Scrolled(header);
            Align(header.Heading, top - RowCenterInset * unit);
            Align(header.Subtitle, top - SubtitleCenterInset * unit);
            foreach (var action in header.Actions) Align(action, top - RowCenterInset * unit);
            if (header.MatchSummary is not { Node.IsActive: true } summary) continue;
            var scale = MathF.Abs(summary.Place.M22);
            // The height is set in the summary's own units: a unit of 1.5 at scale 2 gives 60. A
            // scale near zero is left out, as the division would explode.
            if (scale > 0.0001f && MathF.Abs(summary.Height - SummaryHeight * unit / scale) > Tolerance)
                summary.SetHeight(SummaryHeight * unit / scale);
            Align(summary, top - SummaryCenterInset * unit);
        }
    }

    /// <summary>How far up the screen the content around a header has been scrolled.</summary>
    static float Scrolled(Header header)
    {
        if (header.Scroll.OrNull() is not { Content: { } content, Viewport: { } viewport } view) return 0;
        // A heading outside the scrolled content stays where it is.
        if (!header.Heading.Node.IsBelow(content.Node)) return 0;
        var hidden = Math.Max(0, content.Height - viewport.Height);
        // Position 1 is the top and gives 0. With content 3000 high, a viewport of 2000 and
        // position 0.25, 750 is scrolled away, then scaled to the screen.
        return hidden * (1 - Math.Clamp(view.VerticalPosition, 0, 1)) * content.Place.M22;
    }

    static void Align(Box? box, float line)
    {
        if (box is not { Node.IsActive: true, Parent: { } parent }) return;
        var middle = box.ToScreen(box.Rect.Center);
        if (MathF.Abs(middle.Y - line) < Tolerance) return;
        // Both points pass through the parent, so its scale is allowed for: under a scale of 2, 10
        // pixels become a shift of 5.
        box.Position += parent.FromScreen(middle with { Y = line }) - parent.FromScreen(middle);
    }
}
