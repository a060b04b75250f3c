namespace LudoMivel.Game;

/// <summary>Loads the transactions and the games. Every view of the history reads them here.</summary>
[Single]
public sealed partial class LudoMivelAAAHistoryCenterPanelBackendBinder : Component, IShowsMoney
{
    const int MostRows = 50;

    [MayBeEmpty] public LudoMivelBackendClient? backendClient;
    public string transactionEndpoint = "wallet/get-transaction-history.php";
    public string gameHistoryEndpoint = "history/get-game-history.php";
    public int gameHistoryLimit = 30;
    public bool refreshOnEnable, logBinding;

    int refreshPending, refreshGeneration;
    bool isRefreshOwed, isLoadOutdated;

    /// <summary>After each reply that counts, a refresh that cannot start, and a transaction chip.</summary>
    public event Action? ItemsChanged;

    /// <summary>A refresh has emptied what it will load.</summary>
    public event Action? LoadStarted;

    public bool IsLoading => refreshPending > 0;

    /// <summary>Once, though a later refresh may have left the games out.</summary>
    public bool IsGameHistoryLoaded { get; private set; }

    /// <summary>The last refresh included the games.</summary>
    public bool HasAskedForGames { get; private set; }

    /// <summary>Why the last refresh did not bring all it asked for, in words for the player.</summary>
    public string? Problem => Transactions.Problem ?? Games.Problem;

    /// <summary>The backend's own count of all games, of which the list holds the latest.</summary>
    public GameHistorySummary? Totals { get; private set; }

    public HistoryList Transactions { get; } = new("Txn");

    public HistoryList Games { get; } = new("Game");

    /// <summary>As the last reply sent them; null while there is none.</summary>
    public WalletHistoryItem?[]? TransactionItems { get; private set; }

    /// <summary>The same for the games.</summary>
    public GameHistoryItem?[]? GameItems { get; private set; }

    public static string ReadWithdrawalPayoutStatus(string? body, string? reference) =>
        HistoryReplies.ReadWithdrawalPayoutStatus(body, reference);

    /// <summary>The same for what one tab lists.</summary>
    public string? ProblemOf(HistoryTab tab) => tab switch
    {
        HistoryTab.Matches => Games.Problem,
        HistoryTab.Wallet => Transactions.Problem,
        _ => Problem,
    };

    /// <summary>Replaces all rows. A hidden panel keeps its own and loads when it is shown again.</summary>
    public void Refresh(bool loadGameHistory)
    {
        if (!IsLoading) Load(transactions: true, loadGameHistory);
    }

    /// <summary>What is on show stays until new rows have come.</summary>
    public void MoneyMoved()
    {
        if (IsLoading) isLoadOutdated = true;
        else Load(transactions: true, HasAskedForGames, isQuiet: true);
    }

    /// <summary>A refresh for the transactions alone drops the games, though they once were loaded.</summary>
    public void EnsureGameHistoryLoaded()
    {
        if (!IsLoading && !(IsGameHistoryLoaded && HasAskedForGames && Problem is null)) LoadGames();
    }

    /// <summary>Takes the place of a refresh that is under way.</summary>
    public void RefreshGameHistoryForFilter(string? chip)
    {
        activeGameFilter = chip.IsBlank() ? HistoryKinds.All : chip!;
        LoadGames();
    }

    /// <summary>Shows two replies that came from elsewhere than the backend.</summary>
    public void Show(string transactions, string games)
    {
        HasAskedForGames = true;
        Empty(Transactions, "");
        Empty(Games, "");
        ApplyTransactionRows(transactions);
        ApplyGameRows(games);
        ItemsChanged?.Invoke();
    }

    protected override void OnEnable()
    {
        if (isRefreshOwed || refreshOnEnable) Refresh(loadGameHistory: isRefreshOwed);
    }

    protected override void OnDisable() => (refreshPending, refreshGeneration) = (0, refreshGeneration + 1);

    void LoadGames() => Load(transactions: LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly, games: true);

    void Load(bool transactions, bool games, bool isQuiet = false)
    {
        isRefreshOwed = !IsActiveAndEnabled;
        if (isRefreshOwed) return;
        (refreshPending, refreshGeneration, HasAskedForGames) = (0, refreshGeneration + 1, games);
        isLoadOutdated = false;
        LudoMivelSession.SyncFromCanonicalLogin();
        backendClient = backendClient.OrNull() ?? LudoMivelBackendClient.ResolveActive();
        if (!isQuiet)
        {
            Transactions.Problem = Games.Problem = null;
            if (transactions) Empty(Transactions, "Loading transactions...");
            Empty(Games, games ? "Loading game history..." : "Open the Games tab to load match history.");
            LoadStarted?.Invoke();
        }

        if (!LudoMivelSession.HasAuthToken)
            CannotStart("Sign in to load transactions.", "Sign in to load game history.");
        else if (backendClient is null)
        {
            Warn("BackendClient is missing. History cannot load.");
            CannotStart("Could not connect to backend.", "Could not connect to backend.");
        }
        else
        {
            refreshPending = transactions && games ? 2 : 1;
            if (transactions)
                Ask(transactionEndpoint, Transactions, "Could not load transactions.", ApplyTransactionRows, isQuiet);
            if (games) Ask(GamesPath(), Games, "Could not load game history.", ApplyGameRows, isQuiet);
        }
    }

    void CannotStart(string forTransactions, string forGames)
    {
        Totals = null;
        Fail(Transactions, forTransactions);
        Fail(Games, forGames);
        ItemsChanged?.Invoke();
    }

    string GamesPath() => $"{gameHistoryEndpoint}{(gameHistoryEndpoint.Contains('?') ? '&' : '?')}page=1"
        + $"&limit={gameHistoryLimit}&mode={HistoryKinds.MapGameFilterToQuery(activeGameFilter)}"
        + (LudoMivelSession.CountryCode.Or("") is [_, ..] code ? "&country_code=" + Uri.EscapeDataString(code) : "");

    void Ask(string path, HistoryList list, string failure, Action<string> take, bool isQuiet)
    {
        var generation = refreshGeneration;
        backendClient!.Get(path, result =>
        {
            if (generation != refreshGeneration || !IsActiveAndEnabled) return;
            if (result.StatusCode is >= 200 and < 300 && (result.Success || !result.Body.IsBlank())) take(result.Body);
            else
            {
                Warn($"{(list == Games ? "Game" : "Transaction")} history failed: {result.Error}");
                if (!isQuiet)
                    Fail(list, result.StatusCode == 401 ? "Your session has expired. Please sign in again." : failure);
            }
            refreshPending--;
            ItemsChanged?.Invoke();
            if (isLoadOutdated && !IsLoading) MoneyMoved();
        });
    }

    void ApplyTransactionRows(string body)
    {
        var items = HistoryReplies.ParseTransactionItems(body);
        if (items is [] && IsRefused(Transactions, body)) return;
        Empty(Transactions, "No transactions yet.");
        TransactionItems = items;
        foreach (var (key, item) in Keyed(Transactions, items)) rows[key] = HistoryRecords.Of(item);
    }

    void ApplyGameRows(string body)
    {
        var items = HistoryReplies.ParseGameItems(body);
        if (items is [] && IsRefused(Games, body)) return;
        Empty(Games, "No game history yet.");
        (IsGameHistoryLoaded, GameItems, Totals) = (true, items, HistoryReplies.ParseGameSummary(body));
        foreach (var (key, item) in Keyed(Games, items)) rows[key] = HistoryRecords.Of(item);
    }

    bool IsRefused(HistoryList list, string body)
    {
        if (HistoryReplies.Refusal(body) is not { } reason) return false;
        Fail(list, reason);
        return true;
    }

    void Empty(HistoryList list, string note)
    {
        foreach (var key in KeysOf(list).ToArray()) rows.Remove(key);
        (list.Note, list.Problem) = (note, null);
        if (list == Games) GameItems = null;
        else TransactionItems = null;
    }

    static void Fail(HistoryList list, string problem) => list.Note = list.Problem = problem;

    void Warn(string text)
    {
        if (logBinding) Log.Warning("[HistoryCenterPanel] " + text);
    }
}
