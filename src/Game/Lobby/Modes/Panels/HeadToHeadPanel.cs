namespace LudoMivel.Game;

/// <summary>Home's Duel or Arena panel: the prizes of the chosen entry, and the button that pays it.</summary>
public abstract class HeadToHeadPanel<TDriver>(HeadToHeadMode mode) : Component, ILudoMivelAAAPanelBackHandler
    where TDriver : HeadToHeadLayoutDriver, new()
{
    const string None = LudoMivelAAAStatCardRow.Missing;

    static readonly string[] RoomKeys = ["resume_room_code", "active_room_code", "active_match_id", "resume_match_id"];

    HeadToHeadBinder? Binder => Node.Get<HeadToHeadBinder>();

    EntryView? Selected => Binder is { } binder && binder.TryGetSelectedEntry(out var entry) ? entry : null;

    static LudoMivelAAAHomeController? Home => LudoMivelAAAHomeController.Instance;

    public void RefreshLayout() =>
        LudoMivelAAAFinalPrototypeLayoutCommon.SafeScrollToTop(Part("ListScroll")?.Get<ScrollView>());

    public void OpenHistory() => Home?.OpenGameHistoryForMode(mode.Name);

    public bool TryGetActiveMatchEconomics(out string entryMoney, out string poolMoney) =>
        TryGetActiveMatchEconomics(out entryMoney, out poolMoney, out _);

    public bool TryGetActiveMatchEconomics(out string entryMoney, out string poolMoney, out string splitMoney)
    {
        (entryMoney, poolMoney, splitMoney) = Selected is { } entry
            ? (Money(entry.EntryAmount), entry.Prizes.Pool, $"1st {entry.Prizes.First} • 2nd {entry.Prizes.Second}")
            : ("", "", "");
        return Selected is not null;
    }

    public bool TryHandleBack()
    {
        if (Part("RulesSheet") is { Active: true }) CloseRulesSheet();
        else if (Part("RulesOverlay") is { Active: true }) CloseRulesOverlay();
        else return false;
        return true;
    }

    protected override void OnWake()
    {
        if (HeadToHeadLayout.HasEntryGrid(mode, Node)) Node.GetOrAdd<TDriver>();
        Bind(OpenRules, "RulesButton", "RulesRowButton");
        Bind(CloseRulesOverlay, "RulesOkayButton", "RulesCloseButton", "RulesOverlayCloseButton",
            "RulesOverlayDimButton");
        Bind(CloseRulesSheet, "RulesSheetCloseButton", "RulesGotItButton", "PanelScrimButton");
        Bind(FindMatch, "FindMatchButton");
    }

    protected override void OnEnable()
    {
        CloseRules();
        Binder?.EntriesChanged += Show;
        Show();
        RefreshLayout();
    }

    protected override void OnDisable() => Binder?.EntriesChanged -= Show;

    void Show()
    {
        if (Selected is null && Binder is { Entries: [var first, ..] }) Binder.SelectEntry(first.ButtonName, false);
        var (entry, seconds) = (Selected, Binder?.MatchTimeSeconds ?? 0);
        Part("FindMatchButton")?.Get<Button>()?.Interactable =
            entry is not null && Binder is { IsLoading: false, IsMatchmaking: false };
        ShowPrizes(entry);
        LudoMivelAAAStatCardRow
            .Ensure(Node, $"{mode.Name}ModeStatCardRow", $"{mode.Name}PrizeCard", $"{mode.Name}EntryGrid")?.SetCards(
                "PRIZE POOL", entry?.Prizes.Pool.Or(None) ?? None,
                "MATCH TIME", seconds > 0 ? $"{seconds / 60:00}:{seconds % 60:00}" : None,
                "ROOM ID", RoomId());
    }

    void ShowPrizes(EntryView? entry)
    {
        Part("PrizeCard", "PreviewCard")?.Active = true;
        var prizes = entry?.Prizes;
        var isWhole = prizes is { Pool: not "", First: not "" }
            && (!mode.IsArena || (prizes.Second != "" && entry is { FirstPercent: > 0, SecondPercent: > 0 }));
        var why = entry is null ? (Binder?.StatusMessage).Or(HeadToHeadBinder.LoadingText) : null;
        var (pool, first, second, summary) = isWhole
            ? (prizes!.Pool, prizes.First, mode.IsArena ? prizes.Second : Money(0), Summary(entry!))
            : (None, None, mode.IsArena ? None : why ?? None, why ?? "Select an entry to preview prizes.");
        Write(pool, "PrizePoolText", "NetPrizePoolText", "PrizePoolValueText");
        Write(first, "FirstPrizeText");
        Write(second, "SecondPrizeText");
        if (mode.IsArena) Write(summary, "PrizeSummaryText");
    }

    static string Summary(EntryView entry) =>
        $"Selected entry {Money(entry.EntryAmount)} · 4 players · 10% platform fee"
        + FormattableString.Invariant($" · {entry.FirstPercent:0.#}/{entry.SecondPercent:0.#} split.");

    static string RoomId() => RoomKeys.Select(key => App.Settings.GetText(key).Trim()).FirstOrDefault(id => id != "")
        is { } room ? room.StartsWith('#') ? room : $"#{room}" : None;

    void FindMatch()
    {
        CloseRules();
        if (Binder is not { } binder) HomeLobby.Tell($"{mode.Name} backend is not ready.");
        else if (Selected is { } entry) binder.StartOwnEntry(entry, null);
        else HomeLobby.Tell("Select an entry fee first.");
    }

    void OpenRules()
    {
        CloseRules();
        LudoMivelHomePanelRouter.OpenSatellite($"{mode.Name}RulesPanel");
    }

    void CloseRules()
    {
        CloseRulesOverlay();
        CloseRulesSheet();
    }

    void CloseRulesOverlay() => Part("RulesOverlay")?.Switch(false);

    void CloseRulesSheet()
    {
        Part("RulesSheet")?.Active = false;
        Part("SheetOverlay")?.Active = false;
    }

    void Bind(Action action, params string[] buttons)
    {
        foreach (var name in buttons) Part(name)?.Bind(action);
    }

    void Write(string text, params string[] names) => Part(names)?.Get<Label>()?.Text = text;

    Node? Part(params string[] names) => Node.FirstBelow([.. names.Select(name => mode.Name + name)]);

    static string Money(decimal amount) => HeadToHeadBinder.FormatMoney(Math.Max(0, amount));
}
