/*
 * Turns a banner's action key into a call on the home controller. TriggerActiveBannerAction finds
 * the key, from the rotator or from the banners in the active scene, and passes it to
 * TriggerAction, which any caller can also use directly with a key.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Opens the page of the banner that shows. It lives only on an inactive object. <see cref="LobbyActions"/> replaced
/// it; shown in "Legacy.Home.Repaired".
/// </summary>
[Single]
public sealed class LudoMivelAAAHomeBannerPanelClickBridge : Component
{
    static readonly (string Name, string Key)[] Banners =
    [
        ("HeroSlide_Reward", "daily"), ("HeroSlide_Offers", "packs"), ("HeroSlide_Refer", "refer"),
        ("HeroSlide_Live", "online"), ("HeroSlide_Online", "online"),
    ];

    public static void TriggerAction(string? key)
    {
        // Without a home controller, active or not, the tap does nothing.
        if (Find.First<LudoMivelAAAHomeController>(inactive: true) is not { } home) return;
        // Spaces, underscores and hyphens are dropped before matching, so top-up and top_up both
        // become topup. A key that matches no case opens the daily reward.
        Action open = string.Concat(key.Word().Where(sign => sign is not (' ' or '_' or '-'))) switch
        {
            "live" or "online" or "play" or "duel" => home.OpenDuel,
            "invite" or "refer" or "referral" => home.OpenReferral,
            "withdrawal" or "withdraw" => home.OpenWithdraw,
            "deposit" or "topup" => home.OpenDeposit,
            "wallet" => home.OpenWallet,
            "mivelshop" or "pack" or "packs" or "shop" or "offer" or "offers" => home.OpenMivelShop,
            "mivelpay" or "pay" or "airtime" or "giftcard" or "data" => home.OpenMivelPay,
            "localcup" or "riderovar" or "dalasicup" or "cup" => home.OpenRideroVar,
            "notification" or "notifications" => home.OpenNotifications,
            _ => home.OpenDailyReward,
        };
        open();
    }

    /// <summary>
    /// A rotator, if one is found, decides alone; the table is searched just without one, and its
    /// order settles which banner wins when several are in the active scene.
    /// </summary>
    public void TriggerActiveBannerAction() => TriggerAction(
        Find.First<LudoMivelAAAHomeBannerPanelRotator>(inactive: true)?.GetCurrentActionKey()
        ?? Array.Find(Banners, banner => Find.Named(banner.Name).Any(node => node.Scene == App.Scenes.Active)).Key);

    /// <summary>
    /// Removes the whole node, not just this component, so nothing else should share it.
    /// </summary>
    protected override void OnStart() => Node.Destroy();
}
