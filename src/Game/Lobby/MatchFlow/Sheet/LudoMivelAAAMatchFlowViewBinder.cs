/*
 * Apply fills a sheet from a StageCopy and a queue status: first the texts and the countdown, then
 * the seats or the older look, the avatars, and last the buttons. WriteTexts adjusts its own copy
 * of the stage for a filling Arena table or a final countdown, so the later steps in Apply still
 * see the stage as it was passed in. Texts, progress fill and buttons that a sheet lacks are
 * passed over.
 */
using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;

namespace LudoMivel.Game;

/// <summary>Writes one stage of one mode onto a match-flow sheet.</summary>
public static partial class LudoMivelAAAMatchFlowViewBinder
{
    static readonly string[]
        PrototypeParts =
        [
            "MatchFlowHero", "MatchFlowHeroTitleText", "MatchFlowStatusPillsRow", "MatchFlowProgressFill",
            "MatchFlowSeatList",
        ],
        Buttons =
            ["MatchFlowBackButton", "MatchFlowHelpButton", "DuelMatchFlowCloseButton", "ArenaMatchFlowCloseButton"];

    /// <summary>
    /// The card alone is enough; without it, each of the listed parts must be there.
    /// </summary>
    public static bool HasPrototypeLayout(Node? panel) => panel != null
        && (panel.MaybeBelow("MatchFlowCard") is not null
            || Array.TrueForAll(PrototypeParts, name => panel.MaybeBelow(name) is not null));

    /// <summary>The sheet of the match-flow scene gets texts and its branding; any other is laid out too.</summary>
    public static void Apply(Node? panel, FlowMode mode, StageCopy copy, string? status)
    {
        if (panel == null) return;
        var isAuthored = LudoMivelAAAMatchFlowSceneRuntime.IsAuthoredDirectPanel(panel);
        if (!isAuthored) LayOutOlderSheet(panel);
        WriteTexts(panel, mode, copy, status.Or(""));
        if (isAuthored) panel.GetOrAdd<SheetSeatTexts>().ApplySeatDataOnly(mode, copy);
        else DressOlderSheet(panel, mode, copy);
        LudoMivelAAAMatchFlowAvatarRuntime.Apply(panel, mode);
        if (isAuthored)
        {
            LudoMivelAAAMatchFlowModeBranding.Apply(panel, mode, copy.Step);
            LudoMivelAAAMatchFlowSeatActivationGuard.Ensure(panel, mode.Seats);
        }
        panel.MaybeBelow("MatchFlowActions")?.Active = false;
        foreach (var name in Buttons)
        {
            if (panel.MaybeBelow(name)?.Get<Button>() is not { } button) continue;
            // Only the back button is ever locked, in modes that are not solo; the scene's sheet
            // does not fade it.
            button.Interactable = mode.IsSolo || name != "MatchFlowBackButton";
            if (!isAuthored) button.Node.GetOrAdd<FadeGroup>().Alpha = button.Interactable ? 1 : 0.42f;
        }
    }

    /// <summary>"GO", or a whole number of seconds up to 30.</summary>
    public static bool IsCountdown(string? status) =>
        status.Word() is "go" or "go!" || (int.TryParse(status, out var seconds) && seconds is >= 0 and <= 30);

    static void WriteTexts(Node panel, FlowMode mode, StageCopy copy, string status)
    {
        var number = copy.Step;
        // In an Arena search the status number is the count of seats found and not the step.
        if (mode.IsArena && copy.Id == StageId.Search)
            copy = WhileFilling(copy, number = LudoMivelAAAMatchFlowLiveRoster.GetSearchOccupancy(mode));
        // A status of 5 makes both the hero title and the phase read 5; from step 4 on the eyebrow
        // becomes Match Ready.
        if (IsCountdown(status))
            copy = copy with
            {
                HeroTitle = status.ToUpperInvariant(),
                HeroEyebrow = copy.Step < 4 ? copy.HeroEyebrow : "Match Ready",
            };
        (string Name, string Text)[] texts =
        [
            ("TopKicker", copy.TopKicker), ("TopTitle", copy.TopTitle), ("HeroEyebrow", copy.HeroEyebrow),
            ("HeroTitle", copy.HeroTitle), ("Phase", copy.HeroTitle), ("HeroSub", copy.HeroSub),
            ("Title", copy.FlowTitle), ("ProgressNum", $"{copy.Progress}%"),
            ("TimerPill", IsAboutTheEntry(status) ? "" : copy.Timer),
            ("StatusNumber", $"{number}"), ("StatusTitle", copy.StatusTitle),
            ("StatusDesc", IsAboutTheEntry(status) ? status : copy.StatusDesc),
            ("ProtectTitle", copy.ProtectTitle), ("ProtectText", copy.ProtectText),
        ];
        foreach (var (name, text) in texts) panel.Put($"MatchFlow{name}Text", text);
        // Must follow the loop: it writes to the same timer label, and the stage's timer text
        // would replace the seconds.
        panel.GetOrAdd<SheetCountdown>().Follow(status);
        // The bar is filled by its right anchor, so a progress of 75 puts it at 0.75.
        if (panel.MaybeBelow("MatchFlowProgressFill")?.Box is { } fill)
            fill.AnchorMax = fill.AnchorMax with { X = Math.Clamp(copy.Progress / 100f, 0, 1) };
        foreach (var (index, pill) in copy.FlowPills.Index())
            panel.MaybeBelow($"MatchFlowStatusPill_{index}").Put("Label", pill);
    }

    /// <summary>
    /// Each seat found is worth a quarter: with 3 found, progress is 75 and the text asks for 1
    /// more player, in the singular. The title changes only from the second player on.
    /// </summary>
    static StageCopy WhileFilling(StageCopy copy, int found) => copy with
    {
        Progress = found * 25,
        StatusTitle = found < 2 ? copy.StatusTitle : "Players found",
        StatusDesc = found >= 4
            ? "4/4 players found. Locking Arena seats..."
            : $"{found}/4 players found. Looking for {4 - found} more {(found == 3 ? "player" : "players")}.",
    };

    /// <summary>A cancel, a refund or a retry has no stage of its own, and the player has to read of it.</summary>
    static bool IsAboutTheEntry(string status) => status.HoldsAny("cancel", "refund", "return", "releas", "retry");
}
