/*
 * Mirrors a MatchSearch on screen and passes the button clicks back to it. State changes arrive
 * through Changed and redraw everything in Show, while the countdown, which moves without an
 * event, is read in OnUpdate.
 */
namespace LudoMivel.Game;

/// <summary>Shows how a search stands, and lets the player end or repeat it.</summary>
public sealed class MatchSearchView : Component
{
    /// <summary>
    /// No real count is -1, so the first update always writes the text.
    /// </summary>
    int shownSeconds = -1;

    public MatchSearch Search { get; set; } = null!;
    public Label Title { get; set; } = null!;
    public Label Fee { get; set; } = null!;
    public Label Seconds { get; set; } = null!;
    public Label Message { get; set; } = null!;
    public SearchSeat[] Seats { get; set; } = [];
    public Button Cancel { get; set; } = null!;
    public Button Again { get; set; } = null!;
    public Button Home { get; set; } = null!;

    protected override void OnWake()
    {
        // Subscribed on waking, as the search raises its first Changed from OnStart.
        Search.Changed += Show;
        Cancel.Clicked.Add(Search.Cancel);
        Again.Clicked.Add(Search.Begin);
        Home.Clicked.Add(() => LudoMivelHomeSceneAsyncLoader.Load(this, SceneNames.Home));
    }

    protected override void OnUpdate()
    {
        var seconds = Search.Stage == SearchStage.Searching ? Search.SecondsLeft : 0;
        // Touches the label only when the whole second changes.
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        Seconds.Text = seconds > 0 ? $"{seconds}s" : "";
    }

    void Show()
    {
        var (entry, stage) = (Search.Entry, Search.Stage);
        Title.Text = stage switch
        {
            SearchStage.Found => entry.IsArena ? "Arena Ready" : "Duel Found",
            SearchStage.Ended => entry.Title,
            _ => $"Finding {entry.Title}",
        };
        Fee.Text = $"Entry {LudoMivelCurrencyFormatter.FormatLocalCash(entry.Fee)}";
        Message.Text = Search.Message;
        // True sorts first, so the local player takes the first seat; the others keep their order.
        var players = Search.Players.OrderByDescending(player => player.is_local).ToArray();
        foreach (var (at, seat) in Seats.Index())
        {
            seat.Node.Active = at < entry.Seats;
            // Centres the row on 0: two seats stand at -180 and 180, four at -324, -108, 108 and
            // 324.
            seat.Node.Box.Position = new Vector2((at - (entry.Seats - 1) / 2f) * (entry.IsArena ? 216 : 360), 0);
            seat.Node.Box.Scale = new Vector2(entry.IsArena ? 0.72f : 1);
            // Seats beyond the known players get null and are drawn as empty.
            seat.Show(players.ElementAtOrDefault(at), stage == SearchStage.Searching);
        }
        Cancel.Node.Active = stage == SearchStage.Searching;
        Again.Node.Active = Home.Node.Active = stage == SearchStage.Ended;
    }
}
