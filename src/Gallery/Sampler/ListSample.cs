/*
 * Builds a scrolling list of players inside a card. Fill makes the scroll view, dresses its bar
 * and then adds one tappable row per name to the content column. Dress is an extension, so other
 * samples can give their scroll views the same bar.
 */
namespace LudoMivel.Gallery;

/// <summary>The sampler's scrolling list.</summary>
static class ListSample
{
    static readonly string[] Players =
    [
        "Awa", "Lamin", "Fatou", "Ebrima", "Isatou", "Musa", "Binta", "Ousman", "Mariama", "Alieu", "Kaddy", "Sulayman",
    ];

    public static void Fill(Node inside)
    {
        var list = inside.Item("Players").Share(height: 1);
        var view = list.MakeScrollView();
        view.Dress();
        // The right padding of 28 keeps the rows clear of the scroll bar.
        var column = view.Content!.Node.Column(10).Padded(right: 28).Fitted();
        for (var i = 0; i < Players.Length; i++) Row(column, i);
    }

    public static void Dress(this ScrollView view)
    {
        view.VerticalBar!.Node.PaintRound(Color.Hex("#050D1A"), 8);
        view.VerticalBar.Handle!.Node.PaintRound(AppVisualPalette.GoldBottom, 8);
    }

    /// <summary>
    /// The place counts from 0 while avatar files count from 1, so the twelve names need avatar_1
    /// to avatar_12. Scores fall by 130 a row: 2400 at place 0, 2400 - 11 × 130 = 970 at place 11.
    /// </summary>
    static void Row(Node column, int place)
    {
        var row = column.Item(Players[place]).High(76);
        row.Surface(Sample.Dark with { Depth = 0, Radius = 16 }, takesHits: true);
        row.Add<Button>().Colors = Sample.States;
        var frame = row.Hung("Frame", Anchor.Left, new(12, 0), new(56));
        // A radius of 28 is half the frame's 56, which makes a circle. That shape clips the
        // avatar, while its own white stays hidden.
        frame.PaintRound(Color.White, 28);
        frame.Add<ClipShape>().ShowsGraphic = false;
        frame.Filled("Avatar").Show($"Avatars/avatar_{place + 1}");
        // The left inset of 84 is the frame's offset 12, its width 56 and a gap of 16.
        row.Filled("Name", left: 84).Write(Players[place], 28, Font.Medium, AppVisualPalette.Text, TextAlign.Left);
        row.Filled("Score", right: 20)
            .Write($"{2400 - place * 130:N0}", 28, Font.Bold, AppVisualPalette.GoldRim, TextAlign.Right);
    }
}
