namespace LudoMivel.Game;

/// <summary>MrMivel looks over his seat and says what to do. He is as large as the screen has room for.</summary>
sealed record PracticeStage(Picture Portrait, MrMivelMood Mood, Label Status)
{
    // The seat's upper edge follows the board, which lies at 46 % of the height.
    const float BoardCenter = 0.46f;
    const float SeatTop = 736;
    const float PortraitWidth = 330;

    public static PracticeStage Build(Node safe)
    {
        var stage = safe.Filled("Stage");
        stage.Box.AnchorMin = new Vector2(0.5f, BoardCenter);
        stage.Box.AnchorMax = new Vector2(0.5f, 1);
        stage.Box.OffsetMin = new Vector2(-500, SeatTop);
        stage.Box.OffsetMax = new Vector2(500, -126);

        var dragon = stage.Filled("Portrait");
        dragon.Box.AnchorMax = new Vector2(0, 1);
        dragon.Box.Pivot = Vector2.Zero;
        dragon.Box.SetWidth(PortraitWidth);
        var portrait = dragon.Show("Brand/mivel");
        var mood = dragon.Add<MrMivelMood>();

        var bubble = stage.Hung("Bubble", Anchor.Right, Vector2.Zero, new(650, 120));
        var tail =
            bubble.Hung("Tail", Anchor.Left, new(-14, -6), new(40), new(0, 0.5f));
        tail.Box.Turn = 45;
        tail.Surface(new(AppVisualPalette.Text, AppVisualPalette.Text, Color.Clear, 8));
        bubble.Surface(new(Color.White, AppVisualPalette.Muted, Color.Clear, 40, Shadow: 1));
        var status = bubble.Filled("Status", 34, 8, 34, 8).Write("", 38, Font.SemiBold, AppVisualPalette.Ink);
        status.Wrap = true;
        return new(portrait, mood, status);
    }
}
