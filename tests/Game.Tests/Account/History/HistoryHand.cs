namespace LudoMivel.Game.Tests;

/// <summary>What a player does and reads on the history page.</summary>
static class HistoryHand
{
    public static Node Panel => Find.First<LudoMivelAAAHistoryCenterV3Controller>()!.Node;

    public static List<Node> Rows => [.. Panel.FindBelow("HistoryTimeline")!.Children
        .Where(row => row.Active && row.Name.StartsWith("HistoryVisible_"))];

    public static string Text(string name) => Panel.FindBelow(name)!.Get<Label>()!.Text;

    public static string Field(string label) =>
        Panel.FindBelow("HistoryDetailRows")!.Children.Last(row => row.Name == "HistoryDetailRow_" + label)
            .Child("Value")!.Get<Label>()!.Text;

    /// <summary>From home, and on to the wallet's tab.</summary>
    public static void Open()
    {
        Hand.Tap("ReferenceNavHistory");
        Hand.WaitFor("HistoryTabAll");
        Hand.Wait(0.3);
        Tap("HistoryTabWallet");
    }

    public static void Tap(params string[] names)
    {
        foreach (var name in names)
        {
            Hand.Tap(name);
            Hand.Wait(0.3);
        }
    }

    /// <summary>The page's layout runs in every frame, and must make nothing while the page moves.</summary>
    public static void AssertScrollsWithoutGarbage(Node panel)
    {
        var layout = ActivityPrototypeLayout.For(panel)!;
        var scroll = layout.MainScroll!;
        var (start, made) = (scroll.Content!.Position, 0L);
        for (var step = 1; step <= 20; step++)
        {
            scroll.VerticalPosition = 1 - step / 20f;
            var before = GC.GetAllocatedBytesForCurrentThread();
            layout.Apply();
            made += GC.GetAllocatedBytesForCurrentThread() - before;
            Hand.Frame();
        }
        Assert.NotEqual(start, scroll.Content.Position);
        Assert.Equal(0, made);
    }

    /// <summary>Title, amount and status of every row, turning the pages to the last.</summary>
    public static string[] Read()
    {
        List<string> lines = [];
        while (true)
        {
            lines.AddRange(Rows.Select(row => string.Join(" | ",
                from part in (string[])["Title", "Amount", "Status"] select row.FindBelow(part)!.Get<Label>()!.Text)));
            if (Panel.FindBelow("HistoryPageNext") is not { IsActive: true } next || !next.Get<Button>()!.Interactable)
                return [.. lines];
            Hand.Tap("HistoryPageNext");
            Hand.Wait(0.05);
        }
    }
}
