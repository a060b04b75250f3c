/*
 * Runs one utility scene: it finds the canvas and the one or two panels, turns on the panel that
 * the shared state asks for, and binds buttons by name. OnWake and OnEnable both pass through
 * SetUp, where AutoWire goes first because the later steps use the roots it fills. OnEnable also
 * starts a routine that calls ShowPanel a frame later, which prepares the panel's components and
 * binds the buttons again. UtilityKind supplies panel names and links; the wanted tab comes from
 * LudoMivelStandaloneHomePanelSceneState and must be written before the panels are switched.
 */
using static LudoMivel.Game.LudoMivelStandaloneHomePanelSceneState;

namespace LudoMivel.Game;

/// <summary>Makes a screen of the panels of a utility scene, over home or alone.</summary>
[Single]
public sealed partial class LudoMivelStandaloneHomePanelSceneController : Component
{
    public PanelKind panelKind;
    public string homeSceneName = SceneNames.Home;

    // Found by name where the scene leaves them empty.
    [MayBeEmpty] public Canvas? sceneCanvas;
    [MayBeEmpty] public Node? sceneRoot, panelRoot, secondaryPanelRoot;

    Routine? cachedPreparation;

    public enum PanelKind { History, Notifications, RewardsRefer, SettingsSupport, LegalResponsible, Profile }

    /// <summary>A utility scene is on the screen, other than the settings, which know it by themselves.</summary>
    internal static bool IsAnyOtherShown
    {
        // Tests the canvas and not just the component, so a loaded scene whose canvas is switched
        // off does not count.
        get
        {
            foreach (var screen in Find.Each<LudoMivelStandaloneHomePanelSceneController>())
                if (screen.panelKind != PanelKind.SettingsSupport
                    && screen.sceneCanvas.OrNull() is { IsActiveAndEnabled: true }) return true;
            return false;
        }
    }

    UtilityKind Contents => UtilityKind.Of(panelKind);

    Node SearchRoot => sceneRoot.OrNull() ?? Node.Root;

    /// <summary>
    /// The second panel wins only while it is active, so the answer follows the last SwitchPanels:
    /// SupportPanel for the tab "support", SettingsPanel for "settings".
    /// </summary>
    Node? ShownPanel => secondaryPanelRoot.OrNull() is { IsActive: true } second ? second : panelRoot.OrNull();

    /// <summary>The rewards scene shows only the refer panel, whatever tab is asked for.</summary>
    bool WantsSecondary => panelKind switch
    {
        PanelKind.RewardsRefer => true,
        PanelKind.SettingsSupport => WantsSupport,
        PanelKind.LegalResponsible => WantsResponsiblePlay,
        _ => false,
    };

    /// <summary>
    /// A blank name gives null, which covers the kinds that have no second panel.
    /// </summary>
    public static Node? FindDeep(Node? root, string? name) => name.IsBlank() ? null : root.OrNull()?.FindBelow(name!);

    /// <summary>Shows what is asked for now, and readies the panel's own controllers a frame later.</summary>
    public void PrepareCachedOpen()
    {
        SetUp();
        // Opening twice within a frame, as when OnEnable is followed by PrepareAllIn, must not run
        // ShowPanel twice.
        Stop(cachedPreparation);
        cachedPreparation = Run(PreparePanelNextFrame());
    }

    public void ShowNativeSupport()
    {
        OpenSettingsSupport("support");
        ShowPanel(refresh: true);
    }

    public void ShowNativeResponsiblePlay()
    {
        // Read before OpenLegalResponsible, which sets ReturnsToLegal to false. On a second call
        // the legal panel is already hidden, and the flag kept from the first call still gives
        // true.
        var fromLegal = panelRoot.OrNull() is { IsShown: true } || ReturnsToLegal;
        OpenLegalResponsible("responsible");
        ReturnsToLegal = fromLegal;
        AutoWire();
        ShowPanel(refresh: false);
    }

    internal static LudoMivelStandaloneHomePanelSceneController? In(Scene? scene) =>
        Find.All<LudoMivelStandaloneHomePanelSceneController>().Find(it => it.Enabled && it.Node.Scene == scene);

    /// <param name="asLeft">Whatever page of the panel was up stays, with all that is on it.</param>
    internal static void PrepareAllIn(Scene scene, bool asLeft = false)
    {
        foreach (var screen in Find.All<LudoMivelStandaloneHomePanelSceneController>())
        {
            if (!screen.Enabled || screen.Node.Scene != scene) continue;
            // SetUp alone starts no routine, so no Prepare follows that could reset the page.
            if (asLeft) screen.SetUp();
            else screen.PrepareCachedOpen();
        }
    }

    internal void ShowPanel(bool refresh)
    {
        // Comes first, since ShownPanel below depends on which panel is active.
        SwitchPanels();
        // SwitchPanels leaves a lone panel untouched, so it is turned on here.
        if (Contents.Secondary is null) panelRoot.OrNull()?.Active = true;
        if (refresh) RefreshRewards();
        foreach (var panel in On<IUtilityPanel>(ShownPanel)) panel.Prepare(refresh);
        // Follows Prepare, because a refresh starts the support chat anew and would drop a message
        // laid in earlier.
        if (ShownPanel?.Get<ISupportPanel>() is { } support) PrepareSupport(support, refresh);
        // The panels' controllers bind the same buttons; ours is the last word.
        WireButtons();
    }

    internal void RefreshRewards()
    {
        foreach (var binder in On<IRewardsBinder>(ShownPanel)) binder.Refresh();
    }

    protected override void OnWake() => SetUp();

    protected override void OnEnable()
    {
        PrepareCachedOpen();
        App.Back.Add(this, BackRanks.UtilityScene, AnswerBackWithoutLobby);
    }

    protected override void OnDisable() => App.Back.Remove(this);

    /// <summary>
    /// Copies the components into an array, so the loops are not disturbed if a call adds or
    /// removes some; no panel gives an empty one.
    /// </summary>
    static T[] On<T>(Node? panel) where T : class => panel == null ? [] : [.. panel.All<T>()];

    static void PrepareSupport(ISupportPanel support, bool refresh)
    {
        // Taking the prefill also clears it, so the next ShowPanel does not lay the same message
        // in again.
        if (TryConsumeSupportPrefill(out var query, out var matchId, out var depositId, out var withdrawalId))
        {
            support.SetRelatedContext(matchId, depositId, withdrawalId);
            support.OpenWithMessage(query, sendImmediately: false);
        }
        if (refresh) support.RefreshTickets();
    }

    void SetUp()
    {
        AutoWire();
        SwitchPanels();
        UtilitySceneServices.EnsureInput(Node.Scene!);
        UtilitySceneServices.EnsureBackend(Node.Scene!);
        WireButtons();
    }

    void AutoWire()
    {
        sceneCanvas = sceneCanvas.OrNull() ?? Node.GetBelow<Canvas>(inactive: true);
        sceneRoot = sceneRoot.OrNull() ?? sceneCanvas?.Node;
        panelRoot = panelRoot.OrNull() ?? FindDeep(SearchRoot, Contents.Primary);
        secondaryPanelRoot = secondaryPanelRoot.OrNull() ?? FindDeep(SearchRoot, Contents.Secondary);
        if (sceneCanvas is not null)
            (sceneCanvas.Order, sceneCanvas.HasOwnOrder) = (UtilitySceneServices.Order(Node.Scene!), true);
    }

    void SwitchPanels()
    {
        if (Contents.Secondary is null) return;
        // Overwrites whatever tab was asked for, so that readers of RewardsReferTabId agree with
        // the panel shown.
        if (panelKind == PanelKind.RewardsRefer) OpenRewardsRefer("refer");
        panelRoot.OrNull()?.Active = !WantsSecondary;
        secondaryPanelRoot.OrNull()?.Active = WantsSecondary;
    }

    IEnumerator PreparePanelNextFrame()
    {
        yield return Frames.Pass(1);
        // Legal and responsible play are prepared without loading data anew.
        ShowPanel(refresh: panelKind != PanelKind.LegalResponsible);
    }

    /// <summary>Walks the buttons and not the names, since a scene has only some of those its kind may have.</summary>
    void WireButtons()
    {
        if (ShownPanel is null) return;
        // Inactive buttons are included, so those of the hidden panel are bound before it is
        // switched on.
        foreach (var button in SearchRoot.AllBelow<Button>(inactive: true))
        {
            var name = button.Node.Name;
            if (Contents.BackButtons.Contains(name))
            {
                button.Get<LudoMivelDirectButtonRelay>()?.SuspendDirectOwnership();
                (button.Clicked, button.ShowsState) = (new(), false);
                // The settings button closes through the sheet if the first panel has one; without
                // it, and for the other back buttons, the scene's own Back runs.
                button.Clicked.Add(name == "SettingsPanelBackButton" && panelRoot?.Get<ISettingsSheet>() is { } sheet
                    ? sheet.Close : HandleStandaloneBack);
            }
            else if (LinkOf(name) is { } link)
            {
                // WireButtons runs on each SetUp and ShowPanel; without this, one click would
                // follow the link several times.
                button.Clicked.RemoveAll();
                button.Clicked.Add(() => link.Follow(this));
            }
        }
    }

    /// <summary>
    /// The first link that lists the name wins; null leaves the button's own handlers alone.
    /// </summary>
    UtilityKind.Link? LinkOf(string button) => Array.Find(Contents.Links, link => link.Buttons.Contains(button));
}
