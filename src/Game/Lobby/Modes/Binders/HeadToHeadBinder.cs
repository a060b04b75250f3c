/*
 * Keeps the paid entries of one head-to-head mode, the chosen entry, the clocks and the prize
 * shares, and draws them through the panel's face. Opening the panel calls Refresh, which asks the
 * shared loader for the entries and LiveCount for the number of players. The loader answers into
 * ApplyConfig, which rebuilds the list, carries the choice over and publishes. Enabling the
 * component only draws what is already held. The choice is stored as a button name and looked up
 * in the current list whenever it is needed.
 */
using System.Diagnostics.CodeAnalysis;
using Loader = LudoMivel.Game.LudoMivelAAAGameModeEntryConfigLoader;

namespace LudoMivel.Game;

/// <summary>
/// A mode's entries, the chosen one, and the search for which it is paid. It sits on the mode's panel, or on a bare
/// host that searches for another screen.
/// </summary>
public abstract partial class HeadToHeadBinder(HeadToHeadMode mode) : Component, IOpenedPanel
{
    public const string LoadingText = "Loading entry fees...";
    const float RefreshEvery = 2;

    string selectedButtonName = "", liveCount = EntryPanelFace.Awaited;
    EntryView? lastChoice;
    /// <summary>
    /// Starts far in the past, so the first Refresh passes the interval check.
    /// </summary>
    double lastRefreshStart = double.MinValue;
    bool initialized, configured;

    [MayBeEmpty] public LudoMivelBackendClient? backendClient;

    /// <summary>The list, the selection, the loading or the search has changed.</summary>
    public event Action? EntriesChanged;

    public HeadToHeadMode Mode => mode;
    public IReadOnlyList<EntryView> Entries { get; private set; } = [];
    public string StatusMessage { get; private set; } = "";
    public bool IsLoading { get; private set; }
    public int MatchTimeSeconds { get; private set; }
    public int TurnTimeSeconds { get; private set; }
    public float ArenaFirstPercent { get; private set; } = 65;
    public float ArenaSecondPercent { get; private set; } = 35;

    EntryPanelFace Face => field ??= new(this);

    LudoMivelBackendClient? Client => backendClient.OrNull() ?? LudoMivelBackendClient.ResolveActive();

    public static string FormatMoney(decimal amount) => LudoMivelCurrencyFormatter.FormatCash(amount);

    public abstract EntryView CreateEntryView(MatchTemplateEntry template);

    public void Refresh()
    {
        EnsureInitialized();
        // The interval counts from the start of the last load, not from its answer: opening the
        // panel at 10.0 s and again at 11.5 s starts one load.
        if (IsLoading || App.Clock.RealTime - lastRefreshStart < RefreshEvery) return;
        (IsLoading, lastRefreshStart) = (true, App.Clock.RealTime);
        // Only an empty list goes back to the loading text; a filled one stays on screen while it
        // is loaded anew.
        if (Entries.Count == 0) (StatusMessage, configured, liveCount) = (LoadingText, false, EntryPanelFace.Awaited);
        Publish();
        // IsLoading is set and published before this call because the loader may answer before it
        // returns, and ApplyConfig clears the flag.
        Loader.Load(Client, mode.IsArena && Loader.CachedArenaTemplatesMissing, ApplyConfig);
        // The count arrives apart from the entries, so it is stored for later Publish calls and
        // drawn at once only while the component lives.
        LiveCount.Ask(Client, mode, text =>
        {
            liveCount = text;
            if (!IsDestroyed) Face.ShowLiveCount(text);
        });
    }

    public bool TryGetSelectedEntry([NotNullWhen(true)] out EntryView? entry) =>
        (entry = Entries.FirstOrDefault(entry => entry.ButtonName == selectedButtonName)) is not null;

    /// <summary>
    /// The name is not checked against the list; with an unknown one TryGetSelectedEntry returns
    /// false. With publish false the mark still moves, but no event is raised.
    /// </summary>
    public void SelectEntry(string? buttonName, bool publish = true)
    {
        if (buttonName.IsBlank()) return;
        selectedButtonName = buttonName!;
        Face.MarkSelected(selectedButtonName);
        if (publish) EntriesChanged?.Invoke();
    }

    void IOpenedPanel.AfterOpen(PanelWish wish) => Refresh();

    /// <summary>
    /// The name carries the fee instead of an id, so a fee of 100 ends in "Entry_100" again after
    /// each reload.
    /// </summary>
    protected string RowName(MatchTemplateEntry template) => $"{mode.Name}Entry_{template.EntryFee}";

    protected override void OnEnable() => Run(ShowWhatIsKnown());

    IEnumerator ShowWhatIsKnown()
    {
        if (!initialized) yield return null;
        EnsureInitialized();
        Publish();
    }

    void EnsureInitialized()
    {
        if (initialized) return;
        initialized = true;
        LudoMivelScrollViewportRaycastUtility.FixTransparentViewportClickBlockers(Node);
        LudoMivelScrollRectEnsureUtility.EnsureInteractiveScrollsUnder(Node, expandContent: false);
    }

    /// <summary>
    /// The loader keeps this callback until its request ends, which may be after the panel is gone.
    /// </summary>
    void ApplyConfig(LudoMivelAAAGameModeEntryConfig config)
    {
        if (IsDestroyed) return;
        (IsLoading, configured) = (false, true);
        TakeRules(config);
        // Kept over a list that failed to load, too: no return to the panel may change what is paid.
        if (TryGetSelectedEntry(out var choice)) lastChoice = choice;
        Entries = [.. mode.TemplatesOf(config).Where(template => template.EntryFee > 0).Select(CreateEntryView)];
        // When a failed load empties the list, lastChoice stays as it was, so the next good load
        // finds the player's entry again instead of taking the first one.
        selectedButtonName = (Closest(lastChoice) ?? Entries.FirstOrDefault())?.ButtonName ?? "";
        StatusMessage = Entries.Count > 0 ? "" : config.Message.Or(mode.NoEntries);
        if (Entries.Count == 0) Log.Warning($"[{mode.Name}Queue] No backend entries. {StatusMessage}");
        Publish();
    }

    /// <summary>
    /// Tries the fee id, then the template id, then the amount. An earlier entry with fee id 7 and
    /// amount 100 finds id 7 even if it now costs 120 and another entry costs 100. Ids of 0 are
    /// skipped, or entries without an id would match each other.
    /// </summary>
    EntryView? Closest(EntryView? earlier) => earlier is null ? null
        : Entries.FirstOrDefault(entry => entry.EntryFeeId > 0 && entry.EntryFeeId == earlier.EntryFeeId)
            ?? Entries.FirstOrDefault(entry => entry.TemplateId > 0 && entry.TemplateId == earlier.TemplateId)
            ?? Entries.FirstOrDefault(entry => entry.EntryAmount == earlier.EntryAmount);

    void TakeRules(LudoMivelAAAGameModeEntryConfig config)
    {
        (MatchTimeSeconds, TurnTimeSeconds) = mode.IsArena
            ? (config.ArenaMatchTimeSeconds, config.ArenaTurnTimeSeconds)
            : (config.DuelMatchTimeSeconds, config.DuelTurnTimeSeconds);
        (ArenaFirstPercent, ArenaSecondPercent) = (config.ArenaFirstPercent, config.ArenaSecondPercent);
    }

    void Publish()
    {
        Face.ShowRows(StatusMessage.Or(LoadingText));
        Face.MarkSelected(selectedButtonName);
        Face.ShowClocks(configured);
        Face.ShowLiveCount(liveCount);
        EntriesChanged?.Invoke();
    }
}
