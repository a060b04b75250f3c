/*
 * Turns the blocks of a PageDocument into nodes under a column and answers taps on their links,
 * buttons and entries. The private Set picks a method for each block, and groups and points lead
 * back into it for the blocks they hold. Questions leave their views in a shared table, which
 * Passes reads when a form is sent, so the page must be set before a form can be checked. Requests
 * leave through the go action, while pictures come in through callbacks from PagePictures.
 */
using static LudoMivel.Game.PageBlock;
using static LudoMivel.Game.PageLook;

namespace LudoMivel.Game;

/// <summary>Sets the blocks of one page into a column, in the app's look.</summary>
sealed class PageSetter(PagePictures pictures, Action<PageRequest> go)
{
    /// <summary>
    /// In our units, not page pixels; twice this is the greatest height.
    /// </summary>
    const float WidestPicture = 900;

    /// <summary>
    /// Looked up with level - 1, so a heading's level must lie between 1 and 6.
    /// </summary>
    static readonly float[] HeadingSizes = [68, 47, 42, Body, Body, Body];

    /// <summary>
    /// Filled as questions are set. A form field that no question shows has no entry, and readers
    /// must allow for that.
    /// </summary>
    readonly Dictionary<PageField, PageFieldView> fields = [];

    public void Set(Node column, PageDocument page)
    {
        // The blocks come first, because the loops below need the labels and the field views to
        // exist.
        Set(column, page.Blocks, TextAlign.TopLeft);
        foreach (var label in column.AllBelow<Label>(inactive: true)) label.Verbatim = true;
        // Enter in an input acts like the form's default button, checks included. A form without
        // one gets no such handler.
        foreach (var form in page.Forms)
            foreach (var field in form.Fields)
                if (form.Default is { } button) fields.GetValueOrDefault(field)?.OnEnter(() => Follow(button));
    }

    void Set(Node column, IReadOnlyList<PageBlock> blocks, TextAlign align)
    {
        for (var i = 0; i < blocks.Count; i++)
        {
            var (block, before) = (blocks[i], i > 0 ? blocks[i - 1] : null);
            // The line goes only between neighbours: three entries in a row get two lines.
            if (block is Entry && before is Entry) column.Hairline();
            // An item of no height still has the column's gap on both sides, so a gap of 28
            // becomes 56 here. Centred text gets no such air.
            if (WantsAir(block, before) && align == TextAlign.TopLeft) column.Item("Air").High(0);
            Set(column, block, align);
        }
    }

    /// <summary>
    /// The first block never wants air. After that, headings of levels 1 to 3 do, and so does a
    /// button right after a question.
    /// </summary>
    static bool WantsAir(PageBlock block, PageBlock? before) =>
        before is not null && (block is Heading { Level: < 4 } || block is Command && before is Question);

    void Set(Node column, PageBlock block, TextAlign align)
    {
        var node = column.Item(block is Question { Field.Name: var name } ? $"Field {name}" : block.GetType().Name);
        switch (block)
        {
            case Heading(var level, var text):
                Write(node, text, HeadingSizes[level - 1], level < 4 ? Font.Bold : Font.Medium, AppVisualPalette.Text,
                    align);
                break;
            case Paragraph(var text): Write(node, text, Body, Font.Regular, AppVisualPalette.Muted, align); break;
            case Amount(var text): SetAmount(node, text); break;
            case Rule: node.High(LineWidth).Tint(Line); break;
            case Image image: SetImage(node, image); break;
            case Group group: SetGroup(node, group); break;
            case Point point: SetPoint(node, point); break;
            case Facts facts: SetFacts(node, facts); break;
            case Table table: PageTables.Set(node, table, this); break;
            case Command(var caption, var target, var isQuiet):
                node.WideButton(caption, isQuiet, () => Follow(target));
                break;
            case Entry entry: SetEntry(node, entry); break;
            case Question(var field): fields[field] = new(node, field); break;
        }
    }

    /// <summary>
    /// PageProse switches markup off, so it is switched on again here. The label takes hits only
    /// when it has links, and PageLinks reports the tapped link as an index into text.Links.
    /// </summary>
    public Label Write(Node node, PageText text, float size, Font font, Color color, TextAlign align)
    {
        var label = node.PageProse(text.Markup, size, font, color, align);
        (label.Markup, label.TakesHits) = (true, text.Links.Count > 0);
        if (label.TakesHits) node.Add<PageLinks>().Follow = link => go(new(text.Links[link]));
        return label;
    }

    void SetAmount(Node node, PageText text)
    {
        var label = Write(node, text, 116, Font.Black, Color.White, TextAlign.Top);
        (label.HasGradient, label.Gradient) = (true, new(AppVisualPalette.GoldTop, AppVisualPalette.GoldBottom));
    }

    /// <summary>Without an image it only keeps the room.</summary>
    public void SetThumbnail(Node row, Image? image, float size)
    {
        // The frame is made before the check for an image, so words line up in rows with and
        // without a picture.
        var frame = row.Square("Picture", size);
        if (image is null) return;
        frame.Tint(Field.Rim, corner: 30).Node.Carrying<ClipShape>();
        pictures.Bring(image.Source, sprite => Show(frame.Filled("Picture"), sprite));
    }

    void SetImage(Node node, Image image)
    {
        // Zero when the page names no height, and the room is then settled once the picture is
        // here. A height of 400 gives 1000 units; 800 would give 2000 and is held to 1800.
        var height = Math.Min(image.Height * Pixel, 2 * WidestPicture);
        var standIn = node.PageProse(image.Description, Small, Font.Regular, Faint, TextAlign.Center);
        if (height > 0) node.High(height);
        // Runs at once for the app's own art, later for a download, and not at all for a refused
        // picture, whose description then stays.
        pictures.Bring(image.Source, sprite =>
        {
            var size = sprite.NativeSize;
            var width = Math.Min((image.Width > 0 ? image.Width : size.X) * Pixel, WidestPicture);
            // Without sizes from the page, a sprite of 600 by 300 is 1500 wide, held to 900, and
            // so 900 * 300 / 600 = 450 high.
            node.High(height > 0 ? height : Math.Min(width * size.Y / size.X, 2 * WidestPicture));
            standIn.Text = "";
            Show(node.Filled("Picture"), sprite);
        });
    }

    /// <summary>
    /// The picture takes no hits, so it does not catch taps meant for the row it lies in.
    /// </summary>
    static void Show(Node node, Sprite sprite) =>
        node.Add<Picture>(picture => (picture.Sprite, picture.KeepAspect, picture.TakesHits) = (sprite, true, false));

    void SetGroup(Node node, Group group)
    {
        switch (group.Kind)
        {
            case PageGroupKind.Hero:
                // A hero needs at least one block. The glow is added before the content so that it
                // lies behind it, and only when the art's height is known beforehand.
                if (group.Blocks[0] is Image { Height: > 0 } art) Glow(node, art.Height * Pixel);
                Set(node.Column(18).Padded(24, 12, 24), group.Blocks, TextAlign.Top);
                break;
            case PageGroupKind.List: Set(node.Column(20), group.Blocks, TextAlign.TopLeft); break;
            case PageGroupKind.Card:
                node.Surface(Card);
                // Entries bring their own padding and hairlines, so a card of nothing else gets a
                // thin edge and no gap.
                if (group.Blocks.All(block => block is Entry)) node.Column().Padded(12, 12, 12, 12);
                else node.Column(Gap).Padded(Inset);
                Set(node, group.Blocks, TextAlign.TopLeft);
                break;
            case PageGroupKind.Success: SetNote(node, group, Success, PageIcon.Kind.Check, Green); break;
            case PageGroupKind.Alert: SetNote(node, group, Alert, PageIcon.Kind.Info, Red); break;
            // Every kind not named above is shown as a neutral note.
            default: SetNote(node, group, Note, PageIcon.Kind.Info, AppVisualPalette.GoldRim); break;
        }
    }

    /// <summary>
    /// Centred half the art's height below the top and 1.7 times as large: art of 200 units gets a
    /// glow of 340 centred at 100.
    /// </summary>
    static void Glow(Node hero, float height) =>
        hero.Hung("Glow", Anchor.Top, new(0, -height / 2), new(height * 1.7f), Anchor.Middle).Loose()
            .Tint(AppVisualPalette.GoldRim.WithAlpha(0.24f)).Sprite =
            LudoMivelAAAHomeUiSpriteUtility.GetSoftCircleSprite();

    void SetNote(Node node, Group note, SurfaceLook look, PageIcon.Kind icon, Color tone)
    {
        node.Row(24).Padded(32).Surface(look);
        node.Square("Sign", 52).PageSign(icon, tone);
        var words = node.Item("Words").Column(12, Alignment.Left).Share(width: 1);
        Set(words, note.Blocks, TextAlign.TopLeft);
        // Done after the blocks are set, as Write gives them their usual sizes. A heading of 68 or
        // body text of 39 comes down to 35, and smaller text stays.
        foreach (var label in words.AllBelow<Label>(inactive: true)) label.Size = Math.Min(label.Size, Small + 2);
    }

    void SetPoint(Node node, Point point)
    {
        node.Row(12).Padded(left: 8);
        // The fixed width lets the words of all points start at the same place, whatever the mark.
        node.Item("Mark").Wide(48, 48).Write(point.Mark, Body, Font.Black, AppVisualPalette.GoldRim, TextAlign.TopLeft);
        Set(node.Item("Words").Column(12).Share(width: 1), point.Blocks, TextAlign.TopLeft);
    }

    void SetFacts(Node node, Facts facts)
    {
        node.Column(26);
        // Facts directly on a surface use that one instead of putting a card within a card. Only
        // the direct parent is looked at.
        if (node.Parent!.Get<HomeReferenceSurface>() is null) node.Padded(Inset).Surface(Card);
        foreach (var (name, value) in facts.Lines)
        {
            // The node starts without children, so the first fact gets no line above it.
            if (node.ChildCount > 0) node.Hairline();
            var row = node.Item("Fact").Row(Gap, expand: true);
            Write(row.Item("Name"), name, Body - 2, Font.Regular, Faint, TextAlign.TopLeft);
            Write(row.Item("Value"), value, Body - 2, Font.Bold, AppVisualPalette.Text, TextAlign.TopRight);
        }
    }

    void SetEntry(Node node, Entry entry)
    {
        node.Row(Gap).Padded(Gap, 26, 20, 26).Tint(Color.White, corner: 28);
        if (entry.Picture is { } image) SetThumbnail(node, image, 108);
        node.Item("Words").Captioned(entry.Title, entry.Detail, Font.SemiBold);
        node.Square("Chevron", 40).PageSign(PageIcon.Kind.Chevron, AppVisualPalette.GoldRim);
        var unlit = Color.White.WithAlpha(0);
        // These colours make the white face clear at rest and let it show faintly under a pointer
        // or a press.
        node.Does(() => Follow(entry.Target)).Colors = new()
        {
            Normal = unlit, Selected = unlit, Disabled = unlit,
            Hover = unlit.WithAlpha(0.05f), Pressed = unlit.WithAlpha(0.12f),
        };
    }

    /// <summary>
    /// A target without a form must have an address. One with a form is sent when its fields pass
    /// or it skips the checks, and nothing happens if the form yields no request.
    /// </summary>
    void Follow(PageTarget target)
    {
        if (target.Form is not { } form) go(new(target.Address!));
        else if ((target.SkipsChecks || Passes(form)) && form.RequestOf(target) is { } request) go(request);
    }

    /// <summary>Marks every field that is wrong, and brings the player to the first.</summary>
    bool Passes(PageForm form)
    {
        // ToList runs Check once on each field, so all wrong ones are marked, not just the first.
        // A field without a view gives null, which is not false, and so does not hold the form
        // back.
        var wrong = form.Fields.Select(fields.GetValueOrDefault).Where(view => view?.Check() == false).ToList();
        wrong.FirstOrDefault()?.Reveal();
        return wrong.Count == 0;
    }
}
