/*
 * Paints a button's fill, labels and icon glyph from the colours a subclass supplies. ShowState
 * applies them when the pointer state changes, and OnLateUpdate does so again each frame while the
 * node is shown, which overrides colours set earlier in the frame.
 */
namespace LudoMivel.Game;

/// <summary>Has the last word, every frame, on the colours of a panel's action button.</summary>
public abstract class ActionColorState(Color disabledBackground, Color disabledText) : PointerAware
{
    readonly List<Label> texts = [];
    Picture? glyph;

    public Color DisabledBackground { get; set; } = disabledBackground;

    public Color DisabledText { get; set; } = disabledText;

    protected abstract ActionColors Colors { get; }

    public void Apply()
    {
        var button = Get<Button>();
        var colors = Colors;
        // Disabled outranks the pointer, and pressed outranks hover. A node without a Button
        // counts as enabled.
        var (fill, ink) = button is { Interactable: false }
            ? (DisabledBackground, DisabledText)
            : (IsPressed ? colors.Pressed : IsInside ? colors.Hover : colors.Normal, colors.Text);
        if ((button?.TargetGraphic as Picture ?? Get<Picture>()) is { } face) face.Color = fill;
        // Labels are gathered once, so one added later keeps its own colour; those with "icon" in
        // their name are left out.
        if (texts.Count == 0)
            foreach (var text in Node.EachBelow<Label>(inactive: true))
                if (!text.Node.Name.Contains("Icon", StringComparison.OrdinalIgnoreCase)) texts.Add(text);
        foreach (var text in texts)
            if (text != null) text.Color = ink;
        if (glyph != null) glyph.Color = ink;
    }

    protected override void OnWake() =>
        glyph = Node.AllBelow<Picture>(inactive: true).Find(picture => picture.Node.Name.EndsInAny("CtaIconGlyph"));

    protected override void OnLateUpdate()
    {
        if (Node.IsShown) Apply();
    }

    protected override void ShowState()
    {
        if (IsActiveAndEnabled) Apply();
    }
}
