/*
 * Writes the page's words, row values and switch states again in each late update while it is
 * shown, so a changed language or preference appears without being announced. Apply takes the mode
 * and chrome from MoreSettingsPresentation, which also calls it directly after a change. For and
 * Owns tell whether a node belongs to the page's frame.
 */
namespace LudoMivel.Game;

/// <summary>The settings as a whole page: writes its words and paints its switches.</summary>
[Order(65700)]
public sealed class SettingsFullPageView : Component, IScreenOwner
{
    public Node frame = null!, footer = null!;
    public ScrollView scroll = null!;
    public MoreSettingsPresentation presentation = null!;
    public LudoMivelAAASettingsPanelPreferencesBinder preferences = null!;
    public Label title = null!, subtitle = null!, footerText = null!, moreHeading = null!;
    public Label experience = null!, experienceHint = null!, account = null!, accountHint = null!;
    public List<Row> rows = [], moreRows = [];

    /// <summary>Shows one language whatever the player speaks.</summary>
    [MayBeEmpty] public bool? previewFrench;

    /// <summary>
    /// Null after enabling, so the first Apply counts as a change of mode and starts at the top.
    /// </summary>
    bool? lastMode;

    public bool French => previewFrench ?? SettingsWords.IsFrench;

    public ScreenKind Screen => ScreenKind.SettingsFullPage;

    /// <summary>
    /// Being below the view is not enough: a node outside its frame gives null.
    /// </summary>
    public static SettingsFullPageView? For(Node? node) =>
        node?.GetAbove<SettingsFullPageView>(inactive: true) is { } view
        && (node == view.frame || node.IsBelow(view.frame)) ? view : null;

    public static bool Owns(Node? node) => For(node) is not null;

    bool IScreenOwner.Owns(Node node, Styling styling) => For(node) == this;

    public Font FontFor(Label text) => text.Font;

    public bool StyleText(Label text) => true;

    public void Apply()
    {
        var french = French;
        (title.Text, subtitle.Text) = SettingsCopy.Heading(presentation.moreMode, french);
        footerText.Text = french ? "18+ · Jouez de manière responsable" : "18+ · Play responsibly";
        experience.Text = french ? "Votre expérience" : "Your experience";
        experienceHint.Text = french ? "À votre façon" : "Make it feel right";
        account.Text = french ? "Compte et informations" : "Account & information";
        accountHint.Text = french ? "Accès et préférences" : "Access and preferences";
        moreHeading.Text = french ? "Informations et compte" : "Information & account";
        footer.Active = presentation.chrome;
        foreach (var row in rows) LayoutRow(row, french);
        foreach (var row in moreRows) LayoutRow(row, french);
        scroll.ScrollOnlyIfNeeded();
        // Only a change of mode goes on to scroll to the top; doing so on each Apply would undo
        // the player's scrolling every frame.
        if (lastMode == presentation.moreMode) return;
        lastMode = presentation.moreMode;
        scroll.ToTop();
    }

    /// <summary>
    /// Without a logout flow this is false too, and the sheet's Close tries the next part.
    /// </summary>
    public bool TryHandleModalBack() => Get<LudoMivelAAASettingsLogoutFlow>()?.TryHandleBack() == true;

    public void OpenSupport() => NativeSupportRoute.Open();

    protected override void OnEnable() => lastMode = null;

    protected override void OnLateUpdate()
    {
        if (Node.IsShown) Apply();
    }

    void LayoutRow(Row row, bool french)
    {
        (row.Title.Text, row.Hint.Text) = SettingsCopy.Words(row.Key, french);
        // Rows other than "language" that have a value label show the text for one device, so a
        // new row with a value needs its own case here.
        row.Value?.Text = row.Key == "language" ? french ? "Français" : "English" : french ? "1 appareil" : "1 device";
        // The name of the switch's node chooses the preference, so renaming the node changes what
        // is read.
        row.Toggle?.SetState(preferences.GetSwitch(row.Toggle.Node.Name));
    }

    /// <param name="Key">Chooses its words in <see cref="SettingsCopy"/>.</param>
    public sealed record Row(string Key, Label Title, Label Hint,
        [property: MayBeEmpty] Label? Value, [property: MayBeEmpty] MoreSettingsToggleVisual? Toggle);
}
