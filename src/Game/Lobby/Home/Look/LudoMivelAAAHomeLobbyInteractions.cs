/*
 * Replaces the generic effects on the lobby's cards, top bar, profile chip and drawer rows with
 * the lobby's own. Install runs at each enable and can also be called directly. It strips and
 * replaces effects, applies the mode cards' layout, and then hands the tree to
 * LudoMivelAAAHomeHtmlLobbyMotionEnsure. A button whose name isn't found is skipped.
 */
namespace LudoMivel.Game;

/// <summary>Gives the card lobby's buttons their answer to the finger. A second run changes nothing.</summary>
[Single]
public sealed class LudoMivelAAAHomeLobbyInteractions : Component, ILobbyLook
{
    static readonly string[] TopBarLiftButtonNames = ["NotificationButton", "HomeMenuButton"];

    static readonly string[] DrawerItemNames =
    [
        "HomeDrawerProfileButton", "HomeDrawerPlayFreeButton", "HomeDrawerWalletButton", "HomeDrawerMivelPayButton",
        "HomeDrawerMivelShopButton", "HomeDrawerRewardsButton", "HomeDrawerNotificationsButton",
        "HomeDrawerHistoryButton", "HomeDrawerSupportButton", "HomeDrawerSettingsButton", "HomeDrawerCloseButton",
    ];

    public void Install()
    {
        // Only the removal happens here; the motion pass at the end walks the same cards and adds
        // their effect.
        foreach (var (card, _) in LudoMivelAAAHomeHtmlLobbyMotionEnsure.Cards(Node)) RemoveGenericEffects(card);
        foreach (var name in TopBarLiftButtonNames)
        {
            if (LudoMivelAAAHomeHtmlLobbyMotionEnsure.Plain(Node, name) is not { } button) continue;
            RemoveGenericEffects(button, panelEffectToo: true).Remove<LudoMivelAAAHomeMenuButtonFX>();
            button.GetOrAdd<LudoMivelAAAHomeCardButtonFX>().ConfigureGameCardPrototypeMotion();
        }
        // The effect sits on the chip but is aimed at its content, or at null when the chip has no
        // such node.
        if (Node.MaybeBelow("ProfileChipButton") is { } chip)
            RemoveGenericEffects(chip, panelEffectToo: true).GetOrAdd<LudoMivelAAAHomeProfileChipContentFX>()
                .MotionTarget = chip.MaybeBelow("ProfileChipContent")?.Box;
        foreach (var name in DrawerItemNames)
            if (Node.MaybeBelow(name) is { } row) RemoveGenericEffects(row).GetOrAdd<LudoMivelAAAHomeDrawerItemFX>();
        LudoMivelAAAHomeModeCardLayoutUtility.ApplyIfNeeded(Node);
        LudoMivelAAAHomeHtmlLobbyMotionEnsure.Install(Node);
    }

    void ILobbyLook.EnsureVisible() => LudoMivelAAAHomeLobbyVisibilityUtility.EnsureVisible(Node);

    /// <summary>
    /// Remove destroys at once, so the old effect is gone before the caller adds a new one. The
    /// panel effect stays unless asked for, as on cards and drawer rows.
    /// </summary>
    internal static Node RemoveGenericEffects(Node button, bool panelEffectToo = false)
    {
        button.Remove<LudoMivelAAAButtonFX>();
        button.Remove<LudoMivelCinematicButtonFX>();
        if (panelEffectToo) button.Remove<LudoMivelAAAPanelInteractiveFX>();
        return button;
    }

    protected override void OnEnable() => Install();
}
