/*
 * Maps the mode id of an entry panel to whatever starts that mode. Duel and Arena go through
 * Queue, which looks up the entry whose fee reads like the text on the chosen button and starts it
 * through the mode's binder. Practice and Combat call their own starters, and the remaining ids
 * end in a toast or a sheet. The two cup methods stand apart from Run and are called directly.
 */
using static LudoMivel.Game.LudoMivelAAAMatchFlowPresenter;

namespace LudoMivel.Game.Legacy;

/// <summary>Starts the mode of a <see cref="ModeEntryPanelView"/>.</summary>
public static class ModeEntryPrimaryActionRouter
{
    const string Tag = "[ModeEntryPrimaryActionRouter]";

    public static void Run(string? modeId, string? selectedEntry)
    {
        // Ids are compared exactly, case included. A blank one becomes "mode", which no named case
        // takes, so it ends in the generic sheet with "mode" as its text.
        switch (modeId.IsBlank() ? "mode" : modeId)
        {
            case "duel":
                Queue(HeadToHeadMode.Duel, selectedEntry, "Looking for a 1v1 opponent...",
                    "Select a Duel entry fee first.");
                break;
            case "arena":
                Queue(HeadToHeadMode.Arena, selectedEntry, "Looking for 4 players...",
                    "Select an Arena entry fee first.");
                break;
            case "practice":
                if (!LudoMivelPracticeModeLauncher.Resolve().TryStartPracticeMatch())
                    ShowError("Practice match could not start.");
                break;
            case "combatLive":
                // Inactive panels are searched too, so a closed Combat panel can still start its
                // session. The sheet appears only when no binder is found.
                if (Find.First<LudoMivelAAAGlobalCombatPanelBackendBinder>(inactive: true) is { } combat)
                    combat.StartSessionFromPanel();
                else Show(Mode.Combat, "Global Combat", "Coin tournament", "Preparing solo run...");
                break;
            case "combatResults":
                OlderLobbyWords.Toast(Tag, "Combat results backend connection comes later.");
                break;
            case "combatRules":
                OlderLobbyWords.Toast(Tag, "Combat rules panel is already open.");
                break;
            case var other:
                Show(Mode.Generic, "Loading", other, "Backend connection comes next.");
                break;
        }
    }

    /// <summary>Offered, as is the next: what a cup's panel would do with its buttons.</summary>
    public static void RunLocalCupJoin()
    {
        // Comparing with true covers both a missing binder, which gives null, and a join that was
        // turned down: either shows the sheet.
        if (Find.First<LudoMivelAAARideroVarPanelBackendBinder>(inactive: true)?.TryJoinFromPanel() != true)
            Show(Mode.Cup, "Ridero Var", "Join", "Reserve paid run");
    }

    public static void RunLocalCupLeaderboard() =>
        Show(Mode.Generic, "Local Cup Results", "Leaderboard", "Leaderboard backend connection comes next.");

    /// <summary>Only the fee that the player picked is ever paid.</summary>
    static void Queue(HeadToHeadMode mode, string? fee, string searching, string noFee)
    {
        // Of the mode's binders the one with the most entries is used. MaxBy gives null when there
        // are none, and then only the sheet is shown and no entry is started. A binder whose
        // entries do not match the fee leads to the error instead, never to another entry.
        if (HeadToHeadBinder.Of(mode).MaxBy(binder => binder.Entries.Count) is not { } binder)
            Show(mode.OnSheet, $"Finding {mode.Name}", $"Entry: {fee.Or("-")}", searching);
        else if (binder.Entries.FirstOrDefault(entry => Names(fee, entry.EntryAmount)) is not { } entry)
            ShowError(noFee);
        else
        {
            // The entry is selected before it is started, so that the binder's selection agrees
            // with what is being played.
            binder.SelectEntry(entry.ButtonName);
            binder.StartOwnEntry(entry, null);
        }
    }

    // By the whole text: abroad the number on a button is not the number that is paid.
    static bool Names(string? fee, decimal amount) =>
        fee.Or("").Replace(" ", "").SameAs(HeadToHeadBinder.FormatMoney(amount).Replace(" ", ""));
}
