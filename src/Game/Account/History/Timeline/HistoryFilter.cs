namespace LudoMivel.Game;

/// <summary>What the filter sheet chooses. An item's own status is never "All".</summary>
public readonly record struct HistoryFilter(HistoryFilter.StatusFilter Status, HistoryFilter.DateFilter Date)
{
    public enum StatusFilter { All, Completed, Pending, Failed }

    public enum DateFilter { All, Today, Week, Month }

    public bool Passes(ActivityItem item) =>
        (Status == StatusFilter.All || Status == item.Status) && ActivityDates.MatchesDate(item.Date, Date);
}
