namespace LudoMivel.Game;

/// <summary>How the backend words a player's leaving.</summary>
sealed record LeaveNotice(
    string reason, string title, string message, string detail, string status_text, string button_text, bool permanent)
{
    public HomeNotice ToHomeNotice() => new(
        title.Or(HomeNotice.Default.Title), message.Or(HomeNotice.Default.Message),
        detail.Or("The server confirmed your match status."), status_text.Or(HomeNotice.Default.Status),
        button_text.Or(HomeNotice.Default.Button));
}
