namespace LudoMivel.Gallery;

/// <summary>The entry pages alone, their older generation, and the same frame as a cup's page.</summary>
public static class EntryPageGallery
{
    public static readonly SceneEntry[] Entries =
    [
        new("Entry.Duel", _ => BuildPage(Sample(arena: false), arena: false)),
        new("Entry.Arena", _ => BuildPage(Sample(arena: true), arena: true)),
        new("Entry.Loading", _ => BuildPage(new SampleEntries(false), arena: false)),
        new("Entry.Cup", _ => Root().Carrying<OnlyALook>().Add<SampleCup>().Build()),
        new("Legacy.Entry.Duel", _ => BuildOlder(Root().Backed(), arena: false)),
        new("Legacy.Entry.Arena", _ => BuildOlder(Root().Backed(), arena: true)),
    ];

    static SampleEntries Sample(bool arena) => new(arena, 100, 250, 500, 1000, 2500, 5000);

    static Node Root()
    {
        Stage.Input();
        return Stage.Canvas("EntryCanvas").Filled("EntryPage");
    }

    static void BuildPage(SampleEntries source, bool arena)
    {
        var root = Root();
        var rules = root.Parent!.Item("Rules").Hidden().Tappable().Calling(OnlyALook.Say);
        EntryPages.Build(root, source, rules, arena);
    }

    static void BuildOlder(Node root, bool arena)
    {
        var view = root.Add<EntryReferenceView>();
        (view.Arena, view.Source) = (arena, Sample(arena));
        view.Back = root.Between("Back", 0.04f, 0.925f, 0.15f, 0.975f).Button(SurfaceLook.NavyButton, "‹");
        view.Play = root.Item("Play").Button(SurfaceLook.GoldButton, "Play");
        view.PlayLabel = view.Play.Node.GetBelow<Label>(inactive: true);
        Text(root.Item("Choose"), "Choose entry");
        for (var i = 0; i < 6; i++)
        {
            var fee = root.Item($"Fee{i}");
            var face = fee.Filled("Face").Surface(SurfaceLook.NavyButton, takesHits: true);
            view.FeeLabels.Add(Text(fee.Filled("Value")));
            view.Fees.Add(fee.Add<Button>(button => button.TargetGraphic = face));
            fee.Add(arena ? typeof(ArenaFeeDepthHover) : typeof(DuelFeeDepthHover));
        }
        var details = root.Item("EntryMatchDetails").Surface(SurfaceLook.Navy).Node;
        (view.Entry, view.First) = (Figure("Entry fee", 0), Figure(arena ? "1st prize" : "Winner's prize", 1));
        (view.Second, view.Platform) = (Figure("2nd prize", 2), Figure("Platform fee", 3));
        (view.Balance, view.Status) = (Pair(root.Item("EntryWallet"), "Your balance"), Text(root.Item("Status")));
        view.Duration = Text(root.Item("Facts"));
        var look = root.Add<EntryHeroPresentation>();
        (look.View, look.Title, look.Subtitle) = (view, Text(root.Item("Title")), Text(root.Item("Line")));
        look.Art = root.Item("Art").Show(arena ? "Modes/arena" : "Modes/duel").Box;
        look.OldMeta = root.Item("Meta").Surface(SurfaceLook.Navy).Node;

        Label Figure(string caption, int row) =>
            Pair(details.Between("Figure", 0, 0.75f - row / 4f, 1, 1 - row / 4f), caption);
    }

    static Label Pair(Node line, string caption)
    {
        line.Filled("Caption", left: 48).Write(caption, 34, Font.Regular, AppVisualPalette.Muted, TextAlign.Left);
        return line.Filled("Value", right: 48).Write("", 38, Font.Bold, AppVisualPalette.Text, TextAlign.Right);
    }

    static Label Text(Node node, string text = "") => node.Write(text, 38, Font.Bold, AppVisualPalette.Text);
}
