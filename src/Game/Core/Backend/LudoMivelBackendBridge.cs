namespace LudoMivel.Game;

/// <summary>Puts a backend client on its object and hands it the settings, before other components wake.</summary>
[Single, Order(-500)]
public sealed class LudoMivelBackendBridge : Component
{
    public LudoMivelBackendConfig? config;
    public LudoMivelBackendClient? client;

    public void SetConfig(LudoMivelBackendConfig? settings)
    {
        config = settings;
        AutoWire();
    }

    public void AutoWire()
    {
        client = Node.GetOrAdd<LudoMivelBackendClient>();
        if (config is not null) client.config = config;
    }

    protected override void OnWake() => AutoWire();
}
