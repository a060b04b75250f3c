/*
 * Fits the edit sheet between the keyboard and the top of the safe area, then sizes its two cards
 * and scrolls if they don't fit. Apply is meant to be repeated: it works everything out afresh,
 * and remembers just the focused field and the room from the last fit to decide whether to scroll
 * to that field.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Fits the profile's edit sheet above the keyboard. The prototype's sheet replaced it; shown in
/// "Legacy.Profile.Polished".
/// </summary>
public sealed record PolishedProfileEdit(Node Page, Box SafeRoot, ScrollView Scroll, Box AvatarCard, Box DetailsCard)
{
    const float AvatarHeight = 284, DetailsTop = 308, FieldMargin = 24;

    InputField? focusedEditInput;
    float editViewportHeight = -1;

    public Label? Initial { get; init; }

    public ClipShape? AvatarMask { get; init; }

    public PolishedButton[] Buttons { get; init; } = [];

    public void Apply()
    {
        // A screen without size would mean dividing by zero below.
        if (!Page.IsActive || App.Screen.Size is not { X: > 0, Y: > 0 } screen) return;
        var safe = HomePrototypeLayout.SafeArea;
        // The higher of the safe edge and the keyboard wins, kept 1 below the safe top so that
        // some height remains.
        var bottom = Math.Max(safe.Y, Math.Min(App.Screen.KeyboardHeight, safe.Max.Y - 1));
        SafeRoot.Node.Spanning(safe.X / screen.X, bottom / screen.Y, safe.Max.X / screen.X, safe.Max.Y / screen.Y);
        if (Scroll is { Viewport: { } viewport, Content: { } content }) Fit(viewport.Height, content);
        Initial?.Color = Color.White;
        AvatarMask?.ShowsGraphic = false;
        foreach (var button in Buttons) button.Apply(Color.White);
    }

    void Fit(float room, Box content)
    {
        // A room of 1300 gives 992 and fits exactly; 1000 gives the least, 940, so the content is
        // 1248 and scrolls.
        var details = Math.Clamp(room - DetailsTop, 940, 1080);
        AvatarCard.HangFromTop().Put(Vector2.Zero, new(0, AvatarHeight));
        DetailsCard.HangFromTop().Put(new(0, -DetailsTop), new(0, details));
        content.HangFromTop().SetHeight(Math.Max(room, DetailsTop + details));
        (Scroll.Enabled, Scroll.Movement, Scroll.Sensitivity) = (true, ScrollMovement.Clamped, 48);
        (Scroll.Horizontal, Scroll.Inertia, Scroll.Vertical) = (false, false, content.Height > room + 0.5f);

        var focused = InputRouter.Current?.Selected is { } selected && selected.IsBelow(content.Node)
            ? selected.Get<InputField>()
            : null;
        // A field is revealed when focus or room changes, not on every call, which would undo the
        // player's own scrolling.
        if (!Scroll.Vertical)
        {
            Scroll.Stop();
            content.Position = Vector2.Zero;
        }
        else if (focused is not null && (focused != focusedEditInput || Math.Abs(room - editViewportHeight) > 0.5f))
            Scroll.Reveal(focused.Box, FieldMargin);
        (focusedEditInput, editViewportHeight) = (focused, room);
    }
}
