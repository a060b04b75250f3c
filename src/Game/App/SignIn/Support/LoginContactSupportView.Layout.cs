/*
 * Places the support sheet from top to bottom and fits it between the screen's edges and the
 * keyboard. Apply runs on each late update, so it follows errors, the open issue list and the
 * keyboard as they change. The three Place methods hand on y, the lower edge of what has been
 * placed so far, in design units; Apply turns the total into the sheet's size.
 */
namespace LudoMivel.Game;

public sealed partial class LoginContactSupportView
{
    const float Side = 20, RowHeight = 38;

    Node Content => scroll.Content!.Node;

    public void Apply()
    {
        UpdateControls();
        var safe = scroll.Box.Parent!;
        HomePrototypeLayout.PhysicalSafe(safe);
        var column = LoginColumn.In(safe);
        var unit = column.Unit;
        // Before the safe area has a size there is no scale, and the divisions below would fail.
        if (unit <= 0) return;
        // Text sizes are set before anything is placed, because Flow takes a line's height from
        // its text.
        foreach (var (text, size, _) in types) column.Size(text, size);
        foreach (var surface in Node.EachBelow<ProfileCardSurface>()) column.Round(surface);

        // Leaves 18 units at each side, up to a width of 394: a safe area 390 units wide gives a
        // sheet of 354 and lines of 314.
        var wide = Math.Min(safe.Width / unit - 36, 394);
        var y = PlaceHead(column, wide);
        y = PlaceForm(column, wide - 2 * Side, y, messageHeight: safe.Height / unit < 730 ? 76 : 100);
        var high = PlaceFoot(column, wide - 2 * Side, y) + 23;

        // Converts the keyboard from screen pixels to the safe area's measure: 900 of 2400 pixels
        // in a height of 800 make 300. Max guards against a screen height of zero.
        var keyboard = App.Screen.KeyboardHeight * safe.Height / Math.Max(1, App.Screen.Height);
        var room = Math.Max(180 * unit, safe.Height - 36 * unit - keyboard);
        // Centred in what the keyboard leaves free, hence the shift by half its height. Content
        // higher than the room scrolls.
        scroll.Box.At(Anchor.Middle, new(0, keyboard / 2), new(wide * unit, Math.Min(high * unit, room)));
        column.Hold(scroll, wide, high, room);
    }

    static float PlaceInput(LoginColumn column, InputField input, float y, float width, float height)
    {
        column.At(input.Viewport!, 13, 11, width - 26, height - 22);
        return column.At(input.Box, Side, y, width, height);
    }

    /// <summary>A line that takes no room while it has nothing to say.</summary>
    static float PlaceIfSaid(LoginColumn column, Label line, float y, float width, float gap) =>
        (line.Node.Active = line.Text != "") ? column.Flow(line, Side, y, width) + gap : y;

    Label Text(string name) => Content.Child(name)!.Get<Label>()!;

    float PlaceHead(LoginColumn column, float wide)
    {
        var (emblem, width) = (Content.Child("Emblem")!, wide - 2 * Side);
        column.At(close.Box, wide - 56, 12, CloseCross.Side, CloseCross.Side);
        column.At(emblem.Box, (wide - 58) / 2, 24, 58, 58);
        column.At(emblem.Child("Headset")!.Box, 14, 14, 30, 30);
        var y = column.Flow(Text("Eyebrow"), Side, 99, width);
        y = column.Flow(Text("Headline"), Side, y + 8, width);
        return column.Flow(Text("Subtitle"), Side, y + 9, width);
    }

    float PlaceForm(LoginColumn column, float width, float y, float messageHeight)
    {
        y = column.Flow(Text("EmailLabel"), Side, y + 22, width);
        y = PlaceInput(column, email, y + 8, width, 46);
        y = PlaceIfSaid(column, emailError, y + 4, width, gap: 3);

        y = column.Flow(Text("IssueLabel"), Side, y + 12, width);
        y = column.At(issue.Box, Side, y + 8, width, 46);
        column.At(issueCaption.Box, 12, 0, width - 40, 46);
        column.At(issue.Node.Child("Chevron")!.Box, width - 28, 15, 16, 16);
        var rows = choices.Node.Children;
        // An open list pushes the rest down by 38 units a row, 228 for six; a closed one leaves y
        // as it was.
        if (choices.Node.Active) y = column.At(choices, Side, y + 4, width, rows.Count * RowHeight);
        for (var i = 0; i < rows.Count; i++) column.At(rows[i].Box, 0, i * RowHeight, width, RowHeight);
        // The 4 units added to y remain when there is no error; only the line and its gap of 3
        // fall away.
        y = PlaceIfSaid(column, issueError, y + 4, width, gap: 3);

        y = column.Flow(Text("MessageLabel"), Side, y + 12, width);
        y = PlaceInput(column, message, y + 8, width, messageHeight) + 8;
        column.At(Text("PasswordNote").Box, Side, y, width - 62, 26);
        column.At(counter.Box, Side + width - 62, y, 62, 26);
        // The note and the counter share a row 26 units high, so the error starts 3 below it.
        return PlaceIfSaid(column, messageError, y + 29, width, gap: 3);
    }

    float PlaceFoot(LoginColumn column, float width, float y)
    {
        var tip = Content.Child("Tip")!;
        // The text is placed first, because the tip's box takes its height from it, with 11 units
        // above and below.
        var tipHeight = column.Flow(tip.Child("TipText")!.Get<Label>()!, 14, 11, width - 28) + 11;
        y = column.At(tip.Box, Side, y + 8, width, tipHeight);
        y = PlaceIfSaid(column, status, y + 17, width, gap: 12);
        column.At(send.Box, Side, y, width, 49);
        column.At(back.Box, Side, y + 58, width, 30);
        // The send button ends at y + 49 and the back button at y + 88, which leaves 10 units
        // above this line.
        return column.Flow(Text("Privacy"), Side, y + 98, width);
    }
}
