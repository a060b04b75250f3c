namespace LudoMivel.Game;

/// <summary>What others ask of Global Combat panel's look, which is built once and then left alone.</summary>
public static class LudoMivelAAAGlobalCombatPanelVisualUtility
{
    static readonly string[] LegacyStrips =
    [
        "CombatEntryWalletStrip", "CombatBalanceStrip", "CombatSponsorStrip", "CombatEventCard",
        "CombatHeroCountryKicker", "CombatHeroPillRow", "GlobalCombatFunctionalRoot",
    ];

    public static bool HasCyanHtmlStack(Node? panel) =>
        panel?.FirstBelow("CombatEventSwitcher", "CombatV5HeroPills", "CombatV5PrizeTiersButton") is not null;

    public static void ApplyAuthoredStructuralBake(Node? panel)
    {
        if (!App.IsRunning) CupLook.Cyan.Apply(panel);
    }

    public static void RepairBakedGlobalCombatSceneLayout(Node? panel)
    {
        EnsureLegacyStripsHidden(panel);
        CupLook.Cyan.RepairRuntimeLayout(panel);
    }

    public static void EnsureLegacyStripsHidden(Node? panel)
    {
        foreach (var name in LegacyStrips) panel?.MaybeBelow(name)?.Active = false;
    }

    /// <summary>A hidden main button stays active, so that its texts go on being written.</summary>
    public static void SetCtaDockVisible(Node? panel, bool visible)
    {
        if (CupKind.GlobalCombat.Find(panel, "MainButton") is not { } button) return;
        button.GetOrAdd<FadeGroup>().SetShown(visible);
        button.Active |= visible;
    }
}
