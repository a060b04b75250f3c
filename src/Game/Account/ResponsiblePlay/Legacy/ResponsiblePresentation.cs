/*
 * Lays its own headings, texts and positions over a ResponsibleReferenceView. In each late update
 * Apply finds out which page is open, sets its titles, stacks the overview and, inside the
 * details, arranges the safety blocks and restyles the controls. BeforeDraw then sets the
 * typography and the support button again. Two flags steer the result: excludes picks the break or
 * the exclusion layout, and premiumDashboard picks the measures and wording.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Titles and stacks the pages of a <see cref="ResponsibleReferenceView"/> anew. <see cref="ResponsibleHtmlPage"/>
/// replaced it; shown in "Legacy.Responsible.Redesign" and "Legacy.Responsible.Dashboard".
/// </summary>
[Order(65630)]
public sealed class ResponsiblePresentation : Component, IBeforeDraw
{
    const float Sides = 40;

    static readonly Color Body = Color.Hex("#AAC1D8"), SubtitleInk = Color.Hex("#AAC5DC");

    static readonly SurfaceLook SupportLook = new(Color.Hex("#18314E"), Color.Hex("#0A182B"), Color.Hex("#48688E"), 0);

    /// <summary>
    /// In Dashboard the first exclusion block ends at 414 + 256 = 670, 28 above the second at 698.
    /// In Plain it ends at 324 + 116 = 440, just where the second begins.
    /// </summary>
    static readonly Measures Dashboard = new(350, 414, 698, 256, 264, 972, 1248),
        Plain = new(260, 324, 440, 116, 116, 456, 592);

    [MayBeEmpty] public ResponsibleReferenceView? view;
    [MayBeEmpty] public Label? heading, subtitle, safetyTitle, safetyCopy, reminderNote, reminderLabel;
    [MayBeEmpty] public Label? supportHeading, supportCaption, footerLabel;
    [MayBeEmpty] public ScrollView? overviewScroll;
    [MayBeEmpty] public Box? coolLabel, coolRow, excludeLabel, excludeA, excludeB, safetyWarning;
    [MayBeEmpty] public Button? supportAction, headerSupport;
    [MayBeEmpty] public HomeReferenceSurface? supportFace;
    [MayBeEmpty] public Label[] cleanHeadings = [], cleanBodies = [];
    [MayBeEmpty] public Box[] overviewRows = [];
    /// <summary>
    /// Paired with overviewRows by index; LayOutRows stops at the end of the shorter array.
    /// </summary>
    public float[] heights = [];
    public bool premiumDashboard;

    /// <summary>
    /// Set by the break and exclusion buttons, and read by the next Apply to choose between the two
    /// safety layouts.
    /// </summary>
    bool excludes;

    Measures Sizes => premiumDashboard ? Dashboard : Plain;

    public void Break() => excludes = false;

    public void Exclude() => excludes = true;

    public void OpenSupport() => LudoMivelWebSupportCenterLauncher.OpenHome();

    public void Apply()
    {
        if (view == null) return;
        var inDetails = view.details.Active;
        // A section counts only while the details are open, so one left active behind the overview
        // does not choose the heading.
        var (inSafety, inReminders) = (inDetails && view.safety is { Node.Active: true },
            inDetails && view.reality is { Node.Active: true });
        view.detailBack?.Node.Active = false;
        view.detailHeading?.Node.Active = false;
        // The overview takes 0, safety 3 or, with excludes, 4, reminders 2 and other details 1.
        // Safety is tested before reminders, so it wins if both are active.
        var (title, line) = ResponsibleHtmlPage.Headings[
            !inDetails ? 0 : inSafety ? excludes ? 4 : 3 : inReminders ? 2 : 1];
        // Outside safety the view's own detail heading supplies the words, although its node was
        // switched off above.
        heading?.Text = inDetails && !inSafety ? view.detailHeading?.Text ?? title : title;
        subtitle?.Color = SubtitleInk;
        subtitle?.Text = premiumDashboard ? line
            : !inDetails ? "Set boundaries. Keep play balanced."
            : inSafety ? "Choose a period that is right for you" : "Your choices, your control";
        StackOverview();
        footerLabel?.Node.Active = !inDetails;
        footerLabel?.Text = "18+ · Play responsibly";
        reminderNote?.Node.Active = inReminders;
        // The overview is finished here; the rest concerns the details alone.
        if (!inDetails) return;

        var save = inReminders ? "Save preferences" : "Save limits";
        if (inSafety) LayOutSafety();
        reminderLabel?.Text = save;
        if (premiumDashboard) view.save?.Node.FirstText?.Text = save;
        foreach (var control in view.controls)
        {
            control.Face.Depth = 0.32f;
            // Danger controls get the navy colours in each late update, so a restyling by the view
            // does not last.
            if (control.Style == ResponsibleReferenceView.ControlStyle.Danger)
                (control.Face.Top, control.Face.Bottom) = (AppVisualPalette.NavyTop, AppVisualPalette.NavyBottom);
        }
        // The row must be as tall as what LayOutSafety places in it, so both choose by excludes.
        view.StackDetails(gap: 18, safetyHeight: excludes ? Sizes.ExclusionRow : Sizes.BreakRow);
        view.nativeScroll?.Enabled = true;
    }

    public void CleanTypography()
    {
        // The method is public, so it may be called while this component is disabled, and must
        // then leave the view's own look alone.
        if (!IsActiveAndEnabled) return;
        foreach (var text in cleanHeadings) Clean(text, 700, Color.White);
        foreach (var text in cleanBodies)
            Clean(text, 400, text.Node.Name.Contains("Eyebrow") ? AppVisualPalette.GoldRim : Body);
    }

    public void RepairSupport()
    {
        if (!IsActiveAndEnabled || supportAction == null || supportFace == null) return;
        // Of the graphics found here only supportFace stays enabled, so no other one shows over or
        // under it.
        foreach (var own in supportAction.Node.All<Graphic>()) own.Enabled = own == supportFace;
        supportFace.Paint(SupportLook);
        (supportFace.Node.Active, supportFace.Enabled, supportFace.TakesHits) = (true, true, true);
        (supportFace.Color, supportFace.Depth) = (Color.White, 0.35f);
        (supportAction.TargetGraphic, supportAction.ShowsState) = (supportFace, false);
        if (supportHeading is { } first) (first.Node.Active, first.Color) = (true, Color.White);
        if (supportCaption is { } second) (second.Node.Active, second.Color) = (true, Body);
    }

    public void BeforeDraw()
    {
        CleanTypography();
        RepairSupport();
    }

    protected override void OnStart()
    {
        // These handlers stay until OnDestroy, so excludes follows the buttons even while the
        // component is disabled.
        headerSupport?.Clicked.Add(OpenSupport);
        view?.breakButton?.Clicked.Add(Break);
        view?.exclusionButton?.Clicked.Add(Exclude);
    }

    protected override void OnEnable() => BeforeDrawPass.Join(this);

    protected override void OnLateUpdate() => Apply();

    protected override void OnDisable() => BeforeDrawPass.Leave(this);

    protected override void OnDestroy()
    {
        headerSupport?.Clicked.Remove(OpenSupport);
        view?.breakButton?.Clicked.Remove(Break);
        view?.exclusionButton?.Clicked.Remove(Exclude);
    }

    static void Clean(Label text, int weight, Color color)
    {
        (text.Font, text.FontStyle) = (AppVisualTypography.Font, weight > 400 ? FontStyle.Bold : default);
        (text.Weight, text.Color, text.HasGradient) = (weight, color, false);
    }

    /// <summary>
    /// A hidden block is pinned as well, so it is in place when it is shown; a missing block is
    /// skipped altogether.
    /// </summary>
    static void Block(Box? block, bool isShown, float top, float height) =>
        block?.Pin(Sides, Sides, top, height).Node.Active = isShown;

    void StackOverview()
    {
        if (overviewScroll is not { Viewport: { } viewport, Content: { } content }) return;
        // The dashboard's grid is made for exactly six rows; any other count falls back to plain
        // stacking.
        var total = premiumDashboard && overviewRows.Length == 6 ? LayOutDashboard() : LayOutRows();
        // The content is at least as tall as the viewport and scrolls only when the rows need
        // more: 1442 scrolls in a viewport of 1200, but not in one of 1600.
        content.SetHeight(Math.Max(total, viewport.Height));
        (overviewScroll.Enabled, overviewScroll.Horizontal, overviewScroll.Vertical) =
            (true, false, total > viewport.Height);
    }

    /// <summary>
    /// Places one wide card, four in two columns and one wide card, with gaps of 28. The tops
    /// follow from the heights: 390 + 28 = 418, 418 + 396 + 28 = 842, 842 + 396 + 28 = 1266, and
    /// 1266 + 176 = 1442 is the total.
    /// </summary>
    float LayOutDashboard()
    {
        overviewRows[0].Pin(0, 0, 0, 390);
        for (var i = 0; i < 4; i++)
        {
            // The columns span 0 to 0.488 and 0.512 to 1 of the width, which leaves 0.024 between
            // them.
            var left = i % 2 * 0.512f;
            overviewRows[i + 1].Span(new(left, 1), new(left + 0.488f, 1), Anchor.Top)
                .Put(new(0, i < 2 ? -418 : -842), new(0, 396));
        }
        overviewRows[5].Pin(0, 0, 1266, 176);
        return 1442;
    }

    float LayOutRows()
    {
        const float Gap = 22;
        var y = 0f;
        // The index moves on in the loop's last clause, after the body has used it. Heights of 100
        // and 50 put the rows at 0 and 122 and leave y at 194.
        for (var i = 0; i < Math.Min(overviewRows.Length, heights.Length); y += heights[i++] + Gap)
            overviewRows[i].Pin(0, 0, y, heights[i]);
        // Takes off the gap after the last row, so 194 gives 172; with no rows the result is 0,
        // not -22.
        return Math.Max(0, y - Gap);
    }

    void LayOutSafety()
    {
        Block(coolLabel, !excludes, Sizes.Label, 44);
        Block(coolRow, !excludes, Sizes.First, Sizes.BreakBlock);
        Block(excludeLabel, excludes, Sizes.Label, 44);
        Block(excludeA, excludes, Sizes.First, Sizes.ExclusionBlock);
        Block(excludeB, excludes, Sizes.Second, Sizes.ExclusionBlock);
        // In the dashboard's measures the warning ends 36 above the end of its row: 726 + 210 =
        // 936 of 972, and 1002 + 210 = 1212 of 1248.
        safetyWarning?.Pin(Sides, Sides, excludes ? 1002 : 726, 210);
        safetyTitle?.Text = excludes ? "Give yourself space." : "A little time away.";
        // The plain page keeps whatever safety copy it already has.
        if (!premiumDashboard) return;
        safetyCopy?.Text = excludes
            ? "Choose a longer period away from paid play. Review your choice carefully before confirming."
            : "Choose a short break from paid play. Take the time you need, then return at your own pace.";
    }

    /// <summary>The safety page: the tops of its label and blocks, the blocks' heights, and its own.</summary>
    sealed record Measures(float Label, float First, float Second, float ExclusionBlock, float BreakBlock,
        float BreakRow, float ExclusionRow);
}
