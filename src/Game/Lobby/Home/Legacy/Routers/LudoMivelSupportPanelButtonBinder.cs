/*
 * Wires up to three support buttons to OpenSupportPanel, and the close and back buttons inside the
 * panel to CloseSupportPanel. Objects that are not assigned are looked up by name in the scene,
 * inactive ones included. Binding runs on enable and again on start, so it must stay repeatable.
 * Opening plays a click first and hides the other children of the panel layer.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Opens and closes the support panel with a click, without any controller.
/// <see cref="LudoMivelAAAHomeController.OpenSupport()"/> replaced it; shown in "Legacy.Home.Navigator".
/// </summary>
public sealed class LudoMivelSupportPanelButtonBinder : Component
{
    const string Tag = "[SupportPanelButtonBinder]";
    /// <summary>
    /// 2426 samples at 44,100 a second last about 0.055 seconds.
    /// </summary>
    const int ClickSamples = 2426, Rate = 44_100;

    [MayBeEmpty] public Button? navSupportButton, supportButton, aiSupportButton;
    [MayBeEmpty] public SoundSource? clickAudioSource;
    [MayBeEmpty] public SoundClip? clickClip;
    public bool playClickSound = true, log = true;
    public float clickVolume = 0.7f;

    public string navSupportName = "NavSupport", supportButtonName = "SupportButton",
        aiSupportButtonName = "AISupportButton", supportPanelName = "SupportPanel", panelLayerName = "PanelLayer";

    /// <summary>880 and 1320 Hz, swelling out of silence and back.</summary>
    public static SoundClip BuildClickClip() => new("SupportPanel_Click",
    [
        .. from index in Enumerable.Range(0, ClickSamples)
           let time = index / (float)Rate
           let tones = 0.17f * MathF.Sin(5529.203f * time) + 0.09f * MathF.Sin(8293.805f * time)
           select (short)(SoundClip.Full * tones * MathF.Sin(MathF.PI * index / (ClickSamples - 1))),
    ], Rate);

    /// <summary>
    /// Uses AddOnce because it runs more than once on the same buttons; a plain add would stack
    /// handlers.
    /// </summary>
    public void BindNow()
    {
        Bind(ref navSupportButton, navSupportName);
        Bind(ref supportButton, supportButtonName);
        Bind(ref aiSupportButton, aiSupportButtonName);
        foreach (var button in FindSceneObject(supportPanelName)?.AllBelow<Button>(inactive: true) ?? [])
            if (button.Node.Name.HoldsAny("close", "back")) button.Clicked.AddOnce(CloseSupportPanel);
        if (log) Log.Info($"{Tag} Bound support buttons.");
    }

    public void OpenSupportPanel()
    {
        // Played before the lookup, so the click sounds even when the panel is missing and the
        // method stops with an error.
        PlayClick();
        if (FindSceneObject(supportPanelName) is not { } panel)
        {
            Log.Error($"{Tag} Missing scene object: {supportPanelName}. Place it under PanelLayer first.");
            return;
        }
        foreach (var other in FindSceneObject(panelLayerName)?.Children.ToArray() ?? [])
            if (other != panel) other.Active = false;
        panel.BringForward();
        panel.Box.Stretch().Scale = Vector2.One;
        if (log) Log.Info($"{Tag} Opened SupportPanel.");
    }

    public void CloseSupportPanel() => FindSceneObject(supportPanelName)?.Active = false;

    protected override void OnWake() => SetupAudio();

    protected override void OnEnable() => BindNow();

    protected override void OnStart() => BindNow();

    static Node? FindSceneObject(string name) =>
        name.IsBlank() ? null : Find.Named(name, inactive: true).FirstOrDefault();

    /// <summary>
    /// An assigned button wins; otherwise the named object is used and gets a Button if it has
    /// none. Its picture must take hits for clicks to land on it. Without either, nothing is bound.
    /// </summary>
    void Bind(ref Button? button, string name)
    {
        button = button.OrNull() ?? FindSceneObject(name)?.GetOrAdd<Button>();
        if (button?.Get<Picture>() is { } face) (face.TakesHits, button.TargetGraphic) = (true, face);
        button?.Clicked.AddOnce(OpenSupportPanel);
    }

    /// <summary>
    /// Runs on wake and before each click, so turning playClickSound on later still gets a source
    /// and a clip. PlayClick relies on this when it treats the source as not null. The clip is
    /// built only when none is assigned.
    /// </summary>
    void SetupAudio()
    {
        if (!playClickSound) return;
        var source = clickAudioSource = clickAudioSource.OrNull() ?? Node.GetOrAdd<SoundSource>();
        (source.PlayOnEnable, source.Loop, source.Mute, source.Enabled) = (false, false, false, true);
        clickClip ??= BuildClickClip();
    }

    void PlayClick()
    {
        SetupAudio();
        if (playClickSound) clickAudioSource!.PlayOnce(clickClip, clickVolume);
    }
}
