/*
 * Resolves the Telegram and WhatsApp community links, shows a button only for a link that passes
 * the check, and opens links outside. The buttons are refreshed on enabling, while the layout is
 * applied again in each late update in which the node is shown. An enabled prototype does that
 * layout; otherwise the sheet is stretched and the rows are fitted.
 */
namespace LudoMivel.Game;

/// <summary>The About page: its links, and without a design of its own a layout that never scrolls.</summary>
[Order(40000)]
public sealed partial class AboutReferenceFullscreen : Component
{
    [MayBeEmpty] public SettingsPrototypeLayout? prototype;
    public Button website = null!, telegramCommunity = null!, whatsAppCommunity = null!;
    public string telegramCommunityUrl = "", whatsAppCommunityUrl = "";
    public ScrollView pageScroll = null!;
    [MayBeEmpty] public Box[] rows = [];
    public float[] preferredRowHeights = [];

    MoreSettingsBottomSheet? sheet;

    /// <summary>
    /// An address that is not absolute HTTPS, names another host or has only "/" as its path comes
    /// back as "", which hides the button and makes Open do nothing.
    /// </summary>
    public string TelegramDestination =>
        CommunityDestination(telegramCommunityUrl.Or(Sites.Current.telegramCommunity), Sites.Current.telegram);

    public string WhatsAppDestination =>
        CommunityDestination(whatsAppCommunityUrl.Or(Sites.Current.whatsAppCommunity), Sites.Current.whatsApp);

    bool HasPrototype => prototype is { enabled: true };

    /// <summary>Empty unless the address leads safely to a place on that host.</summary>
    public static string CommunityDestination(string? address, string host) =>
        Uri.TryCreate(address?.Trim(), UriKind.Absolute, out var link) && link.Scheme == Uri.UriSchemeHttps
        && link.Host.SameAs(host) && link.AbsolutePath != "/" ? link.AbsoluteUri : "";

    public void Apply()
    {
        if (HasPrototype) prototype!.Apply();
        else sheet?.sheet?.Node.Spanning(0.025f, 0.01f, 0.975f, 0.99f);
    }

    public void RefreshCommunityLinks()
    {
        // Both links are decided before either button is fitted, because each button needs to know
        // whether the other is shown to choose between half the width and all of it.
        var telegram = telegramCommunity.Node.Active = TelegramDestination != "";
        var whatsApp = whatsAppCommunity.Node.Active = WhatsAppDestination != "";
        if (HasPrototype) return;
        FitCommunityButton(telegramCommunity.Box, right: false, paired: telegram && whatsApp);
        FitCommunityButton(whatsAppCommunity.Box, right: true, paired: telegram && whatsApp);
    }

    public void OpenTelegramCommunity() => Open(TelegramDestination);

    public void OpenWhatsAppCommunity() => Open(WhatsAppDestination);

    protected override void OnWake() => website.Calling(() => Open($"https://{Sites.Current.web}/"));

    protected override void OnEnable()
    {
        sheet = Node.GetAbove<MoreSettingsBottomSheet>(inactive: true);
        RefreshCommunityLinks();
    }

    protected override void OnLateUpdate()
    {
        if (!Node.IsShown) return;
        Apply();
        FitContent();
    }

    /// <summary>
    /// Apply has stretched the sheet's own box, so on leaving the sheet gets its mode back, which
    /// makes it run its own Fit again. Without a presentation the mode is false.
    /// </summary>
    protected override void OnDisable() =>
        sheet.OrNull()?.SetMode(sheet!.Get<MoreSettingsPresentation>()?.moreMode ?? false);

    static void Open(string address)
    {
        if (address != "") AccountWords.OpenOutside(address);
    }
}
