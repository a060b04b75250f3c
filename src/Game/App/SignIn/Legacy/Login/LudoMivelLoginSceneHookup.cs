using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Wires a login whose objects it finds by name, and keeps its texts as the scene wrote them.
/// <see cref="LoginPrototypeView"/> replaced it; shown in "Legacy.Login.Hookup".
/// </summary>
public sealed class LudoMivelLoginSceneHookup : Component
{
    const float LoginReferenceWidth = 390, LoginBottomPanelHeight = 112;
    const float LoginBottomPanelSidePad = 18, LoginBottomPanelBottomPad = 18;
    const int ProtectedFrames = 9;

    public string continueButtonName = "GoogleLoginButton", backButtonName = "BackButton";
    public string helpButtonName = "HelpButton";
    public string previousSceneName = SceneNames.Language;
    public string helpToastMessage = "Check your internet connection and make sure Google Play Services are available.";
    public bool hideBackButton, preserveHierarchyTexts = true;
    public float toastSeconds = 2.2f;
    [MayBeEmpty] public LoginManager? loginManager;
    [MayBeEmpty] public Label? marketNameText, languageNameText, toastText;
    [MayBeEmpty] public Node? toastRoot;

    readonly Dictionary<TextGraphic, string> snapshots = [];
    Routine? toast;

    public void OnContinuePressed()
    {
        if (loginManager == null)
        {
            Log.Error("[LoginScene] Cannot continue: LoginManager is missing.");
            return;
        }
        AudioManager.Instance?.PlayContinue();
        AudioManager.Instance?.PlayTransitionWhoosh();
        RestoreHierarchyTexts();
        loginManager.ContinueWithGoogle();
    }

    public void OnBackPressed()
    {
        AudioManager.Instance?.PlayBack();
        if (!previousSceneName.IsBlank()) App.Scenes.Load(previousSceneName);
    }

    public void OnHelpPressed()
    {
        AudioManager.Instance?.PlayClick();
        ShowToast(helpToastMessage);
    }

    public void ShowToast(string message)
    {
        if (toastRoot == null || toastText == null) return;
        Stop(toast);
        (toastText.Text, toastRoot.Active) = (message, true);
        toast = Run(HideLater(toastRoot));
    }

    public void ApplyBottomPanelLayout()
    {
        if (Node.MaybeBelow("LoginBottomPanel") is not { } panel) return;
        var (box, unit) = (panel.Box, ResolveUiScale());
        (box.AnchorMin, box.AnchorMax, box.Pivot) = (Anchor.BottomLeft, Anchor.BottomRight, Anchor.Bottom);
        box.Position = new(0, LoginBottomPanelBottomPad * unit);
        box.SizeDelta = new Vector2(-2 * LoginBottomPanelSidePad, LoginBottomPanelHeight) * unit;
        if (toastRoot?.Parent == panel.Parent) panel.SiblingIndex = Math.Max(toastRoot!.SiblingIndex - 1, 0);
        else panel.MoveLast();
        if (panel.Get<ColumnGroup>() is { } column)
        {
            (column.Padding, column.Spacing) = (new(0, 0, (int)MathF.Round(6 * unit), 0), 10 * unit);
            (column.ChildAlignment, column.ExpandHeight) = (Alignment.Top, false);
            column.ControlWidth = column.ControlHeight = column.ExpandWidth = true;
        }
        FixHeight(panel.MaybeBelow("TermsText"), 28 * unit);
        FixHeight(panel.MaybeBelow("HelpButton"), 44 * unit);
        if (Part(Node, "LoginAreaScroll") is { } area && area.AnchorMin == Vector2.Zero
            && area.AnchorMax == Vector2.One)
            area.OffsetMin = area.OffsetMin with { Y = (LoginBottomPanelHeight + LoginBottomPanelBottomPad) * unit };
        Layout.Rebuild(box);
    }

    public void RefreshSetupChips()
    {
        Chip(marketNameText, StoredChoices.Market);
        Chip(languageNameText, OlderChoices.LanguageName);
    }

    public void CaptureHierarchyTexts()
    {
        snapshots.Clear();
        foreach (var text in Node.EachBelow<TextGraphic>(inactive: true))
            if (text != toastText && text != marketNameText && text != languageNameText) snapshots[text] = text.Text;
    }

    public void RestoreHierarchyTexts()
    {
        foreach (var (text, authored) in snapshots) text.OrNull()?.Text = authored;
    }

    protected override void OnWake()
    {
        ApplyBottomPanelLayout();
        Part<Picture>(Node, "Viewport")?.TakesHits = false;
        if (preserveHierarchyTexts) CaptureHierarchyTexts();
        loginManager ??= Find.First<LoginManager>(inactive: true);
        marketNameText ??= Part<Label>(Node, "MarketNameText");
        languageNameText ??= Part<Label>(Node, "LanguageNameText");
        toastRoot ??= Node.MaybeBelow("LoginToast");
        toastText ??= Part<Label>(Node, "ToastText");
        RefreshSetupChips();
        HookButtons();
    }

    protected override void OnEnable() => App.Back.Add(this, BackRanks.Lobby, GoBack);

    protected override void OnStart() => Run(Protect());

    static void FixHeight(Node? node, float height)
    {
        if (node?.GetOrAdd<LayoutHint>() is { } hint)
            (hint.MinHeight, hint.PreferredHeight, hint.FlexibleHeight) = (height, height, 0);
    }

    static Button? Hook(Node? node, Action clicked)
    {
        var button = node?.Get<Button>();
        button.Wire(clicked);
        return button;
    }

    bool GoBack()
    {
        if (loginManager?.deviceLinkedPanel is { IsActive: true }) loginManager.OnClickCloseDeviceLinkedPanel();
        else if (hideBackButton) return false;
        else OnBackPressed();
        return true;
    }

    float ResolveUiScale()
    {
        var width = Box.Width > 1 ? Box.Width : (Node.GetAbove<CanvasScaler>()?.Reference ?? PhoneShape.Reference).X;
        return Math.Max(1, width / LoginReferenceWidth);
    }

    void HookButtons()
    {
        var google = Hook(Node.InScene(continueButtonName) ?? Node.InScene("ContinueButton"), OnContinuePressed);
        var back = Node.InScene(backButtonName);
        back?.Active = !hideBackButton;
        if (!hideBackButton) Hook(back, OnBackPressed);
        Hook(Node.InScene(helpButtonName), OnHelpPressed);
        if (google is null) Log.Warning("[LoginScene] Google/Continue button not found or missing Button component.");
        if (loginManager is null)
            Log.Warning("[LoginScene] LoginManager not found. Google login button cannot be wired.");
        else loginManager.googleLoginButton ??= google;
    }

    void Chip(Label? chip, string text)
    {
        chip?.Text = text;
        if (chip is not null && snapshots.ContainsKey(chip)) snapshots[chip] = text;
    }

    IEnumerator Protect()
    {
        for (var frame = 0; frame < ProtectedFrames; frame++)
        {
            ApplyBottomPanelLayout();
            RestoreHierarchyTexts();
            if (preserveHierarchyTexts || frame == 0) RefreshSetupChips();
            yield return null;
        }
    }

    IEnumerator HideLater(Node shown)
    {
        yield return Wait.RealSeconds(Math.Max(toastSeconds, 0.4f));
        shown.Active = false;
    }
}
