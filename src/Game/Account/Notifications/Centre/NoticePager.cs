namespace LudoMivel.Game;

/// <summary>The row of page numbers under the cards; what the panel lacks of it is made.</summary>
sealed class NoticePager(Node panel, Node grid, Action turned)
{
    public const int ItemsPerPage = 3, MaxPageButtons = 5;

    readonly Node row = panel.MaybeBelow("NotificationsPager") ?? MakeRow(grid);

    public int CurrentPage { get; set; }

    /// <summary>Answers the cards of the current page, which is the last if there are fewer now.</summary>
    public IEnumerable<Node> Show(Node[] cards)
    {
        var pages = Math.Max(1, (cards.Length + ItemsPerPage - 1) / ItemsPerPage);
        CurrentPage = Math.Clamp(CurrentPage, 0, pages - 1);
        row.Active = pages > 1;
        if (pages > 1) ShowButtons(pages);
        return cards.Skip(CurrentPage * ItemsPerPage).Take(ItemsPerPage);
    }

    /// <summary>Or every page would need a scroll before the next.</summary>
    public void StayInSight() => row.GetAbove<ScrollView>()?.Reveal(row.Box, margin: row.Box.Height / 2);

    static Node MakeRow(Node grid)
    {
        var row = (grid.Parent ?? grid).Item("NotificationsPager").Row(8).FixedHeight(44).Wide(flexible: 1);
        var group = row.Get<RowGroup>()!;
        group.ControlWidth = group.ControlHeight = group.ExpandHeight = false;
        row.SiblingIndex = grid.SiblingIndex + 1;
        return row;
    }

    void ShowButtons(int pages)
    {
        var first = Math.Clamp(CurrentPage - 2, 0, Math.Max(0, pages - MaxPageButtons));
        Button("NotificationsPagePrev", "<", CurrentPage - 1, width: 44).Interactable = CurrentPage > 0;
        for (var page = first; page < first + MaxPageButtons; page++)
            Button($"NotificationsPage_{page - first}", $"{page + 1}", page, width: 48).Node.Active = page < pages;
        Button("NotificationsPageNext", ">", CurrentPage + 1, width: 44).Interactable = CurrentPage < pages - 1;
    }

    Button Button(string name, string text, int page, float width)
    {
        if (row.MaybeChild(name) is not { } node)
        {
            node = row.Centred(name, width, 38).Wide(width).High(38).Pressable();
            node.Filled("Label").Write("", 18, Font.Bold, Color.White);
        }
        node.GetBelow<Label>(inactive: true)?.Text = text;
        if (node.Get<LudoMivelNotificationControl3D>() is not { } look)
            (look = node.Add<LudoMivelNotificationControl3D>()).ConfigureRuntimePagerDefaults();
        look.SetSelected(page == CurrentPage);
        return node.Wire(() =>
        {
            CurrentPage = page;
            turned();
        })!;
    }
}
