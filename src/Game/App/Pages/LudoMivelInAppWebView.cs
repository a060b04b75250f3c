namespace LudoMivel.Game;

/// <summary>The one gate through which screens open the operator's pages and hosted checkouts.</summary>
public static class LudoMivelInAppWebView
{
    public static string[] AllowedHosts => [.. Sites.Current.Own(), LudoMivelBackendConfig.Load().ApiHost];

    public static string[] CheckoutProviderHosts => Sites.Current.checkouts;

    public static bool IsAllowedInitialUrl(string? url) => PageAddress.Secure(url)?.IsOn(AllowedHosts) == true;

    public static bool IsAllowedCheckoutInitialUrl(string? url) =>
        PageAddress.Secure(NormalizeCheckoutUrl(url))?.IsOn([.. AllowedHosts, .. CheckoutProviderHosts]) == true;

    /// <summary>Addresses cut out of a reply may still have their slashes escaped.</summary>
    public static string NormalizeCheckoutUrl(string? url) => url?.Trim().Replace("\\/", "/") ?? "";

    public static void Open(string? url) => TryOpen(url);

    public static bool TryOpen(string? url)
    {
        if (PageAddress.Secure(url) is not { } address || !address.IsOn(AllowedHosts))
        {
            Log.Error($"[LudoMivelWebView] Refusing non-allowlisted URL: {PageAddress.ForLog(url)}");
            ShowOpeningToast("This link cannot be opened.");
            return false;
        }
        ShowOpeningToast(OpeningToastOf(address));
        PageView.Open(address, AllowedHosts);
        return true;
    }

    public static void OpenCheckout(string? url) => TryOpenCheckout(url);

    public static bool TryOpenCheckout(string? url)
    {
        url = NormalizeCheckoutUrl(url);
        if (IsAllowedCheckoutInitialUrl(url))
        {
            PageView.Open(new(url), [.. AllowedHosts, .. CheckoutProviderHosts]);
            return true;
        }
        Log.Warning("[LudoMivelWebView] Checkout host is not in the in-app provider allowlist; "
            + $"preserving the previous external-browser behavior: {PageAddress.ForLog(url)}");
        if (PageAddress.Secure(url) is not null && App.Device.Browser.Open(url)) return true;
        ShowOpeningToast("This link cannot be opened.");
        return false;
    }

    public static void ShowOpeningToast(string? message)
    {
        if (message.IsBlank()) return;
        var text = message!.Trim();
        if (!App.Device.Notice.Show(App.Wording.Shown(text))) PageToast.Show(text);
    }

    /// <summary>None where the screen that asks has said it already.</summary>
    static string? OpeningToastOf(Uri address)
    {
        var sites = Sites.Current;
        if (address.IsOn(sites.mivelPay, sites.mivelShop)) return null;
        if (address.IsOn(sites.payment))
            return address.IsBelow("/wallet/payout/setup/") || address.IsBelow("/wallet/payout/confirm/")
                ? null
                : "Opening secure payment...";
        if (address.IsOn(sites.support)) return "Opening Support Center...";
        if (address.IsOn(sites.responsiblePlay)) return "Opening Responsible Play...";
        if (address.IsOn(sites.legal)) return "Opening Legal Center...";
        if (address.IsOn(sites.profile))
            return Array.Exists(["kyc", "verify", "verification"], address.AbsolutePath.Word().Contains)
                ? "Opening KYC Verification..."
                : "Opening Profile...";
        return address.IsOn(sites.web, "www." + sites.web) ? "Opening LudoMivel..." : "Opening secure page...";
    }
}
