namespace LudoMivel.Game;

/// <summary>Lies over the board of a run that cannot go on, with the two ways out. It ends with its scene.</summary>
public static class SoloRecoveryPanel
{
    const string Name = "SoloRecoveryPanel";
    const float Width = 980, Margin = 52, Gap = 24, ButtonHeight = 120;

    /// <summary>A button, which closes the panel before it acts.</summary>
    public readonly record struct Choice(string Label, Action Take);

    public static void Show(string title, string message, Choice tryAgain, Choice goHome)
    {
        Hide();
        var root = Stage.Canvas(Name);
        root.Get<Canvas>()!.Order = CanvasOrders.SoloRecovery;
        if (InputRouter.Current is null) root.Add<InputRouter>();
        root.Filled("Shade").Add<Picture>(shade => shade.Color = AppVisualPalette.ModalScrim with { A = 0.86f });

        var card = root.Hung("Card", Anchor.Middle, Vector2.Zero, new(Width, 650));
        card.Surface(SurfaceLook.Navy with { Radius = 44, Depth = AppVisualPalette.SurfaceDepth });
        var badge = card.Hung("Badge", Anchor.Top, new(0, -56), new(136));
        badge.Surface(SurfaceLook.Navy with { Rim = AppVisualPalette.GoldRim, Radius = 68 });
        badge.Filled("Icon", 36, 36, 36, 36).Show("Emoji/f012").Color = AppVisualPalette.GoldRim;
        Line(card, "Title", -220, 70).Write(title, 50, Font.Bold, AppVisualPalette.Text);
        Line(card, "Message", -296, 150).Write(message, 36, Font.Medium, AppVisualPalette.Muted).Wrap = true;
        Offer(card, "GoHomeButton", SurfaceLook.NavyButton, goHome, 0);
        Offer(card, "TryAgainButton", SurfaceLook.GoldButton, tryAgain, 1);
    }

    public static void Hide()
    {
        if (Find.Active(Name) is not { } root) return;
        root.Active = false;
        root.Destroy();
    }

    static Node Line(Node card, string name, float y, float height) =>
        card.Hung(name, Anchor.Top, new(0, y), new(Width - 2 * Margin, height));

    static void Offer(Node card, string name, SurfaceLook look, Choice choice, int column)
    {
        var size = new Vector2((Width - 2 * Margin - Gap) / 2, ButtonHeight);
        var node = card.Hung(name, Anchor.BottomLeft, new(Margin + column * (size.X + Gap), Margin), size);
        node.Button(look, choice.Label).Clicked.Add(() =>
        {
            Hide();
            choice.Take();
        });
    }
}
