/*
 * Adds the opening of the scripted chat to the button the scene names, or to the one on its own
 * node, and looks for the chat only when tapped.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Lets one button of home open the scripted chat; shown in "Legacy.Support.Scripted".</summary>
public sealed class LudoMivelAISupportPanelHomeBinder : Component
{
    [MayBeEmpty] public Button? supportButton;
    [MayBeEmpty] public LudoMivelAISupportPanelController? supportPanel;
    public bool autoBindOnEnable = true;

    /// <summary>
    /// A panel once found is kept, so later taps need no new search.
    /// </summary>
    LudoMivelAISupportPanelController? Chat =>
        supportPanel = supportPanel.OrNull() ?? Find.First<LudoMivelAISupportPanelController>(inactive: true);

    /// <summary>
    /// Waking and enabling may both come here, hence AddOnce.
    /// </summary>
    public void Bind() => (supportButton ??= Get<Button>())?.Clicked.AddOnce(OpenSupportPanel);

    public void OpenSupportPanel()
    {
        if (Chat is { } chat) chat.OpenPanel();
        else Log.Warning("[LudoMivelAISupportPanelHomeBinder] Could not find LudoMivelAISupportPanelController.");
    }

    protected override void OnWake() => Bind();

    protected override void OnEnable()
    {
        if (autoBindOnEnable) Bind();
    }
}
