using System.Numerics;
using LudoMivel.Engine;

namespace LudoMivel.Game;

/// <summary>Lies over the board until everybody is there.</summary>
static class MatchSyncOverlay
{
    public static void Build(Node sections)
    {
        var overlay = sections.Filled("03_Sync_Loading_Overlays").Filled("SyncOverlay");
        overlay.Active = false;
        overlay.Add<FadeGroup>(group => group.TakesHits = group.Interactable = false);
        overlay.Filled("Shade").Add<Picture>(shade => (shade.Color, shade.TakesHits) = (AppVisualPalette.ModalScrim, false));
        var card = overlay.Hung("Card", new Vector2(0.5f), Vector2.Zero, new Vector2(860, 380));
        card.Surface(new(AppVisualPalette.NavyTop, AppVisualPalette.NavyBottom, AppVisualPalette.GoldRim, 44, AppVisualPalette.SurfaceDepth));
        Line(card, "Title", 120, 56, Font.Bold, "Preparing your match", AppVisualPalette.Text);
        Line(card, "Countdown", 10, 96, Font.Black, "", AppVisualPalette.GoldRim);
        Line(card, "Status", -115, 38, Font.Medium, "Syncing players…", AppVisualPalette.Muted);
    }

    static void Line(Node card, string name, float y, float size, Font font, string text, Color color) =>
        card.Hung(name, new Vector2(0.5f), new Vector2(0, y), new Vector2(780, size * 1.3f)).Write(text, size, font, color);
}
