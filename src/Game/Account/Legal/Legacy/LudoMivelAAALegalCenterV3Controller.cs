namespace LudoMivel.Game.Legacy;

/// <summary>
/// The legal centre with pages of its own. <see cref="LegalPrototypeView"/> replaced it; shown in "Legacy.Legal.V3".
/// </summary>
[Single]
public sealed class LudoMivelAAALegalCenterV3Controller
    : Component, IUtilityPanel, IOpenedPanel, ILudoMivelAAAPanelBackHandler
{
    static readonly string[] Pages = ["Rules", "FairPlay", "AccountData", "Eligibility"];

    static LudoMivelAAAHomeController? Home => LudoMivelAAAHomeController.Instance;

    bool HasOpenPage => Pages.Any(page => Part(page + "Panel") is { Active: true });

    public static void Join() => PanelHooks.Current.Layouts["LegalPanel"] =
        new((panel, _) => panel.Get<LudoMivelAAALegalCenterV3Controller>()!.EnsureReady())
        {
            When = panel => panel.Get<LudoMivelAAALegalCenterV3Controller>() is not null,
        };

    public static void OpenTerms() => AccountWords.OpenOutside(Sites.Current.LegalPage("terms"));

    public static void OpenPrivacy() => AccountWords.OpenOutside(Sites.Current.LegalPage("privacy"));

    public void EnsureReady() => ToTop(Part("OuterScroll"));

    public void Prepare(bool refresh) => EnsureReady();

    public void AfterOpen(PanelWish wish) => EnsureReady();

    public bool TryHandleBack()
    {
        if (!HasOpenPage) return false;
        CloseInternalPages();
        return true;
    }

    public void OpenPage(string name)
    {
        CloseInternalPages();
        if (Node.FindBelow(name) is not { } page) return;
        page.Active = true;
        page.MoveLast();
        ToTop(page);
    }

    public void CloseInternalPages()
    {
        foreach (var page in Pages) Part(page + "Panel")?.Active = false;
        EnsureReady();
    }

    protected override void OnWake()
    {
        Bind(OpenTerms, "Terms", "RulesTerms", "FairPlayTerms");
        Bind(OpenPrivacy, "Privacy", "AccountPrivacy");
        Bind(LudoMivelWebResponsiblePlayLauncher.Open, "ResponsiblePlay", "EligibilityResponsible");
        Bind(() => Home?.OpenSupport(), "Support", "AccountSupport");
        Bind(() => Home?.OpenSettings(), "AccountSettings");
        foreach (var page in Pages)
        {
            Bind(() => OpenPage($"LegalV3{page}Panel"), page);
            Bind(CloseInternalPages, page + "Back");
        }
    }

    protected override void OnEnable() => CloseInternalPages();

    static void ToTop(Node? page) =>
        LudoMivelAAAFinalPrototypeLayoutCommon.SafeScrollToTop(page?.GetBelow<ScrollView>(inactive: true));

    Node? Part(string name) => Node.FindBelow("LegalV3" + name);

    void Bind(Action tapped, params string[] names)
    {
        foreach (var name in names) Part(name + "Button")?.Get<Button>()?.Calling(tapped).ShowsState = false;
    }
}
