namespace LudoMivel.Game;

/// <summary>The Wallet as it was left, or is asked for.</summary>
public sealed record LudoMivelWalletSceneState
{
    public string ActiveTab { get; init; } = "";
    public float ScrollPosition { get; init; }
    public bool HasScrollPosition { get; init; }
}
