namespace LudoMivel.Gallery;

/// <summary>Scenes that no player meets: every piece of a screen alone, and the older generations.</summary>
public static class GalleryList
{
    /// <summary>Back leaves each of them for home.</summary>
    public static readonly SceneEntry[] All =
    [
        .. from piece in Pieces
           select piece with
           {
               Build = scene =>
               {
                   piece.Build(scene);
                   new Node("WayHome").Add<WayHome>();
               },
           },
    ];

    static SceneEntry[] Pieces =>
    [
        new("Sampler", SamplerScene.Build),
        new("KitGallery", KitGalleryScene.Build),
        .. PanelGallery.Entries,
        .. LooksGallery.Entries,
        .. ChromeGallery.Entries,
        .. LiveHomeGallery.Entries,
        .. OlderHomeGallery.Entries,
        .. BoardGallery.Entries,
        .. OlderMatchGallery.Entries,
        .. OverlayGalleryScene.Entries,
        .. SplashGallery.Entries,
        .. OlderSplashes.Entries,
        .. OnboardingGallery.Entries,
        .. FirstOnboarding.Entries,
        .. DarkCountryPages.Entries,
        .. OlderLogins.Entries,
        .. OlderProfileForms.Entries,
        .. NavigationGallery.Entries,
        .. PageGallery.Entries,
        .. LegalGallery.Entries,
        .. SettingsGallery.Entries,
        .. SupportGallery.Entries,
        .. ReferGallery.Entries,
        .. MivelPayGallery.Entries,
        .. NotificationsGallery.Entries,
        .. HistoryGallery.Entries,
        .. ProfileGallery.Entries,
        .. WalletGallery.Entries,
        .. ShopGallery.Entries,
        .. ClassicGallery.Entries,
        .. OlderEntryPanels.Entries,
        .. CupGallery.Entries,
        .. PlayFreeGallery.Entries,
        .. EntryPageGallery.Entries,
        .. MatchFlowGallery.Entries,
        .. ResultGalleryScene.Entries,
        .. ResultStageGallery.Entries,
        .. OlderResultGallery.Entries,
    ];
}
