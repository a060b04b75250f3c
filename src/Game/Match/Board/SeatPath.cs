namespace LudoMivel.Game;

/// <summary>The cells that a seat's tokens walk over: the first is step 1, the last the finish.</summary>
public sealed class SeatPath(string place, IReadOnlyList<Node?> cells)
{
    readonly HashSet<int> reported = [];

    /// <summary>The cell of a step; where it is missing, the nearest one there is.</summary>
    public Node? At(int step)
    {
        if (cells.Count == 0) return null;
        step = Math.Clamp(step, 1, LudoMatchState.FINISH_STEP);
        var index = Math.Min(step, cells.Count) - 1;
        if (cells[index] is { IsDestroyed: false } cell) return cell;
        for (var away = 1; away < cells.Count; away++)
        {
            var near = index >= away && cells[index - away] != null ? index - away : index + away;
            if (near >= cells.Count || cells[near] == null) continue;
            if (reported.Add(step)) Warn($"{place} anchor missing at step {step}. "
                + $"Falling back to nearest configured step {near + 1}.");
            return cells[near];
        }
        return null;
    }

    /// <summary>Says what is missing. The match goes on all the same.</summary>
    public void Check()
    {
        const int steps = LudoMatchState.FINISH_STEP;
        if (cells.Count == 0) Fail($"{place} path is not assigned. Tokens cannot be positioned.");
        else if (cells.Count < steps)
            Fail($"{place} path has only {cells.Count} anchors. Expected at least {steps} anchors through finish.");
        for (var index = 0; index < Math.Min(cells.Count, steps); index++)
            if (cells[index] == null)
                Fail($"{place} path anchor missing at step {index + 1}. This can break start/home/finish positioning.");
    }

    static void Warn(string text) => Log.Warning($"{nameof(GameplayNetworkUiBridge)}: {text}");

    static void Fail(string text) => Log.Error($"{nameof(GameplayNetworkUiBridge)}: {text}");
}
