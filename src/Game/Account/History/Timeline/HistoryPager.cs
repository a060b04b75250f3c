namespace LudoMivel.Game;

/// <summary>The page buttons under the timeline; it makes those that the page does not bring.</summary>
public static class HistoryPager
{
    const int MaxPageButtons = 5;

    public static readonly (string Name, string Text)[] Buttons =
    [
        ("HistoryPagePrev", "<"),
        .. Enumerable.Range(0, MaxPageButtons).Select(slot => ($"HistoryPage_{slot}", "1")),
        ("HistoryPageNext", ">"),
    ];

    public static void UpdatePager(Node panel, int current, int pageCount, Action<int> setPage)
    {
        var pager = EnsurePager(panel);
        pager.Active = pageCount > 1;
        if (!pager.Active) return;
        var first = Math.Clamp(current - 2, 0, Math.Max(0, pageCount - MaxPageButtons));
        foreach (var (at, (name, text)) in Buttons.Index())
        {
            var isNumber = text is not ("<" or ">");
            var page = isNumber ? first + at - 1 : text == "<" ? current - 1 : current + 1;
            var button = pager.MaybeChild(name)?.Get<Button>() ?? Make(pager.Item(name), isNumber);
            button.Interactable = page >= 0 && page < pageCount;
            button.Node.Active = !isNumber || button.Interactable;
            button.Caption()?.Text = isNumber ? $"{page + 1}" : text;
            button.Wire(() => setPage(page));
            button.Node.GetOrAdd<LudoMivelAAAHistoryPagerVisual>().SetSelected(page == current);
        }
    }

    static Node EnsurePager(Node panel)
    {
        var pager = panel.MaybeBelow("HistoryPager") ?? panel.Item("HistoryPager");
        if (ActivityPrototypeLayout.Owns(panel)) return pager;
        pager.SetParent(panel);
        panel.MaybeBelow("HistoryMainScroll")?.Spanning(0.055f, 0.15f, 0.945f, 0.512f);
        return pager.EnsureRow(36).FixedHeight(100).Wide(flexible: 1).Spanning(0.055f, 0.075f, 0.945f, 0.135f);
    }

    static Button Make(Node node, bool isNumber)
    {
        node.FixedSize(isNumber ? 68 : 44, isNumber ? 60 : 40).Tint(Color.White);
        node.Edged(Color.White.WithAlpha(0.08f)).Filled("Label").Write("", isNumber ? 28 : 18, Font.Bold, Color.White);
        return node.Tappable();
    }
}
