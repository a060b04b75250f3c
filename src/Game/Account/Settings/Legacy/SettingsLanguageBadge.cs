/*
 * Attaches itself to the settings presentations of one scene and recolours the side part of their
 * language row. OnEnable gathers the labels, adds the badge behind them and silences the other
 * graphics; Apply then sets the colours again in each late update, so they hold if something else
 * changes them.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Sets the sheet's language in gold on a navy badge. <see cref="SettingsFullPageView"/> replaced it; shown in
/// "Legacy.Settings.Sheet".
/// </summary>
[Single]
public sealed class SettingsLanguageBadge : Component
{
    static readonly SurfaceLook Badge =
        SurfaceLook.Navy with { Rim = Color.Hex("#6E94BC"), Radius = 24, Depth = 0.35f };

    List<Label> labels = [];
    HomeReferenceSurface? face;

    public static void HandleSceneLoaded(Scene scene, SceneMode mode)
    {
        if (scene.Name != SceneNames.SettingsSupport) return;
        foreach (var sheet in scene.AllIn<ISettingsPresentation>()) sheet.Node.GetOrAdd<SettingsLanguageBadge>();
    }

    public void Apply()
    {
        // The face is missing when OnEnable found no language row or side part; there is nothing
        // to colour then.
        if (face == null) return;
        (face.Look, face.TakesHits) = (Badge, false);
        foreach (var label in labels)
            (label.Color, label.HasGradient, label.Align) = (AppVisualPalette.GoldRim, false, TextAlign.Center);
        Get<MoreSettingsPresentation>()?.kicker?.Color = AppVisualPalette.GoldRim;
    }

    protected override void OnEnable()
    {
        // Switched off, it costs the live page nothing.
        Enabled = Get<SettingsFullPageView>() is null;
        if (!Enabled || Node.MaybeBelow("SettingsLanguageRow")?.MaybeChild("Side") is not { } side) return;
        labels = side.AllBelow<Label>(inactive: true);
        face = side.EnsureFilled("LanguageNavyBadge").GetOrAdd<HomeReferenceSurface>();
        face.Node.MoveFirst();
        // The side's own picture stays enabled but clear, the labels and the new badge are spared,
        // and other graphics are disabled.
        foreach (var graphic in side.EachBelow<Graphic>(inactive: true))
            if (graphic is Picture && graphic.Node == side) graphic.Color = Color.Clear;
            else if (graphic is not Label && graphic != face) graphic.Enabled = false;
        Apply();
    }

    protected override void OnLateUpdate() => Apply();
}
