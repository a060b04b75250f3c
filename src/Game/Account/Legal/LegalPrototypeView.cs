namespace LudoMivel.Game;

/// <summary>The legal centre: topics to search, a short page for each, and the way to its whole document.</summary>
[Single]
public sealed class LegalPrototypeView : Component, IScreenOwner, IUtilityPanel
{
    const string Name = "Legal Center";

    public LudoMivelStandaloneHomePanelSceneController owner = null!;
    public Node overview = null!, document = null!, empty = null!, modal = null!;
    public ScrollView scroll = null!;
    public InputField query = null!;
    public Label title = null!, subtitle = null!;
    public Label articleTitle = null!, articleKicker = null!, articleIntro = null!, articleBody = null!;
    public Button published = null!, responsible = null!;

    /// <summary>One for each topic, each below the object of its group.</summary>
    public List<Node> rows = [];

    /// <summary>-1 on the overview.</summary>
    public int CurrentTopic { get; private set; } = -1;

    public bool ModalOpen => modal.Active;

    public ScreenKind Screen => ScreenKind.Settings;

    public bool StyleText(Label text) => true;

    public static bool Owns(Node? node) => node?.GetAbove<LegalPrototypeView>(inactive: true) is not null;

    public void Prepare(bool refresh) { }

    public void ShowOverview() => Turn(-1, Name, "Your rights and information");

    public void OpenTopic(int index)
    {
        if (LegalTopic.All.ElementAtOrDefault(index) is not { } topic) return;
        (articleTitle.Text, articleIntro.Text) = (topic.Title, topic.Introduction);
        articleKicker.Text = topic.Group.ToUpperInvariant();
        articleBody.Text = topic.IsResponsiblePlay
            ? "Open Responsible Play controls to manage your limits, reminders, breaks and self-exclusion."
            : "Read the current published document for complete information and applicable terms.";
        (responsible.Node.Active, published.Node.Active) = (topic.IsResponsiblePlay, !topic.IsResponsiblePlay);
        Turn(index, topic.Title, Name);
    }

    /// <summary>By the words that the player sees, and by the English ones.</summary>
    public void Filter()
    {
        var wanted = query.Text.Trim();
        foreach (var (row, topic) in rows.Zip(LegalTopic.All))
            row.Active = $"{topic.Title} {topic.Description}".Contains(wanted, StringComparison.OrdinalIgnoreCase)
                || row.AllBelow<Label>(inactive: true)
                    .Exists(label => label.Shown.Contains(wanted, StringComparison.OrdinalIgnoreCase));
        foreach (var group in rows.GroupBy(row => row.Parent!)) group.Key.Active = group.Any(row => row.Active);
        empty.Active = !rows.Exists(row => row.Active);
    }

    public bool TryHandleBack()
    {
        if (ModalOpen) CloseModal();
        else if (CurrentTopic >= 0) ShowOverview();
        else return false;
        return true;
    }

    public void About() => modal.Active = true;

    public void CloseModal() => modal.Active = false;

    public void OpenPublished()
    {
        if (CurrentTopic >= 0) AccountWords.OpenOutside(Sites.Current.LegalPage(LegalTopic.All[CurrentTopic].PageId));
    }

    public void OpenResponsible() => owner.ShowNativeResponsiblePlay();

    protected override void OnEnable()
    {
        query.SetSilently("");
        Filter();
        CloseModal();
        ShowOverview();
    }

    void Turn(int topic, string heading, string line)
    {
        (CurrentTopic, title.Text, subtitle.Text) = (topic, heading, line);
        (overview.Active, document.Active) = (topic < 0, topic >= 0);
        LudoMivelAAAFinalPrototypeLayoutCommon.SafeScrollToTop(scroll);
    }
}
