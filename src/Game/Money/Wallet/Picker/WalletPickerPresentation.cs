/*
 * Sizes and places a picker's sheet, head and rows in design units that are scaled to the safe
 * area. WalletPickerSheet fills the fields and then calls Filter, which hides rows that do not
 * match and forces a layout through Invalidate and Apply. After that the late update calls Apply,
 * which returns early while the safe area's size and the keyboard's share are unchanged. The up
 * and down keys move the selection through Walk.
 */
using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>Lays a picker out for screen and keyboard, filters its rows and walks them by key.</summary>
public sealed partial class WalletPickerPresentation : Component, IScreenOwner
{
    static readonly string[] Separators = [" — ", " · ", " • "];

    /// <summary>
    /// These must be set before Filter or Apply runs, as both use them unchecked. Only search and
    /// empty may be missing, for a picker without a search line.
    /// </summary>
    public Box safe = null!, sheet = null!, handle = null!;
    public Button close = null!;
    public ScrollView scroll = null!;
    public Label title = null!, subtitle = null!;
    [MayBeEmpty] public InputField? search;
    [MayBeEmpty] public Label? empty;
    public List<Row> rows = [];

    readonly List<ProfileCardSurface> faces = [];
    (Vector2 Size, float Keyboard)? laidOutFor;

    /// <summary>Stays, so that the sheet does not jump when the keyboard goes.</summary>
    bool pinnedAboveKeyboard;

    public sealed record Row(Button Root, Box Badge, Box State, Label Title, Label Detail);

    public ScreenKind Screen => ScreenKind.WalletPicker;

    public static void StyleText(Label text)
    {
        var theme = VisualPolishTheme.Current;
        text.Font = text.Node.Name switch
        {
            "OptionDetail" or "PickerSubtitle" => theme.Regular,
            "PickerTitle" => theme.Bold,
            _ => theme.Semi,
        };
        (text.FontStyle, text.Weight, text.WordSpacing, text.CharacterSpacing) = (FontStyle.Normal, 400, 0, 0);
        text.HasGradient = false;
    }

    /// <summary>Of an account's number only the last four digits are shown.</summary>
    public static (string Title, string Detail) SplitOption(string? raw, bool isAccount)
    {
        // Split at the first separator alone, so later ones stay in the detail. "Bank — 12 · Main"
        // gives "Bank" and "12 · Main"; null gives two empty texts.
        var parts = (raw?.Trim() ?? "").Split(Separators, 2, StringSplitOptions.None);
        var detail = parts.ElementAtOrDefault(1) ?? "";
        return (parts[0], isAccount ? Number().Replace(detail, Mask) : detail);

        // Spaces and dashes are dropped before counting: "12 34-56 78" has eight digits and
        // becomes "•••• 5678". A match with fewer than five digits is left as it is.
        static string Mask(Match number) => string.Concat(number.Value.Where(char.IsDigit)) is { Length: >= 5 } digits
            ? "•••• " + digits[^4..]
            : number.Value;
    }

    bool IScreenOwner.StyleText(Label text)
    {
        StyleText(text);
        return true;
    }

    public void Track(ProfileCardSurface face) => faces.Add(face);

    public void Invalidate() => laidOutFor = null;

    /// <summary>A row is found by its English and by what the player reads.</summary>
    public void Filter(string? query)
    {
        query = query?.Trim() ?? "";
        // An empty query is contained in any text and so shows all rows. The line break keeps a
        // query from matching across the stored and the shown text.
        foreach (var (root, _, _, name, detail) in rows)
            root.Node.Active = $"{name.Text} {detail.Text}\n{name.Shown} {detail.Shown}"
                .Contains(query, StringComparison.OrdinalIgnoreCase);
        empty?.Node.Active = !rows.Exists(row => row.Root.Node.Active);
        scroll.Stop();
        scroll.Content!.Position = Vector2.Zero;
        // Hiding rows changes neither the safe area nor the keyboard, so without this Apply would
        // return early and leave gaps where the hidden rows were.
        Invalidate();
        Apply();
    }

    public void Apply()
    {
        HomePrototypeLayout.PhysicalSafe(safe);
        // The keyboard's share of the screen height counts only while the search line has focus,
        // and at most as 60 percent.
        var keyboard = search is { IsFocused: true }
            ? Math.Clamp(App.Screen.KeyboardHeight / App.Screen.Height, 0, 0.6f)
            : 0;
        pinnedAboveKeyboard |= keyboard > 0;
        if (laidOutFor == (safe.Size, keyboard)) return;
        laidOutFor = (safe.Size, keyboard);

        // One design unit in safe-area units. A safe area of 860 by 1680 gives min(2, 4) = 2, a
        // room of 840 units and a sheet 406 wide.
        var unit = Math.Min(safe.Width / 430, safe.Height / 420);
        if (unit <= 0) return;
        var width = Math.Min(430, safe.Width / unit - 24);
        var list = PlaceRows(width, unit);
        // Height kept for the head above the list. The search line ends at 91 + 44 = 135, hence
        // 145 with it and 100 without.
        var depth = search is null ? 100 : 145;
        var room = safe.Height / unit;
        var cap = keyboard > 0 ? (1 - keyboard) * room - 24 : room * (search is null ? 0.78f : 0.88f);
        // As high as the content needs, within the cap. Three rows of 68 make a list of 224;
        // without search that gives 224 + 100 + 16 = 340, below the cap of 0.78 * 840. A low cap
        // still leaves 56 units for the list, if the room allows it.
        var height = Math.Min(list + depth + 16, Math.Min(Math.Max(cap, depth + 56), room - 24));
        sheet.At(pinnedAboveKeyboard ? Anchor.Top : Anchor.Bottom, new(0, (pinnedAboveKeyboard ? -12 : 12) * unit),
            new Vector2(width, height) * unit);
        PlaceHead(width, unit);

        scroll.Box.Stretch(16 * unit, 16 * unit, 16 * unit, depth * unit);
        scroll.Content!.SizeDelta = new(0, list * unit);
        (scroll.Horizontal, scroll.Vertical) = (false, list * unit > scroll.Box.Height + 1);
        scroll.Sensitivity = (search is null ? 40 : 64) * unit;
        foreach (var face in faces) face.Radius = unit * face.PrototypeCssRadius;
    }

    protected override void OnUpdate()
    {
        if (App.Input.WentDown(Key.Down)) Walk(1);
        else if (App.Input.WentDown(Key.Up)) Walk(-1);
    }

    protected override void OnLateUpdate() => Apply();

    static void At(Box? rect, float x, float y, float width, float height, float unit) =>
        ActivityPrototypeLayout.At(rect, x, y, width, height, unit);

    static void Size(TextGraphic? text, float most, float least, float unit) => text?.TextStyle =
        text.TextStyle with { Size = most * unit, MaxSize = most * unit, MinSize = least * unit };

    [GeneratedRegex(@"\+?\d[\d\s-]{4,}\d")]
    private static partial Regex Number();

    /// <summary>The close button and the shown rows are a ring; the face that Enter would take is lit.</summary>
    void Walk(int step)
    {
        List<Button> ring = [close, .. rows.Select(row => row.Root).Where(root => root.Node.Active)];
        // When the selection is outside the ring, as in the search line, it counts as the close
        // button, so Down goes to the first shown row.
        var at = Math.Max(0, ring.FindIndex(button => button.Node == InputRouter.Current?.Selected));
        // Adding the count keeps the index from going negative: with four buttons, Up from 0 gives
        // (0 - 1 + 4) % 4 = 3, the last row.
        var next = ring[(at + step + ring.Count) % ring.Count];
        next.Select();
        foreach (var face in faces) face.Hovered = face.Node == next.Node;
        if (next != close) scroll.Reveal(next.Box);
    }

    /// <summary>Answers the height of the list.</summary>
    float PlaceRows(float width, float unit)
    {
        // Text starts at 66 and ends 6 units before the state mark. At width 406 it is 264 wide
        // and ends at 330; the mark starts at 336.
        var (y, textWidth) = (0f, width - 142);
        foreach (var (root, badge, state, name, detail) in rows)
        {
            if (!root.Node.Active) continue;
            Size(name, 16, 15, unit);
            // Must come before HeightAt below, which measures the detail at the size set here.
            Size(detail, 13, 12, unit);
            var hasDetail = detail.Node.Active = !detail.Text.IsBlank();
            var lines = hasDetail ? Math.Max(18, detail.HeightAt(textWidth * unit) / unit) : 0;
            // A detail of up to 20 units fits the usual 76; one of 54 makes the row 110 high. Rows
            // without detail are 68.
            var height = hasDetail ? Math.Max(lines + 56, 76) : 68;
            At(root.Box, 0, y, width - 32, height, unit);
            At(badge, 14, (height - 40) / 2, 40, 40, unit);
            At(name.Box, 66, hasDetail ? 14 : (height - 24) / 2, textWidth, 24, unit);
            At(detail.Box, 66, 42, textWidth, lines, unit);
            At(state, width - 70, (height - 22) / 2, 22, 22, unit);
            y += height + 10;
        }
        // Takes off the gap after the last row: two rows of 68 leave y at 156 and a list of 146.
        // Max covers an empty list.
        if (empty is not { Node.Active: true }) return Math.Max(0, y - 10);
        Size(empty, 15, 13, unit);
        At(empty.Box, 0, 0, width - 32, 52, unit);
        return 52;
    }

    void PlaceHead(float width, float unit)
    {
        At(handle, (width - 34) / 2, 10, 34, 4, unit);
        At(title.Box, 20, 28, width - 86, 30, unit);
        At(close.Box, width - 60, 20, CloseCross.Side, CloseCross.Side, unit);
        At(subtitle.Box, 20, 65, width - 40, 22, unit);
        At(search?.Box, 16, 91, width - 32, 44, unit);
        search?.Viewport?.Stretch(left: 12 * unit, right: 12 * unit);
        Size(title, 20, 18, unit);
        Size(subtitle, 13, 12, unit);
        Size(search?.Label, 16, 16, unit);
        Size(search?.Placeholder as Label, 16, 16, unit);
    }
}
