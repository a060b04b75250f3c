/*
 * Fills three labels with the name and country of the player's edition each time the component is
 * enabled. OnWake first looks up labels that were not assigned, so ApplyBrand has them when
 * OnEnable runs it; a label that is still missing is skipped.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Heads the older assistant with its country's edition; shown in "Legacy.Support.Assistant".</summary>
public sealed class LudoWyvornSupportBrandText : Component
{
    const string GeneralBrand = "LudoWyvorn";

    [MayBeEmpty] public Label? titleText, subtitleText, footerText;

    public string[] countryCodeKeys =
    [
        "country_code", "selected_country_code", "player_country_code", "ludowyvorn_country_code", "CountryCode",
        "SelectedCountryCode",
    ];

    public void ApplyBrand()
    {
        // The first key with text wins, so an unknown code there hides a known one under a later
        // key. With every key blank the result is null, which ends in the default arm: "LudoWyvorn
        // Support".
        var code = countryCodeKeys.Select(key => App.Settings.GetText(key)).FirstOrDefault(text => !text.IsBlank());
        var (country, brand) = code.Word() switch
        {
            "gm" or "gmb" or "gambia" => ("The Gambia", "LudoMivel Gambia"),
            "ng" or "nga" or "nigeria" => ("Nigeria", "LudoMivel Nigeria"),
            "gh" or "gha" or "ghana" => ("Ghana", "LudoMivel Ghana"),
            "sn" or "sen" or "senegal" => ("Senegal", "LudoMivel Senegal"),
            "lr" or "lbr" or "liberia" => ("Liberia", GeneralBrand),
            _ => ("your country", GeneralBrand),
        };
        titleText?.Text = brand + " Support";
        subtitleText?.Text = $"Support for {brand} players in {country}.";
        footerText?.Text = CountryBrandingManager.CreditLine;
    }

    protected override void OnWake()
    {
        titleText ??= Part("TitleText");
        subtitleText ??= Part("SubtitleText");
        footerText ??= Part("CloseHintText");
    }

    protected override void OnEnable() => ApplyBrand();

    Label? Part(string name) =>
        (Node.MaybeChild("AiSupportPanel")?.MaybeChild(name) ?? Node.MaybeChild(name))?.Get<Label>();
}
