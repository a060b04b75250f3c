using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// The details as one page of sections, which ResponsibleHtmlPage replaced; shown in the "Legacy.Responsible" scenes.
public sealed partial class ResponsibleReferenceView
{
    /// <summary>One section at a time, placed and painted from here; without it a column that scrolls.</summary>
    public bool polishedDetails;

    [MayBeEmpty] public ScrollView? nativeScroll;
    [MayBeEmpty] public LudoMivelAAASettingsResponsiblePlayController? state;
    [MayBeEmpty] public Label? detailHeading, statusCopy, noteCopy, confirmTitle, confirmBody;
    [MayBeEmpty] public Box? limits, reality, safety, activity, status, note, marketingThumb;
    [MayBeEmpty] public Box? confirmRoot, confirmCard, confirmActions;
    [MayBeEmpty] public Button? limitsButton, realityButton, breakButton, exclusionButton, detailBack;
    [MayBeEmpty] public Button? save, history, marketing;
    [MayBeEmpty] public HomeReferenceSurface? marketingTrack;
    [MayBeEmpty] public Box[] detailRows = [];
    public float[] rowHeights = [];
    [MayBeEmpty] public InputField[] detailInputs = [];
    [MayBeEmpty] public HomeReferenceSurface[] inputFaces = [];
    public Control[] controls = [];

    (Vector2 Viewport, string? Status, string? Note)? fitted;

    public enum ControlStyle { Navy, Gold, Danger, Reminder }

    public void OpenDetails(Box? target, string title)
    {
        OpenDetails();
        detailHeading?.Text = title;
        if (polishedDetails)
        {
            foreach (var section in (Box?[])[limits, reality, safety]) section?.Node.Active = section == target;
            activity?.Node.Active = target == limits;
            status?.Node.Active = true;
            note?.Node.Active = true;
            save?.Node.Active = target != safety;
            history?.Node.Active = target == safety;
            fitted = null;
            FitDetails();
        }
        Run(ScrollTo(target));
    }

    public IEnumerator ScrollTo(Box? target)
    {
        yield return null;
        if (nativeScroll is not { Content: { } content } scroll) yield break;
        scroll.ToTop();
        if (polishedDetails || target is null) yield break;
        var range = content.Height - (scroll.Viewport ?? scroll.Box).Height;
        var down = content.Rect.Max.Y - target.BoundsIn(content).Max.Y;
        scroll.VerticalPosition = range > 0 ? 1 - Math.Clamp(down / range, 0, 1) : 1;
    }

    public void FitDetails()
    {
        if (!polishedDetails || nativeScroll?.Viewport is not { } viewport) return;
        var now = (viewport.Size, statusCopy?.Shown, noteCopy?.Shown);
        if (fitted == now) return;
        StackDetails(gap: 16);
        nativeScroll.Enabled = nativeScroll.Inertia = nativeScroll.Vertical;
        fitted = now;
    }

    public void ApplyControlVisuals()
    {
        if (!polishedDetails) return;
        foreach (var (button, face, label, style, minutes) in controls)
        {
            var isGold = style == ControlStyle.Gold
                || (style == ControlStyle.Reminder && state?.SelectedRealityMinutes == minutes);
            face.Paint(SurfacePaint.Role(isGold, style == ControlStyle.Danger), SurfacePaint.Hover(button));
            label?.Color = (isGold ? Color.Black : AppVisualPalette.Text).WithAlpha(label.Color.A);
        }
        for (var i = 0; i < Math.Min(detailInputs.Length, inputFaces.Length); i++)
            inputFaces[i].Paint(SurfaceLook.Navy, hover: detailInputs[i].IsFocused);
        if (marketing is null || marketingTrack is null || marketingThumb is null || state is null) return;
        marketingTrack.Paint(SurfacePaint.Role(state.MarketingOptOut, false), SurfacePaint.Hover(marketing.Box));
        marketing.Get<Picture>()?.Color = Color.Clear;
        marketingThumb.At(Anchor.Left, new(state.MarketingOptOut ? 80 : 8, 0), new(56), Anchor.Left);
    }

    public void FitConfirmation()
    {
        if (confirmRoot?.Node.Get<Canvas>() is null || confirmCard is null || confirmTitle is null
            || confirmBody is null) return;
        HomePrototypeLayout.CanvasBounds(confirmRoot);
        var safe = HomePrototypeLayout.SafeArea;
        var (low, high) = (confirmRoot.FromScreen(safe.Min), confirmRoot.FromScreen(safe.Max));
        var width = Math.Min(high.X - low.X - 64, 960) - 80;
        var (title, body) = (Math.Max(confirmTitle.HeightAt(width) + 8, 64), confirmBody.HeightAt(width) + 16);
        confirmCard.At(Anchor.BottomLeft, (low + high) / 2 - confirmRoot.Rect.Min, new(width + 80, title + body + 248),
            Anchor.Middle);
        confirmTitle.Box.At(Anchor.TopLeft, new(40, -40), new(width, title));
        confirmBody.Box.At(Anchor.TopLeft, new(40, -title - 64), new(width, body));
        confirmActions?.At(Anchor.TopLeft, new(40, -title - body - 96), new(width, 112));
    }

    /// <summary>Puts the rows that are shown under each other, and lets them scroll if they must.</summary>
    internal void StackDetails(float gap, float? safetyHeight = null)
    {
        if (nativeScroll is not { Viewport: { } viewport, Content: { } content } scroll
            || detailRows.Length != rowHeights.Length) return;
        var (textWidth, y) = (Math.Max(viewport.Width - 80, 1), 0f);
        for (var i = 0; i < detailRows.Length; i++)
        {
            if (detailRows[i] is not { Node.Active: true } row) continue;
            var needed = row == status ? statusCopy?.HeightAt(textWidth) + 84
                : row == note ? noteCopy?.HeightAt(textWidth) + 64 : null;
            var height = Math.Max((row == safety ? safetyHeight : null) ?? rowHeights[i], needed ?? 0);
            row.Pin(0, 0, y, height);
            y += height + gap;
        }
        content.SetHeight(Math.Max(viewport.Height, y - gap));
        scroll.Horizontal = false;
        scroll.ScrollOnlyIfNeeded();
        if (!scroll.Vertical) scroll.Stop();
    }

    protected override void OnWake()
    {
        const string Breaks = "Breaks & self-exclusion";
        limitsButton?.Calling(() => OpenDetails(limits, "Play limits"));
        realityButton?.Calling(() => OpenDetails(reality, "Session reminders"));
        breakButton?.Calling(() => OpenDetails(safety, Breaks));
        exclusionButton?.Calling(() => OpenDetails(safety, Breaks));
        detailBack?.Calling(() => CloseDetails());
        if (polishedDetails) Node.GetOrAdd<ResponsiblePolishPass>();
    }

    internal void Polish()
    {
        if (details.IsActive) FitDetails();
        ApplyControlVisuals();
        if (confirmRoot is { Node.IsActive: true }) FitConfirmation();
    }

    /// <summary>A painted button; a reminder is gold while its minutes are the chosen ones.</summary>
    public sealed record Control(
        Button Button, HomeReferenceSurface Face, Label? Label, ControlStyle Style, int Minutes = 0);
}
