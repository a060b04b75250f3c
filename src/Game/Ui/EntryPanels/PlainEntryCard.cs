/*
 * Builds and tints the layers of an entry card, finding them by names that the look supplies.
 * EnsureChrome makes one set of lights per mode, Light shows the set of the current mode and
 * orders the layers, and Mark sets the outline, text and check. Light skips a set that does not
 * exist, so EnsureChrome has to run first for the lights to show.
 */
using static LudoMivel.Game.PanelTools;

namespace LudoMivel.Game;

/// <summary>
/// An entry card without a colour state, as in "Legacy.Home.Classic": its outline, dot and lights tell what is chosen.
/// </summary>
static class PlainEntryCard
{
    /// <summary>Gives a card a set of lights for each sub-mode.</summary>
    public static void EnsureChrome(Node card, EntryPanelLook look)
    {
        foreach (var mode in look.Modes)
        {
            var chrome = card.EnsureFilled(Chrome(look, mode));
            chrome.EnsureFilled("Inner", 3, 3, 3, 3).RoundFace(EntryPanelLook.Card.Blend(mode.Accent, 0.06f), 36);
            chrome.EnsureFilled("Sheen", 3, 90, 3, 3).RoundFace(mode.Accent.WithAlpha(0.06f), 36);
            Glow(chrome.EnsureChild("TopGlow"), Anchor.TopLeft, mode.Accent.WithAlpha(0.16f));
            Glow(chrome.EnsureChild("BottomGlow"), Anchor.BottomRight, mode.Accent.WithAlpha(0.09f));
        }
    }

    public static void Light(Node card, EntryPanelLook look, bool selected, bool duel)
    {
        var accent = (duel ? look.Duel : look.Arena).Accent;
        Glow(card.EnsureChild(look["EntryGlow"]), Anchor.BottomRight, accent.WithAlpha(selected ? 0.3f : 0.08f))
            .MoveFirst();
        // An unselected card keeps this layer at alpha 0, so selecting only changes a colour.
        card.EnsureFilled(look["EntryActiveFill"]).RoundFace(accent.WithAlpha(selected ? 0.14f : 0), 38.25f)
            .MoveFirst();
        foreach (var mode in look.Modes)
            if (card.MaybeChild(Chrome(look, mode)) is { } chrome)
            {
                chrome.Active = mode.IsDuel == duel;
                // A later MoveFirst goes ahead of earlier ones, so the siblings end as lights,
                // active fill, glow, then the rest of the card.
                chrome.MoveFirst();
            }
    }

    public static void Mark(Node card, EntryPanelLook look, bool selected, Color accent, Color idleDot, Color ink)
    {
        Recolor(card.MaybeBelow(look["EntryLocal"]), White(selected ? 0.78f : 0.68f));
        card.Edged(selected ? accent.WithAlpha(0.82f) : White(0.075f), selected ? 1.55f : 1.1f);
        // A card without a check still has its outline and text done by now.
        if (card.MaybeBelow(look["EntryCheck"]) is not { } check) return;
        check.Active = true;
        Recolor(check, selected ? accent : idleDot);
        if (check.GetBelow<Label>(inactive: true) is { } mark)
            (mark.Node.Active, mark.Text, mark.Color) = (selected, selected ? "✓" : "", ink);
    }

    /// <summary>
    /// EnsureChrome and Light must both build the key here: a mode named "Duel" gives
    /// "EntryDuelChrome".
    /// </summary>
    static string Chrome(EntryPanelLook look, EntryModeLook mode) => look[$"Entry{mode.Name}Chrome"];

    static Node Glow(Node glow, Vector2 corner, Color color) =>
        glow.IconFace(LudoMivelAAAHomeUiSpriteUtility.GetSoftCircleSprite(), color)
            .Box.At(corner, Vector2.Zero, new(130)).Node;
}
