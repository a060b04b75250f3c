/*
 * Keeps a black layer under ResultSceneCanvas that is on only while a result is shown.
 * HandleSceneLoaded prepares it switched off, Show finds or makes it and switches it on, and Hide
 * switches off an existing one without making any. While the result scene is not loaded, Show and
 * Hide do nothing.
 */
namespace LudoMivel.Game;

/// <summary>Hides the scenes below the result scene while a result is shown.</summary>
public static class LudoMivelAAAResultSceneScreenCover
{
    public const string CanvasName = "ResultSceneCanvas";
    public const string CoverName = "ResultSceneScreenCover";
    public const int CoverSortingOrder = CanvasOrders.ResultCover;
    public const int ResultContentSortingOrder = CanvasOrders.Result;

    public static void HandleSceneLoaded(Scene scene, SceneMode mode) => EnsureCover(scene, visible: false);

    public static void Show()
    {
        if (LudoMivelAAAResultSceneRuntime.Scene is { } scene) EnsureCover(scene, visible: true);
    }

    public static void Hide()
    {
        if (LudoMivelAAAResultSceneRuntime.Scene is { } scene
            && Find.In(scene, CanvasName)?.Child(CoverName) is { } cover)
            cover.Active = false;
    }

    static void EnsureCover(Scene scene, bool visible)
    {
        // Scene loads of every kind may arrive here, and only the result scene gets a cover.
        if (scene.Name != LudoMivelAAAResultSceneRuntime.SceneName) return;
        if (Find.In(scene, CanvasName) is not { } canvas)
        {
            Log.Warning($"[ResultSceneCover] {CanvasName} not found.");
            return;
        }
        var cover = canvas.Child(CoverName) ?? Make(canvas);
        // Repeated each time, as siblings may have been put before it since.
        cover.MoveFirst();
        cover.Active = visible;
    }

    static Node Make(Node canvas)
    {
        var cover = new Node(CoverName, canvas);
        cover.Box.Stretch();
        cover.Add<Canvas>(layer => (layer.HasOwnOrder, layer.Order) = (true, CoverSortingOrder));
        // Takes no hits, so the black does not swallow presses.
        cover.Add<Picture>(black => (black.Color, black.TakesHits, black.IsMasked) = (Color.Black, false, false));
        return cover;
    }
}
