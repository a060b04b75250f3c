using System.Numerics;
using LudoMivel.Engine;

namespace LudoMivel.Game;

/// <summary>The connection's bars, and the warning that it is poor. The warning also opens where the bars are hidden.</summary>
sealed record MatchNetwork(
    Node Bars, Picture SignalIcon, Picture[] SignalBars, Label RoundTrip, Node Warning, FadeGroup WarningGroup, Label Message, Button Continue)
{
    const float BarWidth = 10, BarStep = 9;
    static readonly Vector2 Middle = new(0.5f);

    public static MatchNetwork Build(Node canvas)
    {
        var bars = canvas.Hung("NetworkQualityIndicator", Vector2.One, new Vector2(-136, -36), new Vector2(190, 64));
        var icon = bars.Hung("SignalIcon", new Vector2(0, 0.5f), Vector2.Zero, new Vector2(40)).Show("Emoji/f012");
        Picture[] signal = [.. Enumerable.Range(1, 4).Select(bar =>
            bars.Hung($"Bar{bar}", Vector2.Zero, new Vector2(36 + bar * (BarWidth + 4), 14), new Vector2(BarWidth, bar * BarStep)).Add<Picture>())];
        var trip = bars.Hung("RoundTrip", new Vector2(1, 0.5f), Vector2.Zero, new Vector2(84, 40)).Write("", 26, Font.SemiBold, AppVisualPalette.Muted, TextAlign.Right);
        bars.Active = false;

        var warning = canvas.Filled("NetworkWarning");
        warning.Add<Picture>(shade => shade.Color = AppVisualPalette.ModalScrim);
        var group = warning.Add<FadeGroup>();
        var card = warning.Hung("Card", Middle, Vector2.Zero, new Vector2(880, 520));
        card.Surface(new(AppVisualPalette.NavyTop, AppVisualPalette.NavyBottom, AppVisualPalette.DangerRim, 44, AppVisualPalette.SurfaceDepth), takesHits: true);
        var message = card.Filled("Message", 60, 200, 60, 48).Write("", 38, Font.Medium, AppVisualPalette.Text);
        message.Wrap = true;
        var go = PracticeButton.Build(card.Hung("ContinueButton", new Vector2(0.5f, 0), new Vector2(0, 48), new Vector2(420, 112)), PracticeButton.Gold, "Continue");
        warning.Active = false;
        return new(bars, icon, signal, trip, warning, group, message, go);
    }
}
