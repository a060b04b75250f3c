/*
 * Writes onto named nodes below the binder's panel and keeps no state of its own: entries, clocks
 * and mode are read from the binder. ShowRows brings the rows of the grid into line with the
 * entries, with ButtonName as the key that ties a row, its entry and its tap together.
 * MarkSelected, ShowClocks and ShowLiveCount can be called on their own, and skip parts that the
 * panel lacks.
 */
using static LudoMivel.Game.LudoMivelAAAGameModeEntryConfigLoader;

namespace LudoMivel.Game;

/// <summary>What a binder writes on its panel: the rows of entries, the clocks and the live count.</summary>
sealed class EntryPanelFace(HeadToHeadBinder binder)
{
    public const string Awaited = "...";

    static readonly Color Gold = new(1, 0.84f, 0.08f, 1);

    HeadToHeadMode Mode => binder.Mode;

    IEnumerable<Node> Rows => Named("EntryGrid") is { } grid ? Mode.RowsOf(grid) : [];

    /// <summary>A row for each entry and for nothing else, so that no tap can choose a fee that is gone.</summary>
    public void ShowRows(string whenEmpty)
    {
        if (Named("EntryGrid") is not { } grid) return;
        // Rows are found by ButtonName, so two entries with the same one would share a row; the
        // first wins.
        var entries = binder.Entries.DistinctBy(entry => entry.ButtonName).ToArray();
        var source = grid.MaybeChild($"{Mode.Name}EntryTemplate") ?? BuildEntryTemplate(grid, Mode);
        // The array is taken before the loop, which renames and destroys the rows that the query
        // reads.
        foreach (var gone in Rows.Where(row => entries.All(entry => entry.ButtonName != row.Name)).ToArray())
        {
            // Renamed so that a later lookup by ButtonName cannot return the row being destroyed.
            gone.Hidden().Name = "Gone";
            gone.Destroy();
        }
        foreach (var entry in entries)
        {
            var row = grid.MaybeChild(entry.ButtonName) ?? source.Clone(grid);
            (row.Name, row.Active) = (entry.ButtonName, true);
            // Moving each row to the end in turn leaves them in the order of the entries.
            row.MoveLast();
            row.Bind(() => binder.SelectEntry(entry.ButtonName));
            Write(row.MaybeBelow("Amount"), HeadToHeadBinder.FormatMoney(entry.EntryAmount));
            Write(row.FirstBelow("Sub", "Subtitle"), entry.Subtitle.Or(Mode.RowSubtitle));
        }
        Named("EntryEmptyText")?.Active = entries.Length == 0;
        Write(Named("EntryEmptyText"), whenEmpty);
        if (Mode.IsArena) LudoMivelAAAArenaPanelLayoutUtility.EnsureArenaEntryGridVisible(binder.Node, false);
        else LudoMivelAAADuelPanelLayoutUtility.EnsureDuelEntryGridVisible(binder.Node, false);
    }

    public void MarkSelected(string name)
    {
        // A name that no row has clears every mark.
        foreach (var row in Rows) Mark(row, row.Name == name);
    }

    public void ShowClocks(bool areKnown)
    {
        var (match, turn) = (binder.MatchTimeSeconds, binder.TurnTimeSeconds);
        Write(Named("HeroStat_MatchTime")?.MaybeChild("Value"), areKnown ? FormatMatchDuration(match) : Awaited);
        Write(Named("HeroStat_TurnTimer")?.MaybeChild("Value"), areKnown ? FormatTurnDuration(turn) : Awaited);
        // Goes by the values, not by areKnown, and needs only one of the two clocks above zero.
        var clocks = match > 0 || turn > 0
            ? $"{Mode.Kind}, {FormatMatchDurationLong(match)} total, {FormatTurnDuration(turn)} per turn."
            : Mode.UnknownRules;
        Write(Named("RulesNote")?.MaybeBelow("Body"), $"{clocks} {Mode.PrizeRule}");
    }

    public void ShowLiveCount(string text) => Write(Named("LivePill")?.MaybeChild("Label"), text);

    /// <summary>
    /// ShowRows looks for the template by this name and builds one only when the grid has none.
    /// Amount and Sub are the names it writes to in each clone.
    /// </summary>
    static Node BuildEntryTemplate(Node grid, HeadToHeadMode mode) =>
        grid.Item($"{mode.Name}EntryTemplate").Hidden().With(row =>
        {
            row.Tint(Gold, corner: 30, takesHits: true);
            row.Add<Outline>();
            row.Tappable();
            // The outline shines through the fill; white letters need something darker.
            row.Filled("Shade", 4, 4, 4, 4).Tint(new(0.03f, 0.04f, 0.08f, 0.58f), corner: 27);
            row.Topped("Amount", 64, down: 18, sides: 16).Say("", 50, Font.Bold, Color.White);
            row.Footed("Sub", 58, up: 16, sides: 16).Say("", 25, Font.Regular, Color.White.WithAlpha(0.72f));
        });

    static void Mark(Node row, bool isSelected)
    {
        row.Get<Picture>()?.Color = Gold.WithAlpha(isSelected ? 0.46f : 0.24f);
        row.Get<Outline>()?.MakeHairline(Gold.WithAlpha(isSelected ? 0.8f : 0.3f));
    }

    static void Write(Node? node, string text) => node?.Get<Label>()?.Text = text;

    Node? Named(string ending) => binder.Node.MaybeBelow(Mode.Name + ending);
}
