using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>The caret and the selection of a field, drawn behind its letters.</summary>
sealed class CaretDrawing
{
    static readonly SKPaint Paint = new();

    readonly List<SKRect> boxes = [];

    public Color SelectionColor, CaretColor;
    public int Start, End, Caret;
    public float CaretWidth;
    public bool ShowsCaret;

    public void Draw(SKCanvas canvas, TextLayout text, in Ink ink)
    {
        if (ink.Kind != InkKind.Own) return;
        text.Selection(Start, End, boxes);
        Paint.ColorF = ink.Of(SelectionColor);
        foreach (var box in boxes) canvas.DrawRect(box, Paint);
        if (!ShowsCaret) return;
        var caret = text.CaretAt(Caret);
        Paint.ColorF = ink.Of(CaretColor);
        // At the start of a line the field would cut half of it off, and a thin one would not show at all.
        canvas.DrawRect(Math.Max(caret.X - CaretWidth / 2, 0), caret.Top, CaretWidth, caret.Height, Paint);
    }
}
