/*
 * Wraps the end of a match in a ResultData and passes it to the result panel's presenter, along
 * with this popup's home and play-again handlers for it to call back. ShowSimple, ShowDuel,
 * ShowArena and DebugShowSample only assemble that record and end in Show. OnWake wires the
 * popup's own buttons to the same handlers. OnStart may then hide the popup, unless a result has
 * been passed on before. Hiding concerns the popup's own objects and not the result panel.
 */
using System.Globalization;

namespace LudoMivel.Game;

/// <summary>
/// The popup by which older screens report the end of a match. It hands results to the result panel and shows none
/// itself.
/// </summary>
public sealed partial class Popup : Component
{
    bool hasBeenShown;

    /// <summary>What is switched on and off; the popup's own object unless set.</summary>
    [MayBeEmpty]
    public Node? Root { get => field.OrNull(); set; }

    [MayBeEmpty]
    public FadeGroup? Group { get; set; }

    [MayBeEmpty]
    public Button? HomeButton { get; set; }

    [MayBeEmpty]
    public Button? PlayAgainButton { get; set; }

    [MayBeEmpty]
    public Button? CloseButton { get; set; }

    /// <summary>Blank stays where the player is.</summary>
    public string HomeSceneName { get; set; } = SceneNames.Home;

    /// <summary>
    /// Read once, in OnStart; a later change has no effect.
    /// </summary>
    public bool HideOnStart { get; set; } = true;

    public Action? OnPlayAgainPressed { get; set; }
    public Action? OnHomePressed { get; set; }
    public Action? OnClosed { get; set; }

    /// <summary>
    /// Tells about the popup's own objects. A missing root or group counts as visible, and an alpha
    /// of 0.01 or less as hidden.
    /// </summary>
    public bool IsVisible => Root is not { IsActive: false } && Group.OrNull() is not { Alpha: <= 0.01f };

    public void Show(ResultData? data)
    {
        if (data is null)
        {
            Log.Warning("Popup: Show called with null data.");
            return;
        }
        // An id that is no whole number, or too large for an int, becomes 0: "42" gives 42,
        // "room-7" gives 0.
        var matchId = int.TryParse(GameplaySessionData.MatchId, CultureInfo.InvariantCulture, out var id) ? id : 0;
        if (LudoMivelAAAResultPanelPresenter.TryShow(data, matchId, HandleHomePressed, HandlePlayAgainPressed))
            hasBeenShown = true;
        else Log.Error("[Popup] The result panel did not take the result.");
    }

    /// <summary>Offered, as is the next: for who has no model at hand.</summary>
    public void ShowSimple(string title, string subtitle, string prizeLabel, string prizeValue, string roomCode,
        string mode, string duration) =>
        Show(Record(title, subtitle, prizeLabel, prizeValue, roomCode, mode, duration));

    /// <summary>
    /// The ranks follow the order of the arguments and the scores are not compared, so the winner
    /// has to be passed as player 1.
    /// </summary>
    public void ShowDuel(string title, string subtitle, string prizeValue, string roomCode, string mode,
        string duration, string player1Name, int player1Score, string player1Amount, Sprite? player1Avatar,
        string player2Name, int player2Score, string player2Amount, Sprite? player2Avatar) =>
        ShowArena(title, subtitle, prizeValue, roomCode, mode, duration,
        [
            Row(1, player1Name, player1Score, player1Amount, player1Avatar),
            Row(2, player2Name, player2Score, player2Amount, player2Avatar),
        ]);

    /// <summary>
    /// The list is neither sorted nor copied: it must arrive best first, and a later change to it
    /// also changes the record.
    /// </summary>
    public void ShowArena(string title, string subtitle, string prizeValue, string roomCode, string mode,
        string duration, List<ResultRowData> rankingRows)
    {
        var data = Record(title, subtitle, "Prize Won", prizeValue, roomCode, mode, duration);
        data.rankingRows = rankingRows;
        Show(data);
    }

    /// <summary>Offered: a refund to look at, without a match.</summary>
    public void DebugShowSample()
    {
        var (entry, face) = (LudoMivelRuntimeFallbackResolver.FormatCompactMoney(100), Art.Sprite("Avatars/default"));
        var data = Record("Match Cancelled", "Entry refunded", "Refund", entry, "RYOOKATY", "DUEL", "00:45");
        data.rankingRows = [Row(1, "Amie", 12, entry, face), Row(2, "Lamin", 0, entry, face)];
        (data.isRefund, data.refundReason) =
            (true, "Entry refunded because the match did not complete under valid conditions");
        Show(data);
    }

    public void Hide() => HideImmediate(notify: true);

    /// <summary>
    /// OnClosed comes last, so a handler finds the popup already hidden and can call Show without
    /// having its mark cleared afterwards.
    /// </summary>
    public void HideImmediate(bool notify)
    {
        if (Group.OrNull() is { } group) group.SetShown(false);
        Root?.Active = false;
        hasBeenShown = false;
        if (notify) OnClosed?.Invoke();
    }

    /// <summary>
    /// The callback runs before the exit is marked and the scene is loaded. With a blank scene name
    /// both the callback and the mark still happen, but nothing is loaded.
    /// </summary>
    public void HandleHomePressed()
    {
        OnHomePressed?.Invoke();
        GameplayHomeExitGuard.MarkIntentionalExit();
        if (!HomeSceneName.IsBlank()) LudoMivelHomeSceneAsyncLoader.Load(this, HomeSceneName);
    }

    public void HandlePlayAgainPressed() => OnPlayAgainPressed?.Invoke();

    protected override void OnWake()
    {
        Root ??= Node;
        Wire(HomeButton, HandleHomePressed);
        Wire(PlayAgainButton, HandlePlayAgainPressed);
        Wire(CloseButton, Hide);
    }

    protected override void OnStart()
    {
        // Show can be called before the first start, and hiding here would then clear its mark.
        // This is no closing by the player, so OnClosed is not told.
        if (HideOnStart && !hasBeenShown && !PendingMatchResultState.IsShowing) HideImmediate(notify: false);
    }

    static ResultData Record(string title, string subtitle, string prizeLabel, string prizeValue, string roomCode,
        string mode, string duration) => new()
        {
            title = title, subtitle = subtitle, prizeLabel = prizeLabel, prizeValue = prizeValue, roomCode = roomCode,
            mode = mode, duration = duration,
        };

    static ResultRowData Row(int rank, string name, int score, string amount, Sprite? avatar) =>
        new() { rank = rank, playerName = name, score = score, amountText = amount, avatar = avatar };

    static void Wire(Button? button, Action action)
    {
        if (button.OrNull() is null) return;
        // A fresh event drops whatever was wired before, so waking twice does not run the action
        // twice. Other listeners must be added after OnWake.
        button!.Clicked = new();
        button.Clicked.Add(action);
    }
}
