/*
 * Shows one of the shop's two pages and dresses the chips to match. Wire hooks the chips to the
 * select callback given by the owner, which is expected to call Show in turn; Show itself never
 * calls back. The first Show reads the palettes that Dress uses from then on.
 */
namespace LudoMivel.Game;

/// <summary>
/// The two chips and their pages. The chips as they were authored give the colours of chosen and idle.
/// </summary>
sealed class ShopTabs(Node panel, Action<string> select)
{
    static readonly Look Plain = new(Color.White, Color.White, Color.White);

    /// <summary>
    /// Null until the first Show, which must fill both before Dress reads them.
    /// </summary>
    Look? active, idle;

    sealed record Look(Color Fill, Color Border, Color Text);

    public Node? PageOf(string tab) =>
        panel.MaybeBelow((tab == ShopTab.Offers ? ShopSection.Offers : ShopSection.Packs).Panel);

    /// <summary>The tab whose page alone is shown.</summary>
    public string Observed(string? fallback) =>
        (PageOf(ShopTab.Packs) is { Active: true }, PageOf(ShopTab.Offers) is { Active: true }) switch
        {
            (true, false) => ShopTab.Packs,
            (false, true) => ShopTab.Offers,
            _ => ShopTab.Of(fallback),
        };

    /// <summary>
    /// May be called again and again: AddOnce gets the same two methods each time, so a tap is not
    /// handled twice.
    /// </summary>
    public void Wire()
    {
        Wire(ChipOf(ShopTab.Packs), SelectPacks);
        Wire(ChipOf(ShopTab.Offers), SelectOffers);
    }

    public void Show(string shown)
    {
        // Once only: afterwards the chips wear what they were given here.
        if (active is null) CapturePalettes();
        foreach (var tab in (string[])[ShopTab.Packs, ShopTab.Offers])
        {
            // A missing chip or page is passed over, and the other parts still switch.
            if (ChipOf(tab) is { } chip) Dress(chip, tab == shown);
            PageOf(tab)?.Active = tab == shown;
            PageOf(tab)?.Get<FadeGroup>()?.SetShown(tab == shown);
        }
    }

    static Picture? FaceOf(Button chip) => chip.TargetGraphic as Picture ?? chip.Get<Picture>();

    static void Wire(Button? chip, Action tapped)
    {
        if (chip is null) return;
        FaceOf(chip)?.TakesHits = true;
        chip.Interactable = true;
        chip.Clicked.AddOnce(tapped);
    }

    static Look LookOf(Button? chip) => chip is null ? Plain : new(
        FaceOf(chip)?.Color ?? Color.White, chip.Get<Outline>()?.Color ?? Color.White,
        chip.Caption()?.Color ?? Color.White);

    Button? ChipOf(string tab) =>
        panel.Maybe<Button>(tab == ShopTab.Offers ? "MivelShopTab_Offers" : "MivelShopTab_Packs");

    void SelectPacks() => select(ShopTab.Packs);

    void SelectOffers() => select(ShopTab.Offers);

    /// <summary>
    /// Takes the packs chip for the chosen look and the offers chip for the idle one, so it must
    /// run before either is dressed.
    /// </summary>
    void CapturePalettes()
    {
        (active, idle) = (LookOf(ChipOf(ShopTab.Packs)), LookOf(ChipOf(ShopTab.Offers)));
        // An idle fill with alpha below 0.01 is as good as invisible, so both looks then come from
        // the theme and still match each other. A missing chip reads as opaque white and does not
        // lead here.
        if (idle.Fill.A >= 0.01f) return;
        idle = new(LudoMivelAAAHomeTheme.ChipIdleFill, LudoMivelAAAHomeTheme.ChipIdleBorder,
            LudoMivelAAAHomeTheme.ChipIdleText);
        active = new(LudoMivelAAAHomeTheme.ChipActiveFill, LudoMivelAAAHomeTheme.ChipActiveBorder,
            LudoMivelAAAHomeTheme.ChipActiveText);
    }

    void Dress(Button chip, bool isActive)
    {
        var look = isActive ? active! : idle!;
        chip.Caption()?.Color = look.Text;
        // A chip with this control gets only its caption colour here and is told whether it is
        // chosen; its face and border are left alone.
        if (chip.Get<LudoMivelMivelShopControl3D>() is { } depth)
        {
            depth.SetSelected(isActive);
            return;
        }
        FaceOf(chip)?.Color = look.Fill;
        chip.Get<Outline>()?.Color = look.Border;
        LudoMivelAAAPanelPrototypeFxEnsure.EnsureOnButton(chip);
        chip.Get<LudoMivelAAAPanelInteractiveFX>()?.RefreshBaseMotion();
    }
}
