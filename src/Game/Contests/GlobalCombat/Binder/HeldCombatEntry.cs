namespace LudoMivel.Game;

/// <summary>The entry that the player has paid for and not played yet, as far as this phone knows.</summary>
sealed class HeldCombatEntry
{
    /// <summary>The event of which an entry is held; its id is among the <see cref="CombatEntries"/>.</summary>
    string heldFor = "";

    public bool IsPlayable(LocalCupEventDto combat) => heldFor == combat.Id && LoadSavedEntryId(combat) != "";

    /// <summary>Empty without one that the backend would take.</summary>
    public string LoadSavedEntryId(LocalCupEventDto combat) =>
        new CombatEntries(combat.event_id) is { HasPlayable: true } entries ? entries.Saved : "";

    public void CaptureAndSaveEntryId(LocalCupEventDto combat, LocalCupActionResultDto joined)
    {
        heldFor = combat.Id;
        if (LudoMivelGlobalCombatActionService.ExtractEntryId(joined.raw_json) is not "" and var id)
            new CombatEntries(combat.event_id) { Blocked = "" }.Remember(id);
        else Log.Warning("[GlobalCombatPanel] Join succeeded but backend did not return entry_id.");
    }

    public void ClearSavedEntryId(LocalCupEventDto combat)
    {
        heldFor = "";
        new CombatEntries(combat.event_id).Forget();
    }

    /// <summary>Corrects a record that does not know of the entry yet, or no longer offers the right action.</summary>
    public void Reconcile(LocalCupEventDto combat)
    {
        if (LudoMivelGlobalCombatQuitHandler.Instance.ShouldForceRejoin(combat.event_id)) ClearSavedEntryId(combat);
        var isSpent = combat.HasPlayedWithoutPlayableEntry;
        var isHeld = combat.IsLiveStatus && !isSpent
            && (combat.has_unused_entry || combat.IsCombatPlayAction || IsPlayable(combat));
        heldFor = isHeld ? combat.Id : "";
        if (combat.IsOver) return;

        if (isHeld) combat.Offer("play");
        else if (isSpent)
            combat.Offer(combat.ActionWord == "" || combat.IsCombatJoinAction || combat.IsCombatPlayAction
                || new CombatEntries(combat.event_id).Blocked != ""
                    ? "join_again"
                    : combat.primary_action!);
    }
}
