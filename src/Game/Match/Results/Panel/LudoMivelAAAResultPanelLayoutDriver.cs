namespace LudoMivel.Game;

/// <summary>
/// Stacks the sections of a result panel by fixed measures, again whenever one comes or goes. The scene that is
/// authored for results keeps its own.
/// </summary>
[Single]
public sealed class LudoMivelAAAResultPanelLayoutDriver : Component
{
    const float PanelInset = 28, Gap = 22;

    Sections laidOut;

    protected override void OnLateUpdate()
    {
        if (Node.Scene!.Name != LudoMivelAAAResultSceneRuntime.SceneName && Look() != laidOut) ApplyLayoutNow();
    }

    public void ApplyLayoutNow()
    {
        if (Node.Find(LudoMivelAAAResultPanelUiFactory.PanelPath) is not { } panel) return;
        var content = panel.Parent!;
        foreach (var group in content.AllBelow<LayoutGroup>(inactive: true)) group.Enabled = false;
        content.Get<FitContent>()?.Enabled = false;

        LayHeader(Top(panel, "PanelTop", PanelInset, 28, 106));
        LayHero(Top(panel, "Hero", PanelInset, 156, 318));
        var y = LayCard(panel);
        if (LaySummary(panel.Child("Summary")) is > 0 and var summary)
        {
            Top(panel, "Summary", PanelInset, y, summary);
            y += summary + Gap;
        }
        if (panel.Child("RankingCard") is { Active: true } ranking)
        {
            var height = LayRanking(ranking);
            Top(panel, "RankingCard", PanelInset, y, height);
            y += height + Gap;
        }
        LayActions(Top(panel, "Actions", PanelInset, y, 112));
        Top(content, "Panel", 0, 0, y + 140);
        Top(content.Parent!, "Content", 0, 0, y + 176);
        Node.Child("Scroll")?.Get<ScrollView>()?.VerticalPosition = 1;
        laidOut = Look();
    }

    Sections Look()
    {
        var panel = Node.Find(LudoMivelAAAResultPanelUiFactory.PanelPath);
        return new(Rows(panel?.Child("Summary")), Rows(panel?.Find("RankingCard/RankList")),
            panel?.Child("RunCard") is { Active: true }, panel?.Child("MoneyCard") is { Active: true }, Box.Size);
    }

    static int Rows(Node? list)
    {
        var rows = 0;
        if (list is not null)
            foreach (var row in list.Children)
                if (row.Active) rows++;
        return rows;
    }

    static void LayHeader(Node? top)
    {
        Middle(top, "BackButton", 0, 56, 106, 106);
        Middle(top, "ShareButton", 1, -56, 106, 106);
        var title = Fill(top, "TopTitle", 0, 1, 138, 8, 138, 8);
        OneLine(Top(title, "Kicker", 0, 7, 28), 24);
        OneLine(Top(title, "Title", 0, 39, 53), 42);
    }

    static void LayHero(Node? hero)
    {
        var copy = Fill(hero, "HeroCopy", 0, 0.67f, 34, 28, 8, 28);
        Top(copy, "Eyebrow", 0, 0, 46, right: 180);
        OneLine(Top(copy, "HeroTitle", 0, 61, 104), 76);
        Top(copy, "HeroSub", 0, 170, 86);
        Fill(hero, "MivelStage", 0.73f, 0.98f, 0, 25, 0, 25);
    }

    /// <summary>One card at most has room. Answers where the next section begins.</summary>
    static float LayCard(Node panel)
    {
        if (panel.Child("RunCard") is { Active: true })
        {
            LayRunCard(Top(panel, "RunCard", PanelInset, 496, 458)!);
            return 976;
        }
        if (panel.Child("MoneyCard") is not { Active: true }) return 496;
        var card = Top(panel, "MoneyCard", PanelInset, 496, 290);
        Top(card, "MoneyLabel", 34, 27, 34);
        var main = Top(card, "MoneyMain", 34, 72, 92);
        OneLine(Fill(main, "MoneyValue", 0, 0.66f, 0, 0, 0, 0), 84);
        Middle(main, "StatusPill", 1, -126, 252, 66);
        Top(card, "MoneyNote", 34, 181, 73);
        return 808;
    }

    static void LayRunCard(Node card)
    {
        Top(card, "RunLabel", 34, 26, 38);
        var tiles = Top(card, "RunMain", 34, 78, 286);
        var width = (MathF.Max(card.Box.Width - 68, 620) - 18) / 2;
        string[] names = ["Runs", "Score", "Rank", "Status"];
        for (var i = 0; i < names.Length; i++)
        {
            if (tiles?.Child(names[i]) is not { } tile) continue;
            tile.Box.At(new(0, 1), new(i % 2 * (width + 18), i / 2 * -152), new(width, 134));
            OneLine(Top(tile, "Label", 26, 20, 30, right: 20), 25);
            OneLine(Top(tile, "Value", 26, 60, 60, right: 20), 62);
        }
        Paragraph(Top(card, "RunNote", 34, 378, 70), 27);
    }

    static float LaySummary(Node? summary) => Stack(summary, 90, row =>
    {
        OneLine(Fill(row, "Label", 0, 0.3f, 28, 12, 8, 12), 25);
        OneLine(Fill(row, "Value", 0.3f, 1, 10, 12, 28, 12), 37);
    });

    static float LayRanking(Node card)
    {
        var head = Top(card, "SectionHead", 28, 24, 62);
        OneLine(Fill(head, "Title", 0, 0.72f, 0, 0, 0, 0), 37);
        Middle(head, "Tag", 1, -102, 204, 54);
        var height = Stack(card.Child("RankList"), 104, row =>
        {
            Middle(row, "Rank", 0, 58, 72, 72);
            var info = Fill(row, "Info", 0, 1, 112, 12, 188, 12);
            OneLine(Top(info, "Name", 0, 7, 38), 34);
            OneLine(Top(info, "Sub", 0, 49, 30), 26);
            OneLine(Fill(row, "Score", 1, 1, -184, 0, 24, 0), 32);
        });
        Top(card, "RankList", 28, 102, height);
        return height + 158;
    }

    static void LayActions(Node? actions)
    {
        var isAlone = actions?.Child("HomeButton") is not { Active: true };
        Fill(actions, "PrimaryButton", isAlone ? 0 : 0.5f, 1, isAlone ? 0 : 10, 0, 0, 0);
        if (!isAlone) Fill(actions, "HomeButton", 0, 0.5f, 0, 0, 10, 0);
    }

    /// <summary>Puts the rows that are shown below each other. Answers their height together.</summary>
    static float Stack(Node? list, float height, Action<Node> layRow)
    {
        const float between = 14;
        float y = 0;
        foreach (var row in list?.Children.AsEnumerable() ?? [])
        {
            if (!row.Active) continue;
            Lower(row, 0, 0, y, height);
            layRow(row);
            y += height + between;
        }
        return MathF.Max(0, y - between);
    }

    /// <summary>As wide as its parent but for an inset, its upper edge so far below the parent's.</summary>
    static Node? Top(Node? parent, string name, float inset, float y, float height, float? right = null) =>
        parent?.Child(name) is { } child ? Lower(child, inset, right ?? inset, y, height) : null;

    static Node Lower(Node node, float left, float right, float y, float height)
    {
        node.Box.Stretch(left, 0, right);
        node.Box.AnchorMin = new(0, 1);
        (node.Box.Pivot, node.Box.SizeDelta) = (new(0.5f, 1), new(-left - right, height));
        node.Box.Position = new((left - right) / 2, -y);
        return node;
    }

    /// <summary>Of its own size, in the middle of the left or right edge of its parent.</summary>
    static void Middle(Node? parent, string name, float edge, float x, float width, float height) =>
        parent?.Child(name)?.Box.At(new(edge, 0.5f), new(x, 0), new(width, height), new(0.5f));

    /// <summary>From one share of its parent's width to another, but for the margins.</summary>
    static Node? Fill(Node? parent, string name, float from, float to, float left, float bottom, float right, float top)
    {
        if (parent?.Child(name) is not { } child) return null;
        (child.Box.AnchorMin, child.Box.AnchorMax) = (new(from, 0), new(to, 1));
        (child.Box.OffsetMin, child.Box.OffsetMax) = (new(left, bottom), new(-right, -top));
        return child;
    }

    static void OneLine(Node? node, float size) => SetType(node, size, 0.55f, wrap: false, TextOverflow.Ellipsis);

    static void Paragraph(Node? node, float size) => SetType(node, size, 0.72f, wrap: true, TextOverflow.Cut);

    static void SetType(Node? node, float size, float least, bool wrap, TextOverflow overflow)
    {
        if (node?.Get<Label>() is not { } label) return;
        label.TextStyle = label.TextStyle with
        {
            AutoSize = true,
            MaxSize = size,
            MinSize = MathF.Max(size * least, 18),
            Wrap = wrap,
            Overflow = overflow,
            Margins = default,
        };
    }

    /// <summary>What the layout depends on.</summary>
    readonly record struct Sections(int Summary, int Standings, bool Run, bool Money, Vector2 Size);
}
