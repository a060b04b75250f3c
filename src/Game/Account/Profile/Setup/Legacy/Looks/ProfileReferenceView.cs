/*
 * Repaints the older form in each late update from the present state of the manager and the
 * controller. Button, safe area and caption need no controller; the stock avatar and the scrolling
 * do. A newly focused field is compared with lastFocus and, if it differs, scrolled to the middle
 * of the viewport.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Keeps the older form's button gold, and the field in use above the keyboard.
/// <see cref="ProfileSetupPrototypeView"/> replaced it; shown in "Legacy.ProfileSetup.Reference".
/// </summary>
[Order(32500)]
public sealed class ProfileReferenceView : Component
{
    static readonly Color Face = Color.Hex("#FFDA79"), Ink = Color.Hex("#09090D");
    static readonly Color Pressed = new(0.92f, 0.92f, 0.92f), Disabled = new(0.82f, 0.82f, 0.82f);

    [MayBeEmpty] public Box? safeArea;
    [MayBeEmpty] public ScrollView? formScroll;
    [MayBeEmpty] public LudoMivelProfileSetupUiController? controller;
    [MayBeEmpty] public ProfileSetupManager? manager;
    [MayBeEmpty] public Picture? defaultAvatar;
    [MayBeEmpty] public Label? buttonLabel;

    InputField? lastFocus;

    protected override void OnLateUpdate()
    {
        if (manager?.continueButton is { } submit) Paint(submit);
        var (min, max) = PhoneShape.Now.Anchors;
        // The bottom edge is the larger of the screen's own inset and the keyboard's share: a
        // keyboard 800 high on a screen of 2000 lifts it to 0.4.
        safeArea?.Node.Spanning(min.X, Math.Max(min.Y, App.Screen.KeyboardHeight / App.Screen.Height), max.X, max.Y);
        buttonLabel?.Text = manager?.loadingText is { Node.Active: true } ? "SAVING PROFILE…" : "ENTER LUDOMIVEL";
        if (controller is null) return;
        defaultAvatar?.Enabled = !controller.HasCustomAvatarPhoto;
        var focus = Focused(controller.Phone.dialCodeInput) ?? Focused(controller.referralInput)
            ?? Focused(controller.Phone.phoneInput) ?? Focused(controller.displayNameInput);
        // Scrolls once per change of focus, so the player can still scroll by hand while a field
        // stays focused.
        if (focus is not null && focus != lastFocus) Centre(focus.Box);
        lastFocus = focus;
    }

    static InputField? Focused(InputField? field) => field is { IsFocused: true } ? field : null;

    void Paint(Button submit)
    {
        if (submit.TargetGraphic is Picture face)
            (face.Color, face.Tint) = (Face, submit.Interactable ? Color.White : Disabled);
        submit.Colors = submit.Colors with
        {
            Normal = Color.White,
            Hover = Color.White,
            Selected = Color.White,
            Pressed = Pressed,
            Disabled = Disabled,
        };
        buttonLabel?.Color = Ink;
    }

    void Centre(Box field)
    {
        if (formScroll is not { Content: { } content, Viewport: { } viewport }) return;
        // The layout is rebuilt first, because the bounds and heights below are measured from it.
        Layout.Rebuild(content);
        var (bounds, scrollable) = (field.BoundsIn(content), content.Height - viewport.Height);
        var depth = content.Rect.Max.Y - (bounds.Min.Y + bounds.Max.Y) / 2;
        // Position 1 is the top. With content 1500 high, a viewport of 500 and a field 600 below
        // the top, (600 - 250) / 1000 = 0.35 gives 0.65. Content no taller than the viewport is
        // left alone, which also avoids dividing by zero.
        if (scrollable > 0)
            formScroll.VerticalPosition = 1 - Math.Clamp((depth - viewport.Height / 2) / scrollable, 0, 1);
    }
}
