namespace LudoMivel.Game;

/// <summary>Fills the ready-made rows of a contest's leaderboards, or says why there are none.</summary>
sealed class LeaderboardSheet(ContestBinder binder)
{
    readonly RowAvatars avatars = new(binder.Traits);

    BinderPage Page => binder.Page;

    IEnumerable<Node> Lists => Page.All("LeaderboardPanel").Concat(Page.All("LeaderboardSheet"))
        .Select(FindLeaderboardContent).OfType<Node>().Distinct();

    public void RenderLeaderboardEmpty(string message) => Render([], message);

    public void RenderLeaderboardRows(IReadOnlyList<LeaderboardRowView> rows) =>
        Render(rows, rows.Count == 0 ? "No leaderboard rows yet." : "");

    /// <summary>Undoes what home's passes may have done to the rows on show.</summary>
    public void PrepareRows()
    {
        var shown = Lists.SelectMany(list => BinderPage.CollectHierarchyRows(list, RowPrefix(list)))
            .Where(row => row.Active).ToList();
        // Without rows the message is all that the sheet has to say.
        if (shown.Count == 0) return;
        foreach (var row in shown) row.Box.Scale = Vector2.One;
        foreach (var text in Page.All("LeaderboardEmptyText")) text.Active = false;
    }

    public void Release() => avatars.Release();

    static string RowPrefix(Node list) =>
        list.Children.Any(row => row.Name.StartsWith("CombatLeaderRow")) ? "CombatLeaderRow" : "CupLeaderRow";

    // Names come from strangers: they are neither markup nor to be translated.
    static void WriteName(Node? node, string name)
    {
        if (node?.Get<Label>() is { } label) (label.Verbatim, label.Markup, label.Text) = (true, false, name);
    }

    Node? FindLeaderboardContent(Node sheet) =>
        Page.Kind.Find(sheet, "LeaderboardList")
        ?? (sheet.MaybeBelow("BodyScroll") ?? Page.Kind.Find(sheet, "LeaderboardBodyScroll"))
            .MaybeAt("Viewport/Content")
        ?? sheet.MaybeBelow("Content") ?? Page.Kind.Find(sheet, "LeaderboardContent");

    void Render(IReadOnlyList<LeaderboardRowView> rows, string message)
    {
        foreach (var list in Lists) BinderPage.FillRows(list, RowPrefix(list), rows, ConfigureLeaderRow);
        foreach (var text in Page.All("LeaderboardEmptyText"))
        {
            text.Active = rows.Count == 0;
            Page.SetText(text, message);
        }
    }

    void ConfigureLeaderRow(Node row, LeaderboardRowView view)
    {
        var isCompact = Array.TrueForAll(["Rank", "Copy/Name", "Copy/Subtitle", "Score"],
            at => row.MaybeAt(at) != null);
        var country = LudoMivelCountryDisplayHelper.FormatName(view.Country);
        Page.SetText(row.MaybeAt("Rank/Label") ?? row.MaybeBelow("Rank"), view.Rank);
        Page.SetText(row.MaybeAt("RowIcon/Emoji"), view.Icon);
        Page.SetText(row.MaybeAt("TrailingLabel"), view.Trailing);
        Page.SetText(row.FirstBelow("Score", "Amount"), view.Score);
        Page.SetText(row.MaybeAt("Copy/Subtitle") ?? row.MaybeAt("Copy/Sub"),
            country.IsBlank() ? view.Subtitle : $"{country} {(isCompact ? '•' : '|')} {view.Subtitle}");
        WriteName(row.MaybeBelow("Name"), view.PlayerName);
        if (!isCompact) WriteName(row.MaybeAt("Copy/Title"), view.PlayerName);
        avatars.Apply(row, view);
    }
}
