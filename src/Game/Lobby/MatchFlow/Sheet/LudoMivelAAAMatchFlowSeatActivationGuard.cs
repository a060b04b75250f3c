/*
 * Brings the seat rows of a sheet into line with an expected count and repairs them when they
 * drift. Ensure passes the count to Configure, which applies it at once if it is new and otherwise
 * only when the state no longer holds. Off the scene panel, a new count or OnEnable also starts a
 * routine that applies it again over the next frames, and OnLateUpdate checks it at intervals. On
 * the scene panel the guard acts only on Ensure and OnEnable, and does not call the seat layout
 * runtime.
 */
namespace LudoMivel.Game;

/// <summary>
/// Shows as many seat rows as the mode has. The others stay active, faded and out of the layout. On any sheet but that
/// of the match-flow scene it also sizes the section, and keeps watch over both.
/// </summary>
[Single]
public sealed class LudoMivelAAAMatchFlowSeatActivationGuard : Component
{
    const double WatchdogInterval = 0.12;
    const float WantedRowHeight = 122.3881f;
    const int SettlePasses = 6;

    int expectedRows, lastLoggedRows = -1;
    double nextWatchdogAt;
    Routine? settleRoutine;
    SeatSection? section;

    bool IsOnScenePanel => LudoMivelAAAMatchFlowSceneRuntime.IsAuthoredDirectPanel(Node);

    /// <summary>
    /// Kept only while whole: with a part missing, each access looks the parts up again, so one
    /// added later is found.
    /// </summary>
    SeatSection Section => section is { IsWhole: true } ? section : section = new(Node);

    bool IsStable =>
        SeatStateIsStable() && (IsOnScenePanel || LudoMivelAAAMatchFlowSeatLayoutRuntime.IsStable(Node, expectedRows));

    /// <summary>
    /// Null for a missing panel. The guard is enabled before Configure because ApplyAndSettle
    /// starts no routine on a disabled one. A count of 0 becomes 1, and one of 6 becomes 4.
    /// </summary>
    public static LudoMivelAAAMatchFlowSeatActivationGuard? Ensure(Node? panel, int rows)
    {
        var guard = panel.OrNull()?.GetOrAdd<LudoMivelAAAMatchFlowSeatActivationGuard>();
        guard?.Enabled = true;
        guard?.Configure(Math.Clamp(rows, 1, SheetSeat.Most));
        return guard;
    }

    protected override void OnEnable()
    {
        // Zero means that Configure has not run yet, as when the component has just been added.
        if (expectedRows > 0) ApplyAndSettle("enable");
    }

    protected override void OnDisable() => Stop(settleRoutine);

    protected override void OnLateUpdate()
    {
        if (expectedRows == 0 || App.Clock.RealTime < nextWatchdogAt || IsOnScenePanel) return;
        nextWatchdogAt = App.Clock.RealTime + WatchdogInterval;
        if (!IsStable) ApplyAuthoritativeSeatState("watchdog");
    }

    void Configure(int rows)
    {
        var isNew = rows != expectedRows;
        expectedRows = rows;
        if (isNew) ApplyAndSettle("configure");
        else if (!IsStable) ApplyAuthoritativeSeatState("configure_repair");
    }

    void ApplyAndSettle(string source)
    {
        ApplyAuthoritativeSeatState(source);
        // A sheet configured while inactive gets no routine here; OnEnable applies the count again
        // and starts it.
        if (IsOnScenePanel || !IsActiveAndEnabled) return;
        Stop(settleRoutine);
        settleRoutine = Run(SettleRoutine());
    }

    IEnumerator SettleRoutine()
    {
        for (var pass = 0; pass < SettlePasses; pass++)
        {
            yield return null;
            ApplyAuthoritativeSeatState($"settle_{pass}");
        }
    }

    void ApplyAuthoritativeSeatState(string source)
    {
        var parts = Section;
        // Only the containers are required; a missing row is logged below and the others are still
        // set.
        if (parts is not { Summary: { } summary, Card: { } card, List: { } list })
        {
            Log.Error($"[MatchFlowSeats] Seat hierarchy missing. summary={parts.Summary is not null} "
                + $"card={parts.Card is not null} list={parts.List is not null} source={source}");
            return;
        }
        foreach (var container in (Node[])[summary, card, list]) Show(container, container.Get<FadeGroup>(), true);
        foreach (var (index, row) in parts.Rows.Index())
        {
            if (row is null) Log.Error($"[MatchFlowSeats] Missing MatchFlowSeatRow_{index}");
            else ShowRow(row, index < expectedRows);
        }
        // Comes after the rows, since the layout runtime measures them from hints that ShowRow may
        // just have filled in.
        if (IsOnScenePanel) Layout.Rebuild(list.Box);
        else LudoMivelAAAMatchFlowSeatLayoutRuntime.Apply(Node, expectedRows);
        if (lastLoggedRows == expectedRows) return;
        lastLoggedRows = expectedRows;
        Log.Info($"[MatchFlowSeats] Stable seat section visible. expected={expectedRows} "
            + $"summaryHeight={summary.Box.Height} listHeight={list.Box.Height} "
            + $"row0Visible={SheetSeat.At(Node, 0)?.IsVisible is true} "
            + $"row1Visible={SheetSeat.At(Node, 1)?.IsVisible is true} scene={Node.Scene}");
    }

    static void ShowRow(Node row, bool isWanted)
    {
        Show(row, row.GetOrAdd<FadeGroup>(), isWanted);
        if (!isWanted || row.Get<LayoutHint>() is not { } hint) return;
        if (hint.MinHeight <= 0) hint.MinHeight = WantedRowHeight;
        if (hint.PreferredHeight <= 0) hint.PreferredHeight = WantedRowHeight;
    }

    static void Show(Node node, FadeGroup? group, bool isWanted)
    {
        node.Active = true;
        node.Get<LayoutHint>()?.Ignore = !isWanted;
        if (group is not null) (group.Alpha, group.Interactable, group.TakesHits) = (isWanted ? 1 : 0, false, false);
    }

    bool SeatStateIsStable()
    {
        var parts = Section;
        if (!parts.IsWhole || !Stands(parts.Summary!) || !Stands(parts.Card!) || !Stands(parts.List!)) return false;
        for (var index = 0; index < parts.Rows.Length; index++)
            if (!IsAsWanted(parts.Rows[index]!, index < expectedRows)) return false;
        return true;
    }

    static bool Stands(Node container) => IsAsWanted(container, true) && container.Box.Height > 1;

    /// <summary>
    /// A node without a hint passes the last test, since null differs from both values. An unwanted
    /// row must be active, faded and, if it has a hint, ignored by the layout.
    /// </summary>
    static bool IsAsWanted(Node node, bool isWanted) =>
        node.Active && node.IsSolid == isWanted && node.Get<LayoutHint>()?.Ignore != isWanted;
}
