/*
 * Keeps a row's track colour and thumb in step with its toggle, which alone holds the value. User
 * changes arrive through OnToggled, which slides the thumb and then tells the row's listeners;
 * SetValue and enabling go straight to the end position.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>A row of settings: two texts, and a switch whose thumb slides.</summary>
[Single]
public sealed class ToggleRow : Component
{
    Routine? slide;

    [MayBeEmpty] public Label? LabelText { get => field.OrNull(); set; }
    [MayBeEmpty] public Label? DescriptionText { get => field.OrNull(); set; }
    public Toggle? Toggle { get => field.OrNull() ?? Node.GetBelow<Toggle>(inactive: true); set; }
    public Picture? TrackImage { get => field.OrNull(); set; }
    public Box? Thumb { get => field.OrNull(); set; }

    public Color OffTrackColor { get; set; } = Color.Hex("#373737");
    public Color OnTrackColor { get; set; } = Color.Hex("#FFD634");
    public Vector2 OffThumbPosition { get; set; } = new(-24, 0);
    public Vector2 OnThumbPosition { get; set; } = new(24, 0);
    public float ThumbSlideSeconds { get; set; } = 0.15f;

    public Listeners<bool> OnValueChanged { get; set; } = new();

    public bool IsOn => Toggle is { IsOn: true };

    public void SetText(string? label, string? description)
    {
        LabelText?.Text = label;
        DescriptionText?.Text = description;
    }

    public void SetValue(bool value, bool notify)
    {
        if (Toggle is not { } toggle) return;
        // Setting IsOn lets the toggle's listeners hear of it; the silent way skips them, and so
        // OnValueChanged too.
        if (notify) toggle.IsOn = value;
        else toggle.SetSilently(value);
        // A listener may have refused the value by now.
        ShowValue(animated: false);
    }

    protected override void OnWake() => Toggle?.Changed.Add(OnToggled);

    // Hiding the row ends a slide half-way.
    protected override void OnEnable() => ShowValue(animated: false);

    void OnToggled(bool value)
    {
        // The row is drawn before the listeners run, and slides only while its object is active.
        ShowValue(animated: Node.IsActive);
        OnValueChanged.Raise(value);
    }

    void ShowValue(bool animated)
    {
        // An earlier slide has to end first, or two would move the same thumb.
        Stop(slide);
        TrackImage?.Color = IsOn ? OnTrackColor : OffTrackColor;
        if (Thumb is not { } thumb) return;
        var target = IsOn ? OnThumbPosition : OffThumbPosition;
        // Starting from the present position lets a slide that is reversed half-way turn back
        // without a jump.
        if (animated)
            slide = Run(UIEase.MoveAnchored(thumb, thumb.Position, target, ThumbSlideSeconds, UIEase.OutQuad));
        else thumb.Position = target;
    }
}
