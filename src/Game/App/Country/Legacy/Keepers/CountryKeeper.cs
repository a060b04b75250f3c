namespace LudoMivel.Game.Legacy;

/// <summary>
/// Holds pieces of an older country page at their measures, whatever else moves them. <see cref="DesignFrame"/>
/// replaced its kinds; the scenes "Legacy.Country.…" carry them.
/// </summary>
public abstract class CountryKeeper : Component
{
    /// <summary>Off, it applies only when it is enabled.</summary>
    public bool keepAppliedInPlayMode = true;

    public abstract void Apply();

    /// <summary>Over everything below this order, and scaled by the screen's height.</summary>
    internal static void Overlay(Canvas? canvas, CanvasScaler? scaler, int order)
    {
        if (canvas is not null) (canvas.Node.Active, canvas.Order) = (true, order);
        if (scaler is not null) (scaler.Reference, scaler.Match) = (PhoneShape.Reference, 1);
    }

    /// <summary>Hangs it on its parent's middle; what is not given stays.</summary>
    protected static void Center(
        Box? box, Vector2 position, Vector2? size = null, float? scale = null, Vector2? pivot = null)
    {
        box?.At(Anchor.Middle, position, size ?? box.SizeDelta, pivot ?? Anchor.Middle);
        if (scale is { } factor) box?.Scale = new(factor);
    }

    protected static void Stretch(Box? box)
    {
        box?.Pivot = Anchor.Middle;
        box?.Stretch();
    }

    protected static void Show(params ReadOnlySpan<Box?> boxes)
    {
        foreach (var box in boxes) box?.Node.Active = true;
    }

    protected static void ClearCover(Box? cover)
    {
        Stretch(cover);
        cover?.Node.MoveLast();
        cover?.Node.Get<Picture>()?.Color = Color.Clear;
    }

    protected static void Wordmark(Label? label, float size, TextAlign align)
    {
        if (label is null) return;
        (label.Markup, label.Text, label.Size, label.Align) = (true, "Ludo<color=#FFD634>Mivel</color>", size, align);
    }

    protected static void BoldWordmark(Label? label, float size, TextAlign align)
    {
        Wordmark(label, size, align);
        if (label is not null) (label.FontStyle, label.Wrap, label.Color) = (FontStyle.Bold, false, Color.White);
    }

    protected override void OnEnable() => Apply();

    protected override void OnUpdate()
    {
        if (keepAppliedInPlayMode) Apply();
    }
}
