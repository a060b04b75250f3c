/*
 * Builds the controls for one PageField under a node and keeps them in step with the field's value
 * and complaint. The constructor adds tick or choice boxes, a drop-down or a text input, then the
 * note below, and draws the first state with Show. A change by the player goes through Take, which
 * writes the value into the field, drops the complaint and calls Show. Check asks the field for a
 * complaint, and Reveal then brings a wrong field into sight.
 */
using static LudoMivel.Game.PageLook;

namespace LudoMivel.Game;

/// <summary>One field on the screen: its caption, its control, and below it the hint or what is wrong.</summary>
sealed class PageFieldView
{
    readonly Node node;
    readonly PageField field;
    readonly Label note;
    /// <summary>
    /// Filled only by AddBox, so for a drop-down or an input it stays empty and the loop in Show
    /// does nothing.
    /// </summary>
    readonly List<(PageOption Option, HomeReferenceSurface Face, HomeReferenceSurface Box, Node Mark)> boxes = [];
    /// <summary>
    /// The surface whose rim Show recolours; it stays null for ticks and choices, which colour
    /// their own rows.
    /// </summary>
    HomeReferenceSurface? face;
    InputField? input;
    /// <summary>
    /// Null means that nothing is wrong, and the note then falls back to the hint.
    /// </summary>
    string? complaint;

    public PageFieldView(Node node, PageField field)
    {
        (this.node, this.field) = (node.Column(14), field);
        if (field.Caption != "")
            node.Item("Caption").PageProse(field.Caption, Small + 2, Font.Medium, AppVisualPalette.Text);
        if (field.Kind is PageFieldKind.Tick or PageFieldKind.Choice) field.Options.ForEach(AddBox);
        else if (field.Kind == PageFieldKind.Select) AddList();
        else AddInput();
        // Added after the control so that it sits below it, and before the first Show, which
        // writes to it.
        note = node.Item("Note").PageProse("", Small - 2, Font.Regular, Faint);
        if (field.IsDisabled) node.Add<FadeGroup>(group => (group.Alpha, group.Interactable) = (0.5f, false));
        Show();
    }

    public void OnEnter(Action send) => input?.Submitted.Add(_ => send());

    public bool Check()
    {
        complaint = field.Complaint();
        Show();
        return complaint is null;
    }

    public void Reveal()
    {
        // Without a scroll view above, the method ends here and the input is not selected either.
        if (node.GetAbove<ScrollView>() is not { Content: { } content } scroll) return;
        // Check may just have switched the note on or changed its text, so positions are settled
        // before scrolling to them.
        Layout.Rebuild(content);
        scroll.Reveal(node.Box, Side);
        input?.Select();
    }

    /// <summary>
    /// Null stands for nothing chosen. The complaint goes at once, and the new value is not judged
    /// until the next Check.
    /// </summary>
    void Take(string? value)
    {
        (field.Value, complaint) = (value, null);
        Show();
    }

    void Show()
    {
        (note.Text, note.Verbatim) = (complaint ?? field.Hint, complaint is null);
        (note.Color, note.Node.Active) = (complaint is null ? Faint : Red, note.Text != "");
        var rim = complaint is null ? Field.Rim : AppVisualPalette.DangerRim;
        // A complaint outranks focus: a wrong field keeps its danger rim while the player types in
        // it.
        face?.Rim = input is { IsFocused: true } && complaint is null ? AppVisualPalette.GoldRim : rim;
        foreach (var (option, row, box, mark) in boxes)
        {
            var isOn = mark.Active = option.Value == field.Value;
            // The chosen row keeps its gold rim even under a complaint; only the others take the
            // danger rim.
            row.Look = isOn ? Chosen : Field with { Rim = rim };
            // Both looks bring a radius of their own, so the box's is put back: 14 for a tick, 28
            // for a choice.
            box.Look = (isOn ? SurfaceLook.Gold : Field with { Rim = Faint }) with { Radius = box.Radius };
        }
    }

    void AddInput()
    {
        var isLong = field.Kind == PageFieldKind.LongText;
        var frame = node.Item(field.Name).High(isLong ? 300 : ControlHeight);
        face = frame.Surface(Field, takesHits: true);
        input = frame.MakeInputField(field.Placeholder);
        input.Viewport!.Stretch(34, 24, 34, 24);
        Dress(input.Label!, AppVisualPalette.Text, isLong ? TextAlign.TopLeft : TextAlign.Left);
        Dress((Label)input.Placeholder!, Faint.WithAlpha(0.7f), input.Label!.Align);
        input.Accepts = field.Kind switch
        {
            PageFieldKind.Email => FieldKind.Email,
            PageFieldKind.Number => FieldKind.DecimalNumber,
            PageFieldKind.Password => FieldKind.Password,
            _ => FieldKind.Any,
        };
        (input.ManyLines, input.Limit, input.ReadOnly) = (isLong, field.Longest, field.IsReadOnly);
        (input.ShowsState, input.CaretColor) = (false, AppVisualPalette.GoldRim);
        input.SelectionColor = AppVisualPalette.BlueRim;
        // Set silently, and before Take is attached, since Take would call Show while the note
        // does not exist yet.
        input.SetSilently(field.Value);
        input.Changed.Add(Take);
        // The rim depends on focus, so it is drawn again whenever focus comes or goes.
        input.Focused.Add(Show);
        input.Blurred.Add(Show);
    }

    void AddList()
    {
        var frame = node.Item(field.Name).High(ControlHeight);
        face = frame.Surface(Field, takesHits: true);
        var list = frame.MakeDropDown(field.Options.Select(option => option.Title));
        // The right inset of 100 keeps the caption off the chevron, which is 40 wide around a
        // point 54 from the edge and so reaches 74.
        Dress(list.Caption!, AppVisualPalette.Text).Stretch(34, 0, 100, 0);
        Dress(list.ItemLabel!, AppVisualPalette.Text);
        frame.Child("Arrow")!.Active = false;
        frame.Hung("Chevron", Anchor.Right, new(-54, 0), new(40), Anchor.Middle)
            .PageSign(PageIcon.Kind.Chevron, AppVisualPalette.GoldRim).Box.Turn = -90;

        // The template's parts are found by name, and a name that is not there fails here.
        var sheet = list.Template!.Node;
        sheet.Box.SetHeight(560);
        Round(sheet, Color.Hex("#1C3A5E"), 24);
        Round(sheet.FindBelow("Item Background")!, Color.Clear, 0);
        Round(sheet.FindBelow("Item Checkmark")!, AppVisualPalette.GoldRim, 12);
        Round(sheet.FindBelow("Scrollbar")!, Color.Clear, 0);
        Round(sheet.FindBelow("Handle")!, AppVisualPalette.BlueRim, 8);
        list.SetSilently(field.Options.FindIndex(option => option.Value == field.Value));
        // The list was made from Options in the same order, so the chosen index leads straight
        // back to the value.
        list.Changed.Add(chosen => Take(field.Options[chosen].Value));
    }

    void AddBox(PageOption option)
    {
        var isTick = field.Kind == PageFieldKind.Tick;
        var row = node.Item($"{field.Name} {option.Value}").Row(Gap).Padded(34, 30, 34, 30);
        var rowFace = row.Surface(Field);
        // With a side of 56, a radius of 28 makes a full circle for a choice.
        var box = row.Square("Box", 56).Surface(Field with { Radius = isTick ? 14 : 28 });
        var mark = isTick
            ? box.Node.Centred("Mark", 36, 36).PageSign(PageIcon.Kind.Check, AppVisualPalette.Ink).Node
            : box.Node.Centred("Mark", 22, 22).Tint(AppVisualPalette.Ink, corner: 11).Node;
        row.Item("Words").Captioned(option.Title, option.Detail, isTick ? Font.Regular : Font.SemiBold);
        // A tap on a tick turns a value into null and null into the option's value; a tap on a
        // choice only ever sets it.
        row.Does(() => Take(isTick && field.Value is not null ? null : option.Value));
        boxes.Add((option, rowFace, box, mark));
    }

    static Box Dress(TextGraphic text, Color color, TextAlign align = TextAlign.Left)
    {
        (text.Font, text.Size, text.Color, text.Align, text.Markup) = (Font.Regular, Body + 2, color, align, false);
        return text.Box;
    }

    /// <summary>
    /// A corner of 0 changes the colour alone and leaves the part's sprite as it was.
    /// </summary>
    static void Round(Node part, Color color, float corner)
    {
        var picture = part.Get<Picture>()!;
        picture.Color = color;
        if (corner > 0)
            (picture.Sprite, picture.Mode) =
                (LudoMivelAAAHomeUiSpriteUtility.GetHardRoundSlicedSprite(corner), PictureMode.Sliced);
    }
}
