using static LudoMivel.Game.CupColors;

namespace LudoMivel.Game;

/// <summary>The colours of the Local Cup's information rows and of its main button.</summary>
[Single, Order(32150)]
public sealed class LudoMivelLocalCupExactPrototypeButtonStateV2 : CupColorState
{
    static readonly PointerColors
        Row = new(Of("#1A140F", "#FFFFFF"), Of("#2A1B11", "#FFFFFF"), Of("#140D08", "#FFFFFF")),
        Cta = new(Of("#FF9D22", "#1A1005"), Of("#FFB84D", "#120C07"), Of("#E66B00", "#FFFFFF"),
            Of("#6A513A", "#C8B9AA"));

    List<Label>? texts;

    public CupMotion.MotionRole Role { get; set; } = CupMotion.MotionRole.Row;

    protected override PointerColors Colors => Role == CupMotion.MotionRole.PrimaryCta ? Cta : Row;

    // The second line follows too: it says why the button is off, and its own ink is lost on that face.
    protected override void Paint(in CupColors colors)
    {
        if (Role != CupMotion.MotionRole.PrimaryCta) return;
        foreach (var text in texts ??= Node.AllBelow<Label>(inactive: true))
            text.Color = text.Node.Name == "CupMainButtonSubText" ? colors.Title.WithAlpha(0.8f) : colors.Title;
    }
}
