/*
 * Sorts ticket rows into states by the text of their status label, paints their pills, hides those
 * outside the chosen filter and writes the totals. A filter button, OnEnable and the backend's
 * StateChanged only mark the board stale; OnLateUpdate then does the work once, however many marks
 * the frame brought. Buttons and totals are found by names built from the TicketFilter members, so
 * renaming a member breaks the lookup.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Counts the ticket rows by their state and filters them. The live list does without; shown in
/// "Legacy.Support.Centre".
/// </summary>
[Single]
public sealed class LudoMivelSupportTicketsDashboardV6 : Component
{
    static readonly Color Gold = Color.Hex("#FFD400"), SoftLine = Color.Hex("#4E3A08"), Card = Color.Hex("#0D0D0D"),
        Muted = Color.Hex("#AAA39B"), Orange = Color.Hex("#FF9D22"), Green = Color.Hex("#58D68D"),
        Chosen = Color.Hex("#211B05");

    TicketFilter activeFilter;
    bool isStale;

    public enum TicketFilter { All, Open, Waiting, Resolved }

    LudoMivelAAASupportPanelBackendBinder? Backend =>
        Node.GetAbove<LudoMivelAAASupportPanelBackendBinder>(inactive: true);

    /// <summary>
    /// Without a binder above, the nearest node named "SupportPanel" serves, and failing that this
    /// node.
    /// </summary>
    Node Panel => Backend?.Node ?? Node.SelfAndAbove().FirstOrDefault(node => node.Name == "SupportPanel") ?? Node;

    /// <summary>
    /// The arms are tried in order, so a text with both "closed" and "waiting" is Resolved. An
    /// unknown status counts as Open, which keeps the ticket in view. The ticket head uses this
    /// too, so a new word changes both.
    /// </summary>
    public static TicketFilter CategoryFromStatus(string? status) => status.Word() switch
    {
        var word when word.HoldsAny("resolved", "closed", "complete") => TicketFilter.Resolved,
        var word when word.HoldsAny("pending_player", "pending player", "waiting", "player response") =>
            TicketFilter.Waiting,
        _ => TicketFilter.Open,
    };

    protected override void OnWake()
    {
        foreach (var filter in Enum.GetValues<TicketFilter>())
            ButtonOf(filter)?.Get<Button>().Wire(() => (activeFilter, isStale) = (filter, true));
    }

    protected override void OnEnable()
    {
        Backend?.StateChanged += ScheduleRefresh;
        // Covers whatever changed while the component was disabled and not subscribed.
        ScheduleRefresh();
    }

    protected override void OnDisable() => Backend?.StateChanged -= ScheduleRefresh;

    // Late in the frame the rows are made, and none that the filter hides has been drawn.
    protected override void OnLateUpdate()
    {
        if (isStale) Apply();
    }

    static void Paint(Node? part, Color fill, Color rim, Color ink)
    {
        part?.Get<Picture>()?.Color = fill;
        if (part?.Get<Outline>() is { } outline) (outline.Color, outline.Enabled) = (rim, true);
        if (part?.GetBelow<Label>(inactive: true) is { } label) (label.Color, label.Font) = (ink, Font.Bold);
    }

    void ScheduleRefresh() => isStale = true;

    Node? ButtonOf(TicketFilter filter) => Panel.MaybeBelow($"SupportTicketsFilter{filter}V6");

    void Apply()
    {
        // Cleared before the grid is looked up, so a panel without a grid is not searched each
        // frame.
        isStale = false;
        if (Panel.MaybeBelow("SupportTicketsListGrid") is not { } grid) return;
        List<TicketFilter> states = [];
        // Children without the row prefix are neither counted nor switched.
        foreach (var row in grid.Children.Where(row => row.Name.StartsWith(TicketRows.Prefix)))
        {
            var pill = row.MaybeChild("Status");
            var state = CategoryFromStatus(pill?.MaybeChild("Label")?.Get<Label>()?.Text);
            var ink = state switch { TicketFilter.Waiting => Orange, TicketFilter.Resolved => Green, _ => Gold };
            // Counted before the filter acts, so the totals stay the same whichever filter is
            // chosen.
            states.Add(state);
            row.Active = activeFilter == TicketFilter.All || activeFilter == state;
            Paint(pill, ink.WithAlpha(0.08f), ink.WithAlpha(0.55f), ink);
        }
        foreach (var filter in Enum.GetValues<TicketFilter>())
        {
            Panel.MaybeBelow($"SupportTicketsSummary{filter}ValueV6")?.Get<Label>()?.Text =
                $"{states.Count(state => state == filter)}";
            if (filter == activeFilter) Paint(ButtonOf(filter), Chosen, Gold, Gold);
            else Paint(ButtonOf(filter), Card, SoftLine, Muted);
        }
    }
}
