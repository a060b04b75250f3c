using System.Diagnostics.CodeAnalysis;

namespace LudoMivel.Engine;

/// <summary>A text that the player writes.</summary>
public sealed partial class InputField : Control, IDrag, ITyping
{
    readonly TextEditor editor = new();
    readonly CaretDrawing caret = new();
    TextGraphic? label;
    Graphic? placeholder;

    /// <summary>0 is no limit.</summary>
    public int Limit { get; set; }

    public FieldKind Accepts { get; set; }

    /// <summary>Enter begins a new line instead of submitting.</summary>
    public bool ManyLines
    {
        get;
        set
        {
            field = value;
            ShowText();
        }
    }

    /// <summary>Off for the search of a list, which closes at once.</summary>
    public bool TakesEscape { get; set; } = true;

    /// <summary>Can be selected and copied, not changed.</summary>
    public bool ReadOnly { get; set; }

    /// <summary>Shows what was written, without any markup.</summary>
    public TextGraphic? Label
    {
        get => label.OrNull();
        set
        {
            label = value;
            label?.Verbatim = true;
            ShowText();
        }
    }

    /// <summary>Shown while the field is empty.</summary>
    public Graphic? Placeholder
    {
        get => placeholder.OrNull();
        set
        {
            placeholder = value;
            ShowText();
        }
    }

    /// <summary>The part through which a long text is seen; the label's own rectangle unless set.</summary>
    public Box? Viewport { get => field.OrNull(); set; }

    public Color CaretColor { get; set; } = Color.White;

    public float CaretWidth { get; set; } = 3;

    public Color SelectionColor { get; set; } = new(0.66f, 0.81f, 1, 0.75f);

    [AllowNull]
    public string Text
    {
        get => editor.Text;
        set
        {
            if (Take(value)) Changed.Raise(editor.Text);
        }
    }

    /// <summary>Raised with the text at every change, by the player or by code.</summary>
    public Listeners<string> Changed { get; set; } = new();

    /// <summary>Raised with the text when Enter ends the writing.</summary>
    public Listeners<string> Submitted { get; set; } = new();

    public Listeners Focused { get; set; } = new();

    public Listeners Blurred { get; set; } = new();

    public bool IsFocused { get; private set; }

    /// <summary>Where the next letter goes.</summary>
    [NotCloned]
    public int Caret
    {
        get => editor.Caret;
        set
        {
            editor.MoveTo(value, selecting: false);
            ShowCaret();
        }
    }

    public void SetSilently(string? text) => Take(text);

    public void SelectAll()
    {
        editor.Select(0, editor.Text.Length);
        ShowCaret();
    }

    public void EndEditing()
    {
        if (IsFocused) InputRouter.Current?.Select(null);
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        ShowText();
    }

    bool Take(string? text)
    {
        text = (text ?? "").ReplaceLineEndings(ManyLines ? "\n" : " ");
        if (Limit > 0) text = FieldRules.Cut(text, Limit);
        if (text == editor.Text) return false;
        editor.Replace(text);
        ShowText();
        return true;
    }

    void ShowText()
    {
        var text = editor.Text;
        if (Placeholder is { } hint) hint.Enabled = text.Length == 0;
        if (Label is not { } shown) return;
        shown.TextStyle = shown.TextStyle with { Markup = false, Wrap = ManyLines, Overflow = TextOverflow.Free };
        shown.Text = Accepts == FieldKind.Password ? new string('•', text.Length) : text;
        ShowCaret();
    }
}
