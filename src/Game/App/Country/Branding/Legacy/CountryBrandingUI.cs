namespace LudoMivel.Game.Legacy;

/// <summary>Shows the edition's logo or, without one, its name.</summary>
public sealed class CountryBrandingUI : Component
{
    [MayBeEmpty] public Label? brandTitleText;
    [MayBeEmpty] public Picture? logoImage, poweredByImage, corvanelLogoImage;
    [MayBeEmpty] public Sprite? defaultLogo, gambiaLogo, nigeriaLogo, ghanaLogo, senegalLogo;
    [MayBeEmpty] public Sprite? liberiaLogo, kenyaLogo, sierraLeoneLogo;
    public bool hideBrandTitleWhenLogoExists = true, showPoweredByImages = true;

    public void Apply()
    {
        CountryBrandingManager.EnsureExists();
        if (CountryBrandingManager.Instance is { } branding) Show(branding);
    }

    protected override void OnEnable()
    {
        CountryBrandingManager.OnBrandingChanged += Show;
        Apply();
    }

    protected override void OnStart() => Apply();

    protected override void OnDisable() => CountryBrandingManager.OnBrandingChanged -= Show;

    static void Show(Picture? picture, bool shown)
    {
        if (picture != null) (picture.Node.Active, picture.KeepAspect) = (shown, true);
    }

    void Show(CountryBrandingManager branding)
    {
        var logo = logoImage == null ? null : LogoOf(branding.CountryCode) ?? defaultLogo;
        brandTitleText?.Text = branding.DisplayName;
        brandTitleText?.Node.Active = logo == null || !hideBrandTitleWhenLogoExists;
        logoImage?.Sprite = logo;
        Show(logoImage, logo != null);
        Show(poweredByImage, showPoweredByImages);
        Show(corvanelLogoImage, showPoweredByImages);
    }

    Sprite? LogoOf(string code) => code switch
    {
        "GM" => gambiaLogo,
        "NG" => nigeriaLogo,
        "GH" => ghanaLogo,
        "SN" => senegalLogo,
        "LR" => liberiaLogo,
        "KE" => kenyaLogo,
        "SL" => sierraLeoneLogo,
        _ => null,
    };
}
