using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>What both kinds of text share: a text set into the object's rectangle.</summary>
public abstract class TextGraphic : Graphic, ISized
{
    string text = "";
    string? shown;
    Func<string, string?, string>? shownBy;
    TextStyle style;
    TextLayout? typeset;
    Vector2 typesetSize;

    // While a text that tells of a wait is not read yet: when it will be, and what is read until then, if anything was.
    double due;
    string? before, drawn;
    int appeared;

    private protected TextGraphic(TextStyle style) => this.style = style;

    [AllowNull]
    public string Text
    {
        get => text;
        set
        {
            if (text == (value ?? "")) return;
            if (Live) Await(value ?? "");
            Set(ref text, value ?? "");
            shown = null;
            MarkText();
        }
    }

    /// <summary>What the player reads: <see cref="Text"/> in the app's <see cref="Wording"/>.</summary>
    public string Shown => due > 0 ? before ?? "" : Worded;

    string Worded
    {
        get
        {
            var translate = Verbatim ? null : App.Wording.Translate;
            if (shown is null || shownBy != translate)
                (shown, shownBy, typeset) = (translate?.Invoke(text, Sense) ?? text, translate, null);
            return shown;
        }
    }

    /// <summary>On for what people wrote: it is never translated.</summary>
    public bool Verbatim { get; set => Mean(ref field, value); }

    /// <summary>On while the text only stands for an answer on its way: it is read when that takes long.</summary>
    public bool StandsIn { get; set => Mean(ref field, value); }

    /// <summary>
    /// What a word means here, where it means several things: "Open" on a "button" is not the state of an event. Or the
    /// name in a text of several parts, which is nobody's word to translate.
    /// </summary>
    public string? Sense
    {
        get;
        set
        {
            if (!Set(ref field, value)) return;
            shown = null;
            MarkText();
        }
    }

    /// <summary>All that decides where the letters stand; handy to copy from one text to another.</summary>
    public TextStyle TextStyle
    {
        get => style;
        set
        {
            if (Set(ref style, value)) MarkText();
        }
    }

    /// <summary>Brings the font's own look along.</summary>
    public Font Font
    {
        get => style.Font;
        set
        {
            if (style.Font == value) return;
            TextStyle = style with { Font = value };
            Look = value.Look;
        }
    }

    public TextLook Look { get; set => Set(ref field, value); } = TextLook.Plain;

    public FontStyle FontStyle { get => style.Style; set => TextStyle = style with { Style = value }; }

    public float Size { get => style.Size; set => TextStyle = style with { Size = value }; }

    public float MinSize { get => style.MinSize; set => TextStyle = style with { MinSize = value }; }

    public float MaxSize { get => style.MaxSize; set => TextStyle = style with { MaxSize = value }; }

    public TextAlign Align { get => style.Align; set => TextStyle = style with { Align = value }; }

    /// <summary>Off for names and messages from outside: tags are then shown as they were written.</summary>
    public bool Markup { get => style.Markup; set => TextStyle = style with { Markup = value }; }

    /// <summary>The text as it stands in the rectangle now: its lines, its carets, the size that was chosen.</summary>
    public TextLayout Typeset
    {
        get
        {
            var (words, size) = (before ?? Worded, Box.Size);
            if (typeset is not null && typesetSize == size) return typeset;
            typesetSize = size;
            return typeset = TextLayout.Of(words, style, size.X, size.Y);
        }
    }

    public float PreferredWidth => TextLayout.PreferredWidth(Worded, style);

    /// <summary>At the width the rectangle has.</summary>
    public float PreferredHeight => HeightAt(Box.Width);

    public float HeightAt(float width) => Math.Max(TextLayout.PreferredHeight(Worded, style, width),
        before is null ? 0 : TextLayout.PreferredHeight(before, style, width));

    // What a group lays out comes again when the text is read; what somebody measures must have room for both.
    float ISized.PreferredWidth => TextLayout.PreferredWidth(before ?? Worded, style);

    float ISized.PreferredHeight => TextLayout.PreferredHeight(before ?? Worded, style, Box.Width);

    /// <summary>The id of the link under a point of the screen, or nothing.</summary>
    public string? LinkAt(Vector2 screenPoint)
    {
        var at = FromCorner(screenPoint);
        return Typeset.LinkAt(at.X, at.Y);
    }

    /// <summary>The place in the text that is nearest to a point of the screen.</summary>
    public int CharacterAt(Vector2 screenPoint)
    {
        var at = FromCorner(screenPoint);
        return Typeset.CharacterAt(at.X, at.Y);
    }

    /// <summary>
    /// How far the letters are moved in the rectangle, right and down: a field shows the part around its caret.
    /// </summary>
    internal Vector2 Shift { get; set => Set(ref field, value); }

    /// <summary>Set while a field is being written in.</summary>
    internal CaretDrawing? Caret { get; set => Set(ref field, value); }

    /// <summary>The rectangle with all that may stand out of it on any side.</summary>
    protected internal override Rect Reach
    {
        get
        {
            var (rect, extent) = (Box.Rect, Typeset.Extent);
            var beyond = Vector2.Max(new Vector2(extent.Width, extent.Height) - rect.Size, Vector2.Zero)
                + new Vector2(Typeset.Size) + Vector2.Abs(Shift);
            return new Rect(rect.Min - beyond, rect.Size + beyond * 2);
        }
    }

    protected internal override void Draw(SKCanvas canvas, in Ink ink)
    {
        canvas.Translate(Shift.X, Shift.Y);
        Caret?.Draw(canvas, Typeset, ink);
        if (text.Length == 0 || (due > 0 && before is null)) return;
        Typeset.Draw(canvas, Colors, ink);
        drawn = before ?? Worded;
    }

    protected internal override void OnEnable()
    {
        (due, before, appeared) = (0, null, App.Frame.Pictures);
        Await(text);
    }

    protected virtual TextColors Colors => new(Color) { Look = Look };

    Vector2 FromCorner(Vector2 screenPoint)
    {
        var (local, rect) = (Box.FromScreen(screenPoint), Box.Rect);
        return new Vector2(local.X - rect.Min.X, rect.Max.Y - local.Y) - Shift;
    }

    /// <summary>False while it is too early to read of a wait, which begins when its page is shown.</summary>
    internal bool TellIfDue(double time)
    {
        if (due == 0 || this == null) return true;
        if (Live && !Node.IsOnCanvas) due = time + Wording.Unnoticed;
        if (Live && time < due) return false;
        (due, before) = (0, null);
        Reword();
        return true;
    }

    void Mean(ref bool field, bool value)
    {
        if (!Set(ref field, value)) return;
        if (Live) Await(text);
        MarkText();
    }

    void Await(string next)
    {
        if (!IsOfAWait(next)) (due, before) = (0, null);
        // One wait may follow another, and together they last.
        else if (due == 0 && (next == text || !IsOfAWait(text)))
        {
            // Only what the player has seen there may stay.
            before = appeared != App.Frame.Pictures && drawn == Shown ? drawn : null;
            due = App.Wording.Postpone(this);
        }
    }

    bool IsOfAWait(string words) => !Verbatim && (StandsIn || App.Wording.TellsOfWait?.Invoke(words) == true);

    /// <summary>The same text now reads differently.</summary>
    internal void Reword()
    {
        MarkText();
        Redraw();
    }

    void MarkText()
    {
        typeset = null;
        Layout.Mark(Node);
    }
}
