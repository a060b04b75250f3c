namespace LudoMivel.Game;

/// <summary>The one status strip that stays for the whole run.</summary>
public sealed class LudoMivelGlobalStatusBar() : SignalStatusBar(Warm)
{
    static readonly Color TextColor = new(0.92f, 0.9f, 0.84f);

    static readonly StatusBarColors Warm =
        new(ConnectivitySignal.Good, ConnectivitySignal.Fair, new(1, 0.22f, 0.18f), new(1, 1, 1, 0.16f))
        {
            Clock = TextColor,
            Battery = TextColor,
        };

    static readonly PerRun<LudoMivelGlobalStatusBar?> Live = new(() => null);

    public static LudoMivelGlobalStatusBar? Instance => Live.Value.OrNull();

    public bool PersistAcrossScenes { get; set; } = true;

    protected override float LeastSeconds => 0.5f;

    protected override void OnWake()
    {
        if (Instance is not null)
        {
            Node.Root.Destroy();
            return;
        }
        Live.Value = this;
        if (PersistAcrossScenes) Node.Root.KeepAcrossLoads();
    }
}
