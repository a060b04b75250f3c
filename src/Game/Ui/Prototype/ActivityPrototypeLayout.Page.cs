/*
 * Apply is the entry for each frame: it fits the safe rectangle, derives the unit from its width,
 * and runs LayOut only when Fingerprint differs from the stored one. LayOut then places the page
 * from top to bottom, going through Rows and PlacePager to find the content's height, and ends
 * with the sheets. Everything is reckoned in prototype pixels and multiplied by the unit on its
 * way to a box, so the unit must be set before any placing. The look of the controls is refreshed
 * on every pass, laid out anew or not.
 */
using System.Runtime.CompilerServices;
using Rectangle = LudoMivel.Engine.Box;

namespace LudoMivel.Game;

// The pass over the page, and the words in which its steps are told.
public sealed partial class ActivityPrototypeLayout
{
    const float HeaderHigh = 87, FooterHigh = 37;

    int laidOut;
    float unit = -1;

    IActivityContent? Told => Root!.Get<IActivityContent>();

    /// <summary>The colour of an amount or a status, by what it says.</summary>
    public static Color Tone(string? text) => text.Word() switch
    {
        ['-' or '−', ..] => Red,
        var word when word.HoldsAny("lost", "fail", "cancel", "reject") => Red,
        var word when word.HoldsAny("rank", "refund") => Blue,
        var word when word.HoldsAny("score", "pend", "process") => Gold,
        _ => Green,
    };

    /// <summary>For every frame: the page is measured anew only when something on it has changed.</summary>
    public void Apply()
    {
        if (!Enabled || Root == null || SafeRect is null) return;
        Safe(SafeRect);
        unit = SafeRect.Width / PrototypeWidth;
        if (unit <= 0) return;
        // The print is taken again after LayOut, because the layout itself changes what is hashed:
        // it switches nodes off and rewrites labels. Storing the earlier print would cause another
        // layout on the next frame.
        if (Fingerprint() != laidOut)
        {
            LayOut();
            laidOut = Fingerprint();
        }
        // Which button is chosen is not part of the fingerprint, so the controls cannot wait for a
        // new layout.
        for (var i = 0; i < Controls.Count; i++) ShowControl(Controls[i]);
    }

    /// <summary>What the layout follows from: sizes, what is shown, what it says and what the page tells.</summary>
    int Fingerprint()
    {
        var (print, told) = (new HashCode(), Told);
        print.Add((SafeRect!.Size, Root!.Box.Size, told?.DetailStatus, told?.Counts ?? (-1, -1)));
        print.Add(told?.OpenNotice.GetValueOrDefault() ?? default);
        foreach (var node in Root.SelfAndBelow(inactive: false))
        {
            // The node's identity goes in, and HashCode depends on order, so a row that appears,
            // vanishes or moves changes the print even if all texts stay alike.
            print.Add(RuntimeHelpers.GetHashCode(node));
            if (node.Get<Label>() is { } label) print.Add(label.Shown);
            // A notice can become read without any visible label changing, so the list's direct
            // children add their notice too.
            if (node.Parent?.Box == List) print.Add(told?.NoticeOf(node.Name).GetValueOrDefault() ?? default);
        }
        return print.ToHashCode();
    }

    void LayOut()
    {
        // The safe height in prototype pixels: a rectangle of 860 by 1800 gives a unit of 2 and a
        // bottom of 900, so the footer starts at 863.
        var bottom = SafeRect!.Height / unit;
        Put(Header, 0, 0, 430, HeaderHigh);
        Put(Footer, 0, bottom - FooterHigh, 430, FooterHigh);
        Put(F("HistoryToast")?.Box, 100, bottom - 59, 230, 34);
        Viewport(MainScroll, HeaderHigh, FooterHigh, unit);
        Put(Summary, 20, 12, 390, 178.6f);
        Put(Toolbar, 20, 209.6f, 390, 46);
        Put(Tabs, 20, 271.6f, 390, 34);
        Put(Section, 22, 329.6f, 386, 17);
        Spread(Tabs, gap: 7, height: 34);
        Place(Boxes, unit);
        ShowCounts();
        foreach (var (text, size, weight) in Types) Text(text, size, weight, text.Color, text.Align);
        // Styling sets a minimum size of its own, so this lower one has to follow the loop.
        Named("HistoryNetWinning")?.MinSize = 8 * unit;
        foreach (var face in Root!.EachBelow<ProfileCardSurface>(inactive: true))
            if (face.Prototype) face.Radius = unit * face.PrototypeCssRadius;

        Content(MainScroll, unit * (PlacePager(Rows()) + 24));
        FullBleed(Background);
        Sheets();
    }

    /// <summary>Answers where the page ends.</summary>
    float PlacePager(float end)
    {
        // The end passes through unchanged without an active pager; otherwise it grows by 59: a
        // gap of 10, the pager's 29 and 20 below.
        if (Pager is null) return end;
        if (MainScroll?.Content is { } content && Pager.Parent != content) Pager.Node.SetParent(content.Node);
        if (!Pager.Node.Active) return end;
        Put(Pager, 20, end + 10, 390, 29);
        var buttons = ButtonsOf(Pager);
        // Buttons 29 wide in steps of 36 take 36n - 7, so centring them in 390 starts at (397 -
        // 36n) / 2: three buttons start at 144.5.
        for (var i = 0; i < buttons.Count; i++) Put(buttons[i], (397 - 36 * buttons.Count) / 2f + 36 * i, 0, 29, 29);
        return end + 59;
    }

    void ShowCounts()
    {
        if (!Notifications || Told is not { } told) return;
        // The pattern fails when there are no counts, so the dash tells "not known" from zero.
        Named("NotificationCenterV3TodayValue")?.Text = told.Counts is var (today, _) ? $"{today}" : "—";
        Named("NotificationCenterV3UnreadValue")?.Text = told.Counts is var (_, unread) ? $"{unread}" : "—";
    }

    static void ShowControl(Control control)
    {
        var (button, face, label, gold, selectable) = control;
        var isSelected = selectable ? button.Get<ISelectedLook>()?.IsSelected == true : gold;
        // Must be read before the face is overwritten in the next line, or no change would ever be
        // seen.
        var isNew = face.Gold != isSelected;
        face.Gold = isSelected;
        Faced(button, face);
        if (label == null) return;
        LabelInk.Ask(label, isSelected ? Color.Black : White, isNew);
        // Only the exact capitals match, so a label already rewritten falls through unchanged on
        // later frames.
        label.Text = (button.Node.Name, label.Text) switch
        {
            ("NotificationsDetailMarkReadButton", "MARK READ") => "Mark read",
            ("NotificationsDetailMarkReadButton", "MARK UNREAD") => "Mark unread",
            ("NotificationsDetailClearButton", "DELETE") => "Delete",
            _ => label.Text,
        };
    }

    /// <summary>The face alone shows the button's states.</summary>
    static void Faced(Button button, ProfileCardSurface face)
    {
        (button.TargetGraphic, button.ShowsState) = (face, false);
        // This runs every frame, so the component is added only once. The lambda sits in its own
        // function so that its closure is made only then.
        if (button.Get<PrototypeButtonFace>() is null) Follow(button, face);

        static void Follow(Button button, ProfileCardSurface face) =>
            button.Node.Add<PrototypeButtonFace>(shown => shown.Face = face);
    }

    /// <summary>Shares the page's width among the buttons of a block.</summary>
    void Spread(Rectangle? block, float gap, float height)
    {
        var buttons = ButtonsOf(block);
        // The extra gap pays for the one the last button does not need: three tabs with a gap of 7
        // get a share of 132.33 and a width of 125.33, and the last ends at 390. With no buttons
        // the float division gives infinity, which the loop never uses.
        var share = (390 + gap) / buttons.Count;
        for (var i = 0; i < buttons.Count; i++) Put(buttons[i], share * i, 0, share - gap, height);
    }

    static List<Rectangle> ButtonsOf(Rectangle? block) => block is null ? []
        : [.. block.Node.Children.Where(child => child.Active && child.Get<Button>() != null).Select(it => it.Box)];

    Node? F(string name) => Root!.MaybeBelow(name);

    Label? Named(string name) => F(name)?.Get<Label>();

    void Put(Rectangle? rect, float x, float y, float width, float height) => At(rect, x, y, width, height, unit);

    /// <summary>How large a text may grow to be readable depends on its box, so that comes first.</summary>
    void Text(Label? text, float size, int weight, Color color, TextAlign align)
    {
        if (text == null) return;
        (text.Color, text.Align, text.Overflow, text.Markup) = (color, align, TextOverflow.Ellipsis, false);
        Style(text, FontOf(weight), size, unit);
    }

    /// <summary>The height that a text wants at a width.</summary>
    float Measure(Label? text, float size, int weight, float width, float least, float most)
    {
        if (text == null) return least;
        // Room for each paragraph's first line: without it, the text would be set smaller.
        Put(text.Box, 0, 0, width, least * (1 + text.Text.AsSpan().Count('\n')));
        // The weight decides the colour here and the alignment is left, so callers that want
        // otherwise must set it after measuring.
        Text(text, size, weight, weight >= 600 ? White : Muted, TextAlign.Left);
        text.Wrap = true;
        return Math.Clamp(text.HeightAt(width * unit) / unit, least, most);
    }

    /// <summary>Switches off whatever would write over the layout.</summary>
    static void StopWriters(Node row)
    {
        // Inactive parts are included, so that none starts writing when its node is switched on
        // later.
        foreach (var part in row.EachBelow<Component>(inactive: true))
            if (part is ClipRect or ClipShape or LayoutGroup or FitContent or AppTextStyle or Shadow or VertexEffect
                or LudoMivelAAAPanelInteractiveFX || part.ClassName.HoldsAny(
                    "ButtonFx", "Control3D", "NoticeIcon", "NoticeHistoryFx", "ShadowOnlyFx", "PillAutoWidth"))
                part.Enabled = false;
    }
}
