/*
 * Runs the older support panel for its controller: the constructor readies the panel and its
 * buttons, and Show then turns to a page or opens a sheet. The page is kept in a field and the
 * sheet in Sheets.Shown; IsShown and TryHandleBack look at both. Show closes whatever sheet is
 * open before it decides between the two ways.
 */
using static LudoMivel.Game.Legacy.LudoMivelAAASupportPanelLayoutUtility;
using static LudoMivel.Game.Legacy.LudoMivelAAASupportPanelUiFactory;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// What the support panel does for itself without a <see cref="SupportPrototypeLayout"/>, which replaced this; shown
/// in the "Legacy.Support" scenes. Without a support centre it also turns its pages, or has sheets in their place.
/// </summary>
sealed class OlderSupportPanel
{
    static readonly string[] Pages = [SupportPages.Overview, SupportPages.Form, SupportPages.List];

    static readonly Color Yellow = new(1, 0.82f, 0, 1);

    readonly Node panel;
    string page = SupportPages.Overview;

    public OlderSupportPanel(LudoMivelAAASupportPanelController owner)
    {
        (panel, Sheets) = (owner.Node, new(owner));
        // A panel with this root skips the theme, the two helper components and the layout repair;
        // the steps after this block run for both kinds.
        if (panel.MaybeBelow("SupportCenterV3Root") is null)
        {
            PanelHooks.Current.MoneyTheme?.Invoke(panel);
            panel.GetOrAdd<LudoMivelAAASupportPanelInteractions>();
            panel.GetOrAdd<LudoMivelAAASupportPanelLayout>();
            RepairPanelLayout(panel);
        }
        EnsurePanelUi(panel);
        EnsureTicketRowTemplate(FindTicketGrid(panel));
        panel.BindAll(Sheets.Close, "SupportOpenTicketCloseButton", "SupportViewTicketsSheetCloseButton",
            "SupportPanelScrimButton", "SupportViewTicketsCloseButton", "SupportOpenTicketCancelButton");
        Sheets.CloseInstant();
    }

    public SupportSheets Sheets { get; }

    /// <summary>Lifts the panel over the lobby, whatever fades or locks that.</summary>
    public void EnsureInteractiveCanvas()
    {
        panel.MoveLast();
        var (canvas, group) = (panel.GetOrAdd<Canvas>(), panel.GetOrAdd<FadeGroup>());
        (canvas.HasOwnOrder, canvas.Order) = (true, CanvasOrders.OlderSupport);
        (group.Alpha, group.Interactable, group.TakesHits, group.IgnoresAbove) = (1, true, true, true);
        panel.GetOrAdd<HitTester>().Enabled = true;
        LudoMivelScrollRectEnsureUtility.EnsureInteractiveScrollsUnder(panel, expandContent: true);
    }

    /// <summary>
    /// Opening a sheet leaves the page field alone, so the overview still counts as shown beneath a
    /// sheet.
    /// </summary>
    public bool IsShown(string name) => name == page || Sheets.Shown?.Name == SheetFor(name);

    public void Show(string name)
    {
        Sheets.CloseInstant();
        panel.MaybeBelow(SupportPages.Detail)?.Active = false;
        // Pages need both the functional layout and a node of that name; otherwise the sheet
        // stands in, and the page field keeps its value.
        if (!HasFunctionalSupportLayout(panel) || panel.MaybeBelow(name) is null)
        {
            Sheets.Open(SheetFor(name));
            return;
        }
        page = name;
        foreach (var other in Pages) panel.MaybeBelow(other)?.Active = other == name;
        ApplySupportLayout(panel, scrollToTop: true);
    }

    public bool TryHandleBack()
    {
        // Leaving a page comes before closing a sheet; false tells the caller that there was
        // nothing to go back from.
        if (page != SupportPages.Overview) Show(SupportPages.Overview);
        else if (Sheets.Shown is not null) Sheets.Close();
        else return false;
        return true;
    }

    public void ApplyTicketOptionVisuals(string chosen)
    {
        foreach (var (key, _) in SupportPrototypeLayout.Topics)
        {
            if (panel.MaybeBelow(key) is not { } option) continue;
            // The chosen topic gets a yellow fill at 12% and reads "ON", the others a white one at
            // 6.5% and ">". A choice that matches no key leaves them all unchosen.
            var (ink, fill, rim, state) =
                key == chosen ? (Yellow, 0.12f, 0.28f, "ON") : (Color.White, 0.065f, 0.09f, ">");
            option.Get<Picture>()?.Color = ink.WithAlpha(fill);
            option.Get<Outline>()?.Color = ink.WithAlpha(rim);
            option.SetText("Value", state);
        }
    }

    static string SheetFor(string page) => page switch
    {
        SupportPages.Form => SupportSheets.Form,
        SupportPages.List => SupportSheets.List,
        _ => "",
    };
}
