/*
 * Keeps two row lists, transactions and games, in step with the binder's arrays. On waking it
 * first hands the rows already authored under each list to the binder, then subscribes to the
 * binder's events. A load start lays the panel out again and draws, and an item change only draws.
 * Draw compares what it drew last with what the binder holds now and refills only the list that
 * differs. A click on a row passes its key to the panel controller.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Draws the binder's two lists into the objects of the tabbed panel. The timeline draws its own; shown in
/// "Legacy.History.Tabs".
/// </summary>
[Single]
public sealed class HistoryLists : Component
{
    (object? Items, string Note) drawnTransactions, drawnGames;

    LudoMivelAAAHistoryCenterPanelBackendBinder Binder =>
        Node.GetOrAdd<LudoMivelAAAHistoryCenterPanelBackendBinder>();

    HistoryListPanel Transactions => field ??= new(Node, "Txn");

    HistoryListPanel Games => field ??= new(Node, "Game");

    protected override void OnWake()
    {
        foreach (var (key, record, kind) in Transactions.AuthoredRows().Concat(Games.AuthoredRows()))
            Binder.Adopt(key, record, kind);
        Binder.LoadStarted += OnLoadStarted;
        Binder.ItemsChanged += Draw;
    }

    protected override void OnDestroy()
    {
        // Looked up with Get, because the Binder property would add a new binder to a node that is
        // being destroyed.
        if (Get<LudoMivelAAAHistoryCenterPanelBackendBinder>() is not { } binder) return;
        binder.LoadStarted -= OnLoadStarted;
        binder.ItemsChanged -= Draw;
    }

    void OnLoadStarted()
    {
        if (LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly)
            LudoMivelAAAHistoryCenterPanelLayoutUtility.ApplyHistoryLayout(Node, scrollToTop: true);
        else LudoMivelAAAHistoryCenterPanelLayout.Apply(Node);
        Draw();
    }

    /// <summary>A chip changes no list, and so redraws none.</summary>
    void Draw()
    {
        var (transactions, games) = (Binder.TransactionItems, Binder.GameItems);
        // The array is compared by reference and the note by value. A new array with equal
        // contents is therefore drawn again, while a change made inside the same array goes
        // unnoticed.
        if (drawnTransactions != (transactions, Binder.Transactions.Note))
        {
            drawnTransactions = (transactions, Binder.Transactions.Note);
            Transactions.Clear(Binder.Transactions.Note);
            if (transactions is not null) Transactions.ApplyTransactionSummary(transactions);
            Fill(Transactions, Binder.Transactions, transactions, Transactions.Draw);
        }
        if (drawnGames != (games, Binder.Games.Note))
        {
            drawnGames = (games, Binder.Games.Note);
            Games.Clear(Binder.Games.Note);
            if (games is not null) Games.ApplyGameSummary(Binder.Totals, games);
            Fill(Games, Binder.Games, games, Games.Draw);
        }
    }

    void Fill<T>(HistoryListPanel panel, HistoryList list, T?[]? items, Action<string, T, Action> drawPlain)
        where T : class
    {
        // With null items the list stays as Clear left it, showing the note. An empty array still
        // goes on to FinalizeGridLayout.
        if (items is null) return;
        foreach (var (key, item) in LudoMivelAAAHistoryCenterPanelBackendBinder.Keyed(list, items))
        {
            var open = () => HandleRowClicked(key);
            // The plain drawing is used only when ConfigureRow returns false. A key without a
            // detail record gets no row either way.
            if (Binder.TryGetDetail(key, out var record) && !panel.ConfigureRow(key, record, open))
                drawPlain(key, item, open);
        }
        panel.FinalizeGridLayout(list.Note);
    }

    void HandleRowClicked(string key)
    {
        var controller = Get<LudoMivelAAAHistoryCenterPanelController>()
            ?? Find.First<LudoMivelAAAHistoryCenterPanelController>(inactive: true);
        if (controller is null)
            Log.Warning($"[HistoryCenterPanel] Row clicked but panel controller missing. key={key}");
        else controller.OpenDetail(key);
    }
}
