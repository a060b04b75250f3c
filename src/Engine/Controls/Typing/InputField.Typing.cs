using System.Numerics;

namespace LudoMivel.Engine;

public sealed partial class InputField
{
    const double BlinkSeconds = 0.53;

    double typedAt;

    public override void OnSelect()
    {
        base.OnSelect();
        IsFocused = true;
        editor.MoveTo(editor.Text.Length, selecting: false);
        ShowCaret();
        Focused.Raise();
    }

    public override void OnDeselect()
    {
        base.OnDeselect();
        IsFocused = false;
        App.Input.TextArea = null;
        if (Label is { } shown) (shown.Caret, shown.Shift) = (null, Vector2.Zero);
        Blurred.Raise();
    }

    public override void OnPointerPress(PointerEvent pointer)
    {
        base.OnPointerPress(pointer);
        if (!IsFocused || Label is not { } shown) return;
        var place = shown.CharacterAt(pointer.Position);
        if (pointer.Clicks == 2) editor.SelectWordAt(place);
        else if (pointer.Clicks > 2) editor.Select(0, editor.Text.Length);
        else editor.MoveTo(place, selecting: false);
        ShowCaret();
    }

    /// <summary>A drag along the text selects; across it, the list around the field scrolls.</summary>
    public bool TakesDrag(Vector2 way) => IsFocused && (ManyLines || MathF.Abs(way.X) >= MathF.Abs(way.Y));

    public void OnDrag(PointerEvent pointer)
    {
        if (!IsFocused || Label is not { } shown) return;
        editor.MoveTo(shown.CharacterAt(pointer.Position), selecting: true);
        ShowCaret();
    }

    public void OnTyping(in RawInput input)
    {
        if (input.Kind == RawInputKind.Letters) Write(input.Text);
        else Obey(input.Key, input.Modifiers);
    }

    protected internal override void OnUpdate()
    {
        base.OnUpdate();
        if (!IsFocused) return;
        var isShown = (App.Clock.RealTime - typedAt) % (2 * BlinkSeconds) < BlinkSeconds;
        if (caret.ShowsCaret == isShown) return;
        caret.ShowsCaret = isShown;
        Label?.Redraw();
    }

    protected internal override void OnLateUpdate()
    {
        if (IsFocused) KeepCaretInSight();
    }

    void Obey(Key key, KeyModifiers modifiers)
    {
        var selects = modifiers.HasFlag(KeyModifiers.Shift);
        var byWords = modifiers.HasFlag(KeyModifiers.Word);
        switch (key)
        {
            case Key.Left: editor.MoveTo(editor.Previous(editor.Caret, byWords), selects); break;
            case Key.Right: editor.MoveTo(editor.Next(editor.Caret, byWords), selects); break;
            case Key.Up or Key.Down when ManyLines: editor.MoveTo(PlaceBeside(key == Key.Up ? -1 : 1), selects); break;
            case Key.Up or Key.Home: editor.MoveTo(LineStart(), selects); break;
            case Key.Down or Key.End: editor.MoveTo(LineEnd(), selects); break;
            case Key.Backspace: Delete(editor.Previous(editor.Caret, byWords)); break;
            case Key.Delete: Delete(editor.Next(editor.Caret, byWords)); break;
            case Key.Enter when ManyLines && !ReadOnly: Write("\n"); break;
            case Key.Enter: Submit(); break;
            case Key.Tab: GoOn(backwards: selects); break;
            default:
                if (modifiers.HasFlag(KeyModifiers.Command)) UseClipboard(key);
                break;
        }
        ShowCaret();
    }

    void UseClipboard(Key key)
    {
        if (key == Key.A) editor.Select(0, editor.Text.Length);
        if (key is Key.C or Key.X && editor.Start < editor.End && Accepts != FieldKind.Password)
        {
            App.Device.Clipboard.Text = editor.Selected;
            if (key == Key.X) Write("");
        }
        if (key == Key.V && App.Device.Clipboard.Text is { Length: > 0 } copied) Write(copied);
    }

    void Write(string piece)
    {
        if (ReadOnly || !IsInteractable) return;
        var (before, after) = (editor.Text[..editor.Start], editor.Text[editor.End..]);
        var kept = FieldRules.Filter(Accepts, ManyLines, before, piece, after);
        if (Limit > 0) kept = FieldRules.Cut(kept, Limit - before.Length - after.Length);
        if (kept.Length == 0 && piece.Length > 0) return;
        editor.Insert(kept);
        TellWritten();
    }

    void Delete(int place)
    {
        if (ReadOnly || !IsInteractable) return;
        var length = editor.Text.Length;
        editor.DeleteTo(place);
        if (editor.Text.Length != length) TellWritten();
    }

    void TellWritten()
    {
        ShowText();
        Changed.Raise(editor.Text);
    }

    /// <summary>Whoever hears of it may have the player write on.</summary>
    void Submit()
    {
        EndEditing();
        Submitted.Raise(editor.Text);
    }

    /// <summary>To the next field of the page, or the one before.</summary>
    void GoOn(bool backwards)
    {
        var fields = Node.Root.AllBelow<InputField>().FindAll(field => field.IsUsable);
        var next = fields.IndexOf(this) + (backwards ? fields.Count - 1 : 1);
        fields[next % fields.Count].Select();
    }

    int LineStart() => ManyLines ? editor.Text.LastIndexOf('\n', Math.Max(0, editor.Caret - 1)) + 1 : 0;

    int LineEnd()
    {
        var end = ManyLines ? editor.Text.IndexOf('\n', editor.Caret) : -1;
        return end < 0 ? editor.Text.Length : end;
    }

    int PlaceBeside(int lines)
    {
        if (Label is not { Typeset: var typeset }) return editor.Caret;
        var at = typeset.CaretAt(editor.Caret);
        var line = at.Line + lines;
        if (line < 0) return 0;
        return line >= typeset.LineCount
            ? editor.Text.Length
            : typeset.CharacterAt(at.X, at.Top + (lines + 0.5f) * at.Height);
    }

    void ShowCaret()
    {
        if (!IsFocused || Label is not { } shown) return;
        typedAt = App.Clock.RealTime;
        (caret.Start, caret.End, caret.Caret) = (editor.Start, editor.End, editor.Caret);
        (caret.CaretColor, caret.CaretWidth, caret.SelectionColor) = (CaretColor, CaretWidth, SelectionColor);
        caret.ShowsCaret = true;
        shown.Caret = caret;
        shown.Redraw();
    }

    /// <summary>Moves the letters when the caret would stand outside of what is seen.</summary>
    void KeepCaretInSight()
    {
        if (Label is not { } shown) return;
        var typeset = shown.Typeset;
        var (first, last, at) =
            (typeset.CaretAt(0), typeset.CaretAt(editor.Text.Length), typeset.CaretAt(editor.Caret));
        var (window, rect) = ((Viewport ?? shown.Box).BoundsIn(shown.Box), shown.Box.Rect);
        var (left, top) = (window.Min.X - rect.Min.X, rect.Max.Y - window.Max.Y);
        shown.Shift = ManyLines
            ? new Vector2(0, Fit(shown.Shift.Y, at.Top, at.Height, first.Top, last.Top, top, window.Height))
            : new Vector2(Fit(shown.Shift.X, at.X, CaretWidth, first.X, last.X, left, window.Width), 0);
        var corner = new Vector2(rect.Min.X + at.X, rect.Max.Y - at.Top - at.Height) + shown.Shift * new Vector2(1, -1);
        App.Input.TextArea = ReadOnly ? null : new Rect(shown.Box.ToScreen(corner), new Vector2(CaretWidth, at.Height));
    }

    /// <summary>The smallest change of a shift that shows the caret and leaves no gap beside a long text.</summary>
    static float Fit(float shift, float caret, float size, float first, float last, float start, float room)
    {
        var end = start + room - size;
        shift = MathF.Max(start - caret, MathF.Min(shift, end - caret));
        return Math.Clamp(shift, MathF.Min(0, end - last), MathF.Max(0, start - first));
    }
}
