namespace LudoMivel.Game;

/// <summary>The look of responsible play: which of its pages is up, and what the sheet has chosen.</summary>
[Single]
public sealed class ResponsibleHtmlPage : Component, IScreenOwner
{
    public static readonly (string Title, string Subtitle)[] Headings =
    [
        ("Responsible Play", "Your choices. Your wellbeing."),
        ("Play limits", "Choose what you add and spend"),
        ("Session reminders", "A moment to check in"),
        ("Take a break", "Pause play for a while"),
        ("Self-exclusion", "Set a longer boundary"),
    ];

    const int Overview = 0, Limits = 1, Reminders = 2, DockHeight = 84;

    static readonly Color ChosenInk = Color.Hex("#102038");

    public LudoMivelAAASettingsResponsiblePlayController state = null!;
    public ResponsibleReferenceView legacyBack = null!;
    public Label heading = null!, subtitle = null!, saveLabel = null!;
    public ScrollView scroll = null!;
    public Node save = null!, history = null!, footer = null!;
    public MoreSettingsToggleVisual marketing = null!;
    public List<Node> pages = [];
    public List<(ProfileCardSurface Face, Label Label)> reminders = [];

    int mode = -1;

    public ScreenKind Screen => ScreenKind.Settings;

    public bool StyleText(Label text) => true;

    public void Open(int page)
    {
        legacyBack.OpenDetails();
        Show(Math.Clamp(page, Limits, pages.Count));
    }

    protected override void OnLateUpdate()
    {
        if (!Node.IsShown) return;
        if (!legacyBack.details.Active && mode != Overview) Show(Overview);
        for (var i = 0; i < reminders.Count; i++)
        {
            var (face, label) = reminders[i];
            face.Gold = state.SelectedRealityMinutes
                == LudoMivelAAASettingsResponsiblePlayController.RealityCheckOptions[i];
            label.Color = face.Gold ? ChosenInk : Color.White;
        }
        marketing.SetState(state.MarketingOptOut);
    }

    void Show(int page)
    {
        mode = page;
        (heading.Text, subtitle.Text) = Headings[mode];
        for (var i = 0; i < pages.Count; i++) pages[i].Active = mode == i + 1;
        (footer.Active, save.Active, history.Active) =
            (mode == Overview, mode is Limits or Reminders, mode > Reminders);
        saveLabel.Text = mode == Reminders ? "Save preferences" : "Save limits";
        scroll.Box.OffsetMin = new(0, mode == Overview ? DesignWords.FooterHeight : DockHeight);
        LudoMivelAAAFinalPrototypeLayoutCommon.SafeScrollToTop(scroll);
    }
}
