using System.Runtime.CompilerServices;

namespace LudoMivel.Game;

/// <summary>Keeps texts large enough to read where their rectangle has room, and prose in the plain font.</summary>
public static class ReadableTypography
{
    const float LineHeight = 1.16f, Shrink = 0.94f, SmallestProse = 14, SmallestText = 12;

    static readonly string[] ProseWords =
        ["description", "subtitle", "message", "body", "hint", "note", "footer", "explanation"];

    // By text and not by name: the names of a long list differ from row to row.
    static readonly ConditionalWeakTable<Label, object> Prose = [];
    static readonly object Yes = new(), No = new();

    /// <summary>The size is the prototype's; the unit turns it into the canvas's.</summary>
    public static void Apply(Label? text, float designSize, float unit)
    {
        if (text != null) Apply(text, text.TextStyle, designSize, unit);
    }

    /// <summary>The same on top of a new style, so that the text is set only once.</summary>
    public static void Apply(Label text, TextStyle style, float designSize, float unit)
    {
        if (unit <= 0) return;
        if (!AppVisualTypography.IsIcon(text))
        {
            style = Readable(text, style, designSize, unit);
            text.HasGradient = false;
        }
        text.Font = style.Font;
        text.TextStyle = style;
    }

    static TextStyle Readable(Label text, TextStyle style, float designSize, float unit)
    {
        var isProse = IsProse(text);
        var lines = 1 + text.Text.AsSpan().Count('\n');
        var room = (text.Box.Height - style.Margins.Height) / unit;
        var fitting = room > 0 ? room / (lines * LineHeight) : designSize;
        var wanted = Math.Max(isProse ? SmallestProse : SmallestText, designSize);
        var size = Math.Max(designSize, Math.Min(wanted, fitting)) * unit;
        if (isProse)
        {
            var font = VisualPolishTheme.Current.Regular;
            style = style with { Font = font, Style = style.Style & ~FontStyle.Bold, Weight = 400 };
        }
        return style with
        {
            Size = size,
            MaxSize = size,
            MinSize = size * Shrink,
            WordSpacing = 0,
            CharacterSpacing = isProse ? 0 : Math.Clamp(style.CharacterSpacing, 0, 2),
        };
    }

    static bool IsProse(Label text) => Prose.GetValue(text, static text => IsProse(text.Node.Name) ? Yes : No) == Yes;

    static bool IsProse(string name) =>
        name.Equals("copy", StringComparison.OrdinalIgnoreCase)
        || name.Equals("sub", StringComparison.OrdinalIgnoreCase)
        || ProseWords.Any(word => name.Contains(word, StringComparison.OrdinalIgnoreCase));
}
