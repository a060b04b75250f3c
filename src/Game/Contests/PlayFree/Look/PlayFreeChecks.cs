using System.Diagnostics.CodeAnalysis;
using static LudoMivel.Game.PanelTools;

namespace LudoMivel.Game;

/// <summary>What must hold of a built Play Free panel. The first fault is thrown.</summary>
public static class PlayFreeChecks
{
    const string Hero = "PlayFreeAcademyV3Hero", Goals = "PlayFreeAcademyV3MissionsCard",
        Reward = "PlayFreeRewardSection";

    /// <summary>From top to bottom.</summary>
    public static readonly string[] Sections = [Hero, Goals, Reward];

    static readonly string[] Tracks =
        ["PlayFreeV3ProgressShell", "PlayFreeProgressTrack", "PlayFreeProgressShell", "ProgressTrack", "ProgressShell"];

    public static void VerifyGoalsRewardNoOverlap(Node panel)
    {
        const string Check = nameof(VerifyGoalsRewardNoOverlap);
        var (goals, grid) = (FindDeep(panel, Goals), FindDeep(panel, "PlayFreeGoalsGrid"));
        var (reward, head) = (FindDeep(panel, Reward), FindDeep(panel, Reward + "Head"));
        Require(goals is not null && grid is not null && reward is not null && head is not null, Check,
            $"missing nodes — MissionsCard={Label(goals)} PlayFreeGoalsGrid={Label(grid)} "
            + $"PlayFreeRewardSection={Label(reward)} PlayFreeRewardSectionHead={Label(head)}");
        Require(goals.FirstBelow(Reward, head.Name) is null, Check,
            "reward is nested under MissionsCard — must be a sibling below goals.");
        foreach (var part in (Node[])[goals, reward, grid])
            Require(part.Get<LayoutHint>() is { Ignore: false, PreferredHeight: >= 1 }, Check,
                $"{part.Name} layout element invalid (null/ignoreLayout/preferredHeight<=0).");
        Require(goals.Parent != reward.Parent || goals.SiblingIndex < reward.SiblingIndex, Check,
            $"{Reward} sibling index ({reward.SiblingIndex}) must be below {Goals} ({goals.SiblingIndex}).");
    }

    public static void VerifyProgressNestedInsideHero(Node panel)
    {
        const string Check = nameof(VerifyProgressNestedInsideHero);
        var (hero, card) = (FindDeep(panel, Hero), FindDeep(panel, "PlayFreeAcademyV3ProgressCard"));
        Require(hero is not null && card is not null, Check,
            $"missing nodes — Hero={Label(hero)} ProgressCard={Label(card)}");
        Require(card.Parent == (hero.MaybeChild("Inner") ?? hero), Check,
            $"ProgressCard parent='{Label(card.Parent)}' — must be nested under {Hero} (after stats), not outside.");
        Require(!(card.Parent!.MaybeChild(Hero + "Stats")?.SiblingIndex > card.SiblingIndex), Check,
            "sibling order wrong — expected ... Stats → Progress.");

        var (track, head) = (card.FirstBelow(Tracks[..3]), card.MaybeBelow("PlayFreeAcademyV3ProgressHead"));
        Require(track is not null, Check, "missing ProgressShell/Track under ProgressCard.");
        Require(Height(card) + 0.5f >= 0.85f * PlayFreeHero.ProgressHeight, Check,
            $"ProgressCard preferredH={Height(card):0.#} too short — nested loader will clip.");
        Require(Height(head) <= P(40), Check, $"ProgressHead preferredH={Height(head):0.#} still oversized.");
        Require(Height(track) <= P(14) && Height(track) + 0.5f >= P(5), Check,
            $"ProgressShell preferredH={Height(track):0.#} — the track is 7px.");
        foreach (var node in panel.SelfAndBelow())
            Require(!Tracks.Contains(node.Name) || !node.IsActive || node == track, Check,
                $"stray '{node.Name}' under parent='{Label(node.Parent)}' — loader must be inside the ProgressCard.");
    }

    static float Height(Node? node) => node?.Get<LayoutHint>()?.PreferredHeight ?? 0;

    static string Label(Node? node) => node?.Name ?? "NULL";

    static void Require([DoesNotReturnIf(false)] bool holds, string check, string fault)
    {
        if (!holds) throw new InvalidOperationException($"{check}: {fault}");
    }
}
