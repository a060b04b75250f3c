namespace LudoMivel.Game;

/// <summary>Lays out a wallet panel that is built in code. Not built yet.</summary>
[Single]
public sealed class LudoMivelAAAWalletPanelLayoutDriver : Component
{
    public void ConfigureBakedWalletSceneMode(bool isBaked) { }
}
