using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text;

namespace LudoMivel.Game;

/// <summary>Leaves no empty boxes in texts: takes out emoji that neither the fonts nor our pictures know.</summary>
public static class LudoMivelAAATextEmojiSupport
{
    const char Joiner = '\u200D', EmojiForm = '\uFE0F', Naira = '₦';
    const string NoGlyph = "•";

    static readonly (string Word, string Text)[] Stead =
        [("Refer", "GIFT"), ("Reward", "STAR"), ("Duel", "DUEL"), ("Offers", "DEAL")];

    static readonly ConditionalWeakTable<Scene, object> Treated = [];

    public static void Apply(Label? text)
    {
        if (text != null) text.Text = ResolveDisplayText(text.Node.Name, text.Text);
    }

    /// <summary>All texts here and below; with <paramref name="cleanPrices"/> an N stands for the naira sign.</summary>
    public static void ApplyAllInChildren(Node? root, bool cleanPrices)
    {
        if (root == null) return;
        foreach (var text in root.AllBelow<Label>(inactive: true))
        {
            if (cleanPrices) text.Text = SanitizePriceText(text.Text);
            Apply(text);
        }
    }

    /// <summary>Once for each load of a scene.</summary>
    public static void ApplyAllInScene(Scene scene, bool cleanPrices)
    {
        if (!scene.IsLoaded || !Treated.TryAdd(scene, scene)) return;
        foreach (var root in scene.Roots) ApplyAllInChildren(root, cleanPrices);
    }

    /// <summary>For a start that goes straight home; after any other, the lobby sees to its texts itself.</summary>
    public static void SanitizeActiveSceneTextEmoji()
    {
        if (App.Scenes.Active is { Name: SceneNames.Home } home) ApplyAllInScene(home, cleanPrices: true);
    }

    /// <summary>Offered: whether a text is letters and figures alone.</summary>
    public static bool IsAsciiAlnumSymbol(string? text) =>
        text is { Length: > 0 } && text.All(char.IsAsciiLetterOrDigit);

    [return: NotNullIfNotNull(nameof(text))]
    public static string? SanitizePriceText(string? text) => text?.Replace(Naira, 'N');

    /// <summary>What an object shows in place of a text. When nothing of it can be shown, its name decides.</summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? ResolveDisplayText(string? name, string? text)
    {
        if (string.IsNullOrEmpty(text)) return text;
        var shown = StripUnsupportedEmoji(text).Trim();
        if (Has("PromoKicker") || Has("HeroEyebrow")) return shown == "" ? "PLAY FREE" : shown.ToUpperInvariant();
        if (shown != "") return shown;
        if (Has("ProfileAvatar")) return "P";
        if (Has("PlayerName") || Has("WelcomeText") || Has("OnlineNow") || (Has("Wallet") && Has("Value"))) return text;
        if (Has("Eyebrow")) return "";
        foreach (var (word, stead) in Stead)
            if (Has(word)) return stead;
        return Has("Icon") || Has("Glyph") || Has("BigSymbol") ? NoGlyph : "";

        bool Has(string word) => name is not null && name.Contains(word, StringComparison.OrdinalIgnoreCase);
    }

    /// <summary>The sign of an icon, or a dot when it cannot be shown.</summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? ResolveGlyphIcon(string? text)
    {
        if (string.IsNullOrEmpty(text)) return text;
        var shown = StripUnsupportedEmoji(text).Trim();
        return shown == "" ? NoGlyph : shown;
    }

    [return: NotNullIfNotNull(nameof(text))]
    public static string? StripUnsupportedEmoji(string? text)
    {
        if (text is null || !text.AsSpan().ContainsAnyInRange(Joiner, char.MaxValue)) return text;
        var shown = new StringBuilder(text.Length);
        for (var i = 0; i < text.Length;)
        {
            var sign = text.AsSpan(i, StringInfo.GetNextTextElementLength(text, i));
            i += sign.Length;
            if (sign[0] >= Joiner && InlinePictures.Has(sign.ToString())) shown.Append(sign);
            else
                foreach (var part in sign)
                    if (!IsEmoji(part)) shown.Append(part);
        }
        return shown.ToString();
    }

    static bool IsEmoji(char part) => char.IsSurrogate(part)
        || part is Joiner or EmojiForm or >= '\u2600' and <= '\u27BF' or >= '\u2B00' and <= '\u2BFF';
}
