namespace LudoMivel.Game;

/// <summary>The one hub of panels, dim and toasts. It outlives its scene, so it needs a canvas of its own.</summary>
public sealed class GameManager : Component
{
    public static GameManager? Instance { get => field.OrNull(); private set; }

    [MayBeEmpty] public PanelManager? Panels { get => field.OrNull(); set; }
    [MayBeEmpty] public OverlayManager? Overlay { get => field.OrNull(); set; }
    [MayBeEmpty] public ToastManager? Toasts { get => field.OrNull(); set; }
    [MayBeEmpty] public SoundSource? UIAudio { get => field.OrNull(); set; }

    public void ShowToast(string? message)
    {
        if (Toasts is { } toasts) toasts.Show(message);
        else Log.Info($"[Toast] {message}");
    }

    protected override void OnWake()
    {
        if (Instance is not null)
        {
            Node.Destroy();
            return;
        }
        Instance = this;
        Node.KeepAcrossLoads();
        Panels ??= Node.GetBelow<PanelManager>(inactive: true);
        Overlay ??= Node.GetBelow<OverlayManager>(inactive: true);
        Toasts ??= Node.GetBelow<ToastManager>(inactive: true);
        UIAudio ??= Node.GetBelow<SoundSource>(inactive: true);
    }
}
