namespace LudoMivel.Game.Legacy;

/// <summary>
/// The Local Cup's standings as a sheet that asks for them itself. <see cref="LeaderboardSheet"/> replaced it; shown in
/// "Legacy.Cup.Leaderboard".
/// </summary>
[Single]
public sealed class LudoMivelLocalCupFullLeaderboardPanel : Component
{
    const string Endpoint = "local-cup/get-leaderboard.php", NoScore = "-";

    /// <summary>The longest first.</summary>
    static readonly string[] OlderEndpoints =
        ["api/ludomivel/local-cup/leaderboard.php", "api/local-cup/leaderboard.php", "local-cup/leaderboard.php"];

    static readonly LeaderboardStyle Style = new(MostRows: 100, RenewsInitials: false, ScoreOf: row =>
        LeaderboardReading.Number(row, LeaderboardReading.Scores).Or(row["score_label"].Text.Or(NoScore))
            is not NoScore and var score ? score : CupTexts.Missing);

    readonly RowAvatars avatars = new(BinderTraits.LocalCup);
    string currentEventId = "", currentEventTitle = "";
    bool wasOpened;

    /// <summary>Its own object unless set.</summary>
    [MayBeEmpty] public Node? root;

    [MayBeEmpty] public Node? rowsRoot, rowTemplate;
    [MayBeEmpty] public Button? closeButton, backButton, refreshButton;
    [MayBeEmpty] public Label? titleText, subtitleText, statusText, eventTitleText, eventStatusText;
    [MayBeEmpty] public LudoMivelBackendClient? backendClient;
    public string leaderboardEndpoint = Endpoint;
    public bool includeCountryCode = true, includeEventIdIfKnown = true;

    Node Root => root.OrNull() ?? Node;

    public void Open()
    {
        wasOpened = true;
        Root.Active = true;
        titleText.ShowPlain("LOCAL CUP LEADERBOARD");
        subtitleText.ShowPlain("Best score ranking");
        if (!currentEventTitle.IsBlank()) eventTitleText.ShowPlain(currentEventTitle);
        Refresh();
    }

    public void Close() => Root.Active = false;

    public void SetCurrentEvent(string? eventId, string? eventTitle) =>
        (currentEventId, currentEventTitle) = (eventId ?? "", eventTitle ?? "");

    public void Refresh()
    {
        StopAllRoutines();
        Run(Load());
    }

    public string BuildLeaderboardPath() => ContestService.WithQuery(
        OlderEndpoints.Aggregate(leaderboardEndpoint.Or(Endpoint).TrimStart('/'),
            (path, older) => path.Replace(older, Endpoint)),
        ("country_code", includeCountryCode ? LudoMivelSession.CountryCode.ToUpperInvariant() : ""),
        ("event_id", includeEventIdIfKnown ? currentEventId : ""));

    protected override void OnWake()
    {
        closeButton?.Clicked.AddOnce(Close);
        backButton?.Clicked.AddOnce(Close);
        refreshButton?.Clicked.AddOnce(Refresh);
        rowTemplate?.Active = false;
        // One that was built inactive wakes inside its first Open.
        if (!wasOpened) Close();
    }

    protected override void OnDestroy() => avatars.Release();

    IEnumerator Load()
    {
        foreach (var row in rowsRoot?.Children.ToArray() ?? [])
            if (row != rowTemplate) row.Hidden().Destroy();
        statusText.ShowPlain("Loading leaderboard...");

        // Without the scene's client it brings its own, so that the token goes nowhere but to the configured backend.
        backendClient = backendClient.OrNull() ?? LudoMivelBackendClient.ResolveActive()
            ?? new Node("LeaderboardBackend")
                .Add<LudoMivelBackendClient>(client => client.config = LudoMivelBackendConfig.Load());
        LudoMivelBackendResult? reply = null;
        backendClient.Get(BuildLeaderboardPath(), result => reply = result);
        yield return Wait.Until(() => reply is not null);
        ApplyResult(reply!);
    }

    void ApplyResult(LudoMivelBackendResult result)
    {
        if (!result.Success)
            Say($"Could not load leaderboard. HTTP {result.StatusCode}", "Backend error",
                $"HTTP {result.StatusCode} {result.Error}");
        else if (result.Body.IsBlank()) Say("No leaderboard data returned.", "No data", "Leaderboard is empty.");
        else Show(new(result.Body));
    }

    void Show(ContestReply reply)
    {
        if (reply["event_title title name"].Text.Or(currentEventTitle) is not "" and var title)
            eventTitleText.ShowPlain(title);
        if (reply["status event_status"].Text is { } status) eventStatusText.ShowPlain(status.ToUpperInvariant());
        var rows = CupLeaderboardParser.ParseLeaderboardRows(reply, Style);
        if (rows.Count == 0)
            Say("No leaderboard rows yet.", "No result yet", "Players have not submitted scores for this event.");
        else statusText.ShowPlain(rows.Count == 1 ? "1 result" : $"{rows.Count} results");
        foreach (var row in rows) AddRow(row, isPlayer: true);
    }

    void Say(string status, string heading, string message)
    {
        statusText.ShowPlain(status);
        AddRow(new(heading, message, NoScore, "", "", "", CupLeaderboardParser.ResolveLeaderboardInitials(message)),
            isPlayer: false);
    }

    void AddRow(LeaderboardRowView view, bool isPlayer)
    {
        if (rowsRoot == null || rowTemplate == null) return;
        var row = rowTemplate.Clone(rowsRoot);
        (row.Name, row.Active) = ($"LeaderboardRow_{view.Rank}", true);
        foreach (var label in row.AllBelow<Label>(inactive: true))
        {
            var name = label.Node.Name;
            var text = name.HoldsAny("rank") ? view.Rank
                : name.HoldsAny("avatar", "initial") ? view.Initials
                : name.HoldsAny("name", "player") ? view.PlayerName
                : name.HoldsAny("score") ? view.Score.Replace(CupTexts.Missing, NoScore)
                : null;
            if (text is not null) (label.Markup, label.Verbatim, label.Text) = (false, isPlayer, text);
        }
        avatars.Apply(row, view);
    }
}
