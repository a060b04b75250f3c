/*
 * Turns the lobby's coin card into a button that opens the shop. BindNow attaches the listener on
 * enable and again at start. A click then tries the ways to open in order: the web shop, home's
 * controller or the shop's own scene, the shop panel found here, and last a panel manager. The
 * first that takes the call ends the search, and an error is logged if none does.
 */
using static LudoMivel.Game.Legacy.LudoMivelMivelShopRuntimeConnector;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Makes the lobby's coin card open the shop, with a click. Home's controller replaced it; shown in
/// "Legacy.Shop.InHome".
/// </summary>
[Single]
public sealed class LudoMivelCoinWalletCardShopBinder : Component
{
    const string Tag = "[CoinWalletCardShopBinder] ";

    public string coinWalletCardName = "CoinWalletCard", panelLayerName = "PanelLayer";
    public string mivelShopPanelName = LudoMivelAAAMivelShopPanelLocator.HighVisPanelName;
    public string mivelShopPanelId = "mivelShop";
    public bool playClickSound = true, closeOtherPanels = true, log;
    public float clickVolume = 0.75f;
    [MayBeEmpty] public Button? coinWalletCardButton;
    [MayBeEmpty] public SoundClip? clickClip;

    /// <summary>Two tones under half a sine, 0.06 seconds long.</summary>
    public static SoundClip BuildClickClip()
    {
        // 44,100 samples a second for 0.06 seconds make 2646.
        const int Rate = 44_100, Length = 2646;
        var samples = new short[Length];
        for (var i = 0; i < Length; i++)
        {
            var turns = Math.Tau * i / Rate;
            var tones = (0.18 * Math.Sin(900 * turns)) + (0.1 * Math.Sin(1450 * turns));
            // The two tones together reach at most 0.28 of full scale. The half sine is 0 at the
            // first and last sample, so the clip starts and ends without a jump.
            samples[i] = (short)(SoundClip.Full * tones * Math.Sin(Math.PI * i / (Length - 1)));
        }
        return new("CoinWalletCard_Click", samples, Rate);
    }

    public void BindNow()
    {
        // A button set beforehand wins over the search by name. Running this twice is harmless,
        // since BindButton adds the listener only once.
        coinWalletCardButton =
            BindButton(coinWalletCardButton.OrNull()?.Node ?? Find.Any(coinWalletCardName), OpenMivelShop);
        if (!log) return;
        if (coinWalletCardButton is null) Log.Warning($"{Tag}Missing button/object: {coinWalletCardName}");
        else Log.Info($"{Tag}Wired CoinWalletCard -> MivelShopPanel");
    }

    public void OpenMivelShop()
    {
        if (TryOpenOnWeb()) return;
        // Comes after the web check, so a click that opens the web shop makes no sound here. A
        // missing clip is built on the first click and kept.
        if (playClickSound) Node.GetOrAdd<SoundSource>().PlayOnce(clickClip ??= BuildClickClip(), clickVolume);
        if (TryOpenThroughHome()) return;
        if ((LudoMivelAAAMivelShopPanelLocator.FindPanel() ?? Find.Any(mivelShopPanelName)) is { } panel)
        {
            if (closeOtherPanels) CloseAllPanels();
            OpenScenePanel(panel);
        }
        else if (Find.First<PanelManager>(inactive: true) is { } manager) manager.OpenPanel(mivelShopPanelId);
        else Log.Error($"{Tag}MivelShop panel is not in the scene.");
    }

    protected override void OnEnable() => BindNow();

    protected override void OnStart() => BindNow();

    protected override void OnDisable() => coinWalletCardButton.OrNull()?.Clicked.Remove(OpenMivelShop);

    static void OpenScenePanel(Node panel)
    {
        // A panel that belongs to the shop's own scene, or whose opening here is blocked, is left
        // alone and the scene route is tried instead.
        if (panel.Scene?.Name.SameAs(SceneNames.MivelShop) == true
            || LudoMivelAdditiveRouteOwnership.ShouldBlockLegacyRootOpen(HomePanelId.MivelShop))
        {
            TryOpenScene();
            return;
        }
        panel.Box.Stretch().Scale = Vector2.One;
        panel.Get<Picture>()?.TakesHits = true;
        panel.BringForward();
    }

    void CloseAllPanels()
    {
        // Without a panel layer there is nothing to close, and the loop runs over an empty list.
        foreach (var panel in Find.Any(panelLayerName)?.Children.ToArray() ?? []) panel.Active = false;
    }
}
