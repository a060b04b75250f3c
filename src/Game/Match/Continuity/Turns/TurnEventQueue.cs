namespace LudoMivel.Game;

/// <summary>
/// Turn events that the backend does not have yet, oldest first. They hold run tokens, so they are kept as secrets.
/// </summary>
sealed class TurnEventQueue
{
    const string Key = "LW_PENDING_TURN_EVENT_QUEUE_V2";
    const int Most = 120;

    readonly List<QueuedTurnEvent> events = [];

    public TurnEventQueue()
    {
        foreach (var text in Json.Read<Stored>(SecurePrefs.GetMoved(Key))?.items ?? [])
            if (events.Count < Most && Json.Read<TurnEventPayload>(text) is { } payload && !Has(text))
                events.Add(new(text, payload));
    }

    public int Count => events.Count;

    public QueuedTurnEvent? First(Predicate<QueuedTurnEvent> wanted) => events.Find(wanted);

    /// <summary>The same event is kept once; the oldest makes room.</summary>
    public void Add(QueuedTurnEvent queued)
    {
        if (Has(queued.Text)) return;
        if (events.Count >= Most) events.RemoveAt(0);
        events.Add(queued);
        Store();
    }

    public int Remove(Predicate<QueuedTurnEvent> unwanted)
    {
        var removed = events.RemoveAll(unwanted);
        if (removed > 0) Store();
        return removed;
    }

    bool Has(string text) => events.Exists(queued => queued.Text == text);

    void Store() => SecurePrefs.SetString(Key, Json.Write(new Stored([.. events.Select(queued => queued.Text)])));

    sealed record Stored(string[] items);
}
