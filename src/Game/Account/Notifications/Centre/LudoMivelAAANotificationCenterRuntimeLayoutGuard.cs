namespace LudoMivel.Game;

/// <summary>Fits the filter sheet into the safe area, and keeps input off the page behind while it is shown.</summary>
[Single]
public sealed class LudoMivelAAANotificationCenterRuntimeLayoutGuard : Component
{
    const float Gap = 16;

    public Box? filterSheet;
    public ScrollView? filterBody;
    public FadeGroup? background;
    public float preferredHeight = 824;

    (bool Interactable, bool TakesHits)? previous;

    public Vector2 RestingPosition { get; private set; } = new(0, Gap);

    public void ApplyLayoutNow()
    {
        if (filterSheet is null) return;
        if (ActivityPrototypeLayout.For(Node) is { } prototype)
        {
            // The sheet may be on its way up or down.
            var place = filterSheet.Position;
            prototype.FitFilterBase(filterSheet, out var rest);
            (RestingPosition, filterSheet.Position) = (rest, place);
        }
        else if (filterSheet.Parent is { Height: > 0 } parent) Fit(filterSheet, parent);
    }

    protected override void OnEnable()
    {
        ApplyLayoutNow();
        if (filterSheet is null || background == null) return;
        previous = (background.Interactable, background.TakesHits);
        background.Interactable = background.TakesHits = false;
    }

    protected override void OnLateUpdate() => ApplyLayoutNow();

    protected override void OnDisable()
    {
        if (previous is { } flags && background != null) (background.Interactable, background.TakesHits) = flags;
        previous = null;
    }

    void Fit(Box sheet, Box parent)
    {
        var (bottom, top) = (parent.Rect.Min.Y, parent.Rect.Max.Y);
        if (App.Screen.SafeArea is { Size.Y: > 0 } safe)
            (bottom, top) =
                (Math.Max(bottom, parent.FromScreen(safe.Min).Y), Math.Min(top, parent.FromScreen(safe.Max).Y));
        var height = Math.Min(preferredHeight, Math.Max(0, top - bottom - 2 * Gap));
        if (Math.Abs(sheet.Height - height) > 0.1f) sheet.SetHeight(height);
        RestingPosition = new(0, bottom - parent.Rect.Min.Y + Gap);
        if (filterBody is { Viewport: { } viewport, Content: { } content })
            filterBody.Vertical = content.Height > viewport.Height + 0.5f;
    }
}
