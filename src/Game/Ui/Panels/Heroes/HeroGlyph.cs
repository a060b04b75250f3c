/*
 * Writes one bold, centred sign that neither wraps nor takes hits, with emoji support applied
 * after the text is set.
 */
namespace LudoMivel.Game;

/// <summary>The one bold sign in a hero's badge.</summary>
static class HeroGlyph
{
    public static void Write(Label label, string? sign, float size)
    {
        (label.Text, label.Size, label.FontStyle, label.Align) = (sign, size, FontStyle.Bold, TextAlign.Center);
        (label.Wrap, label.Overflow, label.TakesHits) = (false, TextOverflow.Free, false);
        LudoMivelAAATextEmojiSupport.Apply(label);
    }
}
