using static LudoMivel.Game.PanelTools;

namespace LudoMivel.Game;

/// <summary>Marks a tier that carries no colour state; shown in "Legacy.Home.Elite" and "Looks.Motion".</summary>
static class ElitePlainCard
{
    static readonly (string Grid, Color Accent)[] Accents =
        [("EliteDuelEntryGrid", Hex("#FF5C7A")), ("EliteArenaEntryGrid", Hex("#D9491F"))];

    public static void Style(Button card, bool selected, bool duel, bool keepsFill)
    {
        var (node, accent) = (card.Node.Pressable(), ElitePalette.ActionOf(duel).Normal);
        if (card.Get<LudoMivelAAAPanelInteractiveFX>() is { } other) other.Enabled = false;
        if (!keepsFill)
        {
            var chosen = duel ? Hex("#1D1628") : Hex("#0F1C26");
            SetButtonFill(card, selected ? chosen : White(0.055f), Color.White, "EliteEntryAmount");
            PlainEntryCard.Light(node, LudoMivelAAAElitePurpleHtmlParity.Look, selected, duel);
        }
        PlainEntryCard.Mark(node, LudoMivelAAAElitePurpleHtmlParity.Look, selected, accent,
            keepsFill ? accent.WithAlpha(duel ? 0.34f : 0.4f) : White(0.1f), Color.White);
        if (keepsFill) ConfigureEliteEntryButtonMotion(node, selected);
    }

    static void ConfigureEliteEntryButtonMotion(Node card, bool selected)
    {
        if (GridAccent(card) is not { } accent) return;
        var fx = card.GetOrAdd<LudoMivelAAAEliteButtonMotionFX>();
        (fx.Enabled, fx.HoverLiftY, fx.HoverScale, fx.PressedScale, fx.Overshoot) = (true, 0, 1.018f, 0.955f, 0.055f);
        (fx.PressDuration, fx.ReleaseDuration, fx.OutlineTransitionDuration) = (0.055f, 0.16f, 0.14f);
        fx.ConfigureEntryCardState(selected, accent);
    }

    static Color? GridAccent(Node card)
    {
        for (var above = card; above is not null; above = above.Parent)
            foreach (var (grid, accent) in Accents)
                if (above.Name == grid) return accent;
        return null;
    }
}
