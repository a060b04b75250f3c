namespace LudoMivel.Game;

/// <summary>What the settings centre tells about the player, the device and the app.</summary>
public static class SettingsFacts
{
    public const string Company = "Corvanel";

    public static string Email => AuthService.GetPlayerEmail().Or(SignInError.Last.LinkedEmail);

    public static string ReferralCode => Stored("referral_code", "ReferralCode");

    public static string DeviceName =>
        App.Device.Hardware.Model.Or("Unknown") is var model && !model.SameAs("Unknown") ? model : "Current device";

    public static (string Code, string Name, string Currency) Country
    {
        get
        {
            // The oldest of the stored keys holds a name in place of a code.
            var code = Stored("SELECTED_COUNTRY_CODE", "COUNTRY_CODE", "PLAYER_COUNTRY").Or("INTL").ToUpperInvariant();
            return KnownMarkets.Find(code) is { } known
                ? (known.Country, known.Name, known.Currency)
                : (code, "International", "USD");
        }
    }

    /// <summary>Each text by the name of its object.</summary>
    public static (string Name, string Text)[] Texts(string language)
    {
        var (isKnown, email, country) = (Email != "", Email.Or("Not signed in"), Country);
        var version = LudoMivelBackendConfig.Load().appVersion.Or("1.0.0");
        return
        [
            ("SettingsV3HeroAccessValue", isKnown ? "LOCKED" : "SIGN IN"),
            ("SettingsV3HeroCountryValue", country.Name),
            ("SettingsV3HeroAccountPillText", isKnown ? "1 EMAIL - 1 DEVICE" : "ACCOUNT REQUIRED"),
            ("SettingsLanguageValue", language),
            ("SettingsCountryValue", country.Name + " - LOCKED"),
            ("SettingsSecurityValue", isKnown ? "PROTECTED" : "SIGN IN"),
            ("SettingsDeviceValue", "1 DEVICE"),
            ("SettingsAboutValue", "V" + version),
            ("SettingsV3LanguageCurrentText", language),
            ("SettingsV3CountryNameText", country.Name),
            ("SettingsV3CountryCodeText", country.Code),
            ("SettingsV3CurrencyText", country.Currency),
            ("SettingsV3SecurityEmailText", email),
            ("SettingsV3SecurityDeviceCountText", "1 / 1"),
            ("SettingsV3DeviceNameText", DeviceName),
            ("SettingsV3DeviceStatusText", "CURRENT AUTHORIZED DEVICE"),
            ("SettingsV3AccountEmailText", email),
            ("SettingsV3AccountCountryText", country.Name),
            ("SettingsV3AccountReferralText", ReferralCode.Or("Not available")),
            ("SettingsV3AboutVersionText", version),
            ("SettingsV3AboutCompanyText", Company),
        ];
    }

    static string Stored(params string[] keys) =>
        keys.Select(key => App.Settings.GetText(key).Trim()).FirstOrDefault(text => text != "", "");
}
