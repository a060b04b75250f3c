namespace LudoMivel.Game.Legacy;

/// <summary>Keeps the first holder of the older managers across loads; shown in "Legacy.Home.Router".</summary>
public sealed class GlobalManagers : Component
{
    static readonly PerRun<GlobalManagers?> Instance = new(() => null);

    protected override void OnWake()
    {
        if (Instance.Value != null) Node.Destroy();
        else (Instance.Value = this).Node.KeepAcrossLoads();
    }
}
