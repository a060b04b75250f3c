using Sheet = LudoMivel.Game.LudoMivelAAAMatchFlowPresenter;

namespace LudoMivel.Game;

/// <summary>Starts and stops a mode's search for the controls of an overlay, which itself stays unseen.</summary>
public abstract class HeadToHeadFlowController(HeadToHeadMode mode) : Component
{
    bool startRequested;

    /// <summary>Of a mode's two binders, the one that has entries.</summary>
    HeadToHeadBinder? Binder => HeadToHeadBinder.Of(mode).MaxBy(binder => binder.Entries.Count);

    /// <summary>The sheet finds the prizes itself.</summary>
    public void StartFlow(string? entryMoney, string? poolMoney = null, string? splitMoney = null)
    {
        Node.Get<FadeGroup>()?.SetShown(false);
        if (startRequested)
            Sheet.ShowStage(mode.Flow, LudoMivelAAAMatchFlowPrototypeCopy.StageId.Search,
                entryMoney.Or("Entry selected"), "Matchmaking is already running...");
        else if (Binder is not { } binder) Sheet.ShowError($"{mode.Name}Panel backend binder was not found.");
        else if (binder.Entries.Count == 0) Sheet.ShowError($"No {mode.Name} entry fee is available yet.");
        else
        {
            if (!binder.TryGetSelectedEntry(out var entry)) binder.SelectEntry((entry = binder.Entries[0]).ButtonName);
            startRequested = true;
            binder.StartOwnEntry(entry, () => startRequested = false);
        }
    }

    /// <summary>Offered: shuts the overlay and ends its search.</summary>
    public void HideFlow()
    {
        startRequested = false;
        Node.Get<FadeGroup>()?.SetShown(false);
        if (Binder is { } binder) binder.CancelActiveMatchmaking();
        else Sheet.Hide(mode.OnSheet);
    }
}
