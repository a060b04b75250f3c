namespace LudoMivel.Game;

/// <summary>Lies over the board until everybody is there and the countdown is over. It takes no taps.</summary>
static class MatchSyncOverlay
{
    static readonly Color Gold = AppVisualPalette.GoldRim, Mint = Color.Hex("#B9FFD9");

    public static void Build(Node sections, GameplaySessionLauncher launcher)
    {
        var overlay = sections.Filled("03_Sync_Loading_Overlays").Filled("SyncOverlay").Hidden();
        overlay.Add<FadeGroup>(group => group.TakesHits = group.Interactable = false);
        var card = Card(overlay.Filled("MatchFlowCountdownRuntimeRoot"));
        LegacyOverlayTheme.ApplyTree(overlay);
        sections.Add<GameplayCountdownOverlay>(countdown =>
        {
            countdown.BoardRoots = [sections.FindBelow("BoardRoom")!];
            (countdown.OverlayRoot, countdown.Card, countdown.Launcher) = (overlay, card, launcher);
        });
    }

    static CountdownCard Card(Node root)
    {
        root.Filled("Backdrop").Add<Picture>(shade => shade.Color = Color.Black.WithAlpha(0.44f));
        var card = root.Hung("MatchFlowCountdownCard", Anchor.Middle, new(0, -24), new(880, 510));
        card.Surface(ModalSheet.Look with { Rim = Gold });
        Line(card.Between("Kicker", 0.07f, 0.82f, 0.93f, 0.92f), 26, Gold, "MATCH FLOW").CharacterSpacing = 12;
        var track = card.Between("ProgressTrack", 0.07f, 0.11f, 0.93f, 0.15f);
        track.Surface(Bar(Color.White.WithAlpha(0.14f)));

        return card.Add<CountdownCard>(face =>
        {
            face.Title = Line(card.Between("Title", 0.07f, 0.66f, 0.68f, 0.83f), 56, AppVisualPalette.Text);
            face.Step = Line(card.Between("Step", 0.68f, 0.66f, 0.93f, 0.83f), 34, Mint, align: TextAlign.Right);
            face.Status = Line(card.Between("Status", 0.33f, 0.36f, 0.95f, 0.62f), 33, AppVisualPalette.Text);
            face.Hint = Line(card.Between("Hint", 0.33f, 0.22f, 0.95f, 0.36f), 26, AppVisualPalette.Muted);
            face.Hint.Font = Font.Regular;
            face.Number = card.Between("Number", 0.07f, 0.21f, 0.29f, 0.63f).Write("", 170, Font.Black, Gold);
            (face.Number.AutoSize, face.Number.MinSize, face.Number.MaxSize) = (true, 70, 170);
            face.ProgressFill = track.Between("ProgressFill", 0, 0, 0.18f, 1);
            face.ProgressFill.Surface(Bar(Gold));
        });
    }

    static SurfaceLook Bar(Color color) => new(color, color, Color.Clear, 10);

    static Label Line(Node node, float size, Color color, string text = "", TextAlign align = TextAlign.Left)
    {
        var label = node.Write(text, size, Font.Bold, color, align);
        (label.Wrap, label.AutoSize, label.MinSize, label.MaxSize) = (true, true, size * 0.7f, size);
        return label;
    }
}
