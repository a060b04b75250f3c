using static LudoMivel.Game.AppVisualPalette;

namespace LudoMivel.Game;

/// <summary>Home's own word on a resume. During that of a match, the larger shared banner lies over it.</summary>
sealed record ResumeBanner(Node Root, Label Text)
{
    public static ResumeBanner Build(Node canvas)
    {
        var root = canvas.Filled("ResumeBanner").Hidden();
        root.Tint(ModalScrim, takesHits: true);
        root.Centred("Card", 800, 440).With(card =>
        {
            card.Surface(SurfaceLook.Navy with { Radius = 44, Depth = SurfaceDepth });
            DotSpinner.Build(card, "Spinner", up: 110);
            card.Centred("Message", 700, 170, up: -50).Say("", 42, Font.SemiBold, AppVisualPalette.Text);
            card.Centred("Hint", 700, 44, up: -166).Say("PLEASE KEEP THE APP OPEN", 28, Font.Bold, GoldRim);
        });
        return new(root, root.Find("Card/Message")!.Get<Label>()!);
    }
}
