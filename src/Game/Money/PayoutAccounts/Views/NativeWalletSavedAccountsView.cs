namespace LudoMivel.Game;

/// <summary>The page that lists the payout accounts. Its columns lay it out; its owner fills the cards.</summary>
public sealed class NativeWalletSavedAccountsView : Component, IScreenOwner
{
    [MayBeEmpty] public LudoMivelAAAWalletSavedAccountsController? owner;
    [MayBeEmpty] public WalletSceneController? scene;

    public ScreenKind Screen => ScreenKind.Money;

    public Font? FontFor(Label text) => text.Font;

    public void Back() => scene?.TryHandleWalletBack();

    public void Help() => LudoMivelWebSupportCenterLauncher.OpenHome();

    public void Add() => owner?.OpenAddAccount();

    /// <summary>The page has no button for another try; coming to it is one.</summary>
    protected override void OnEnable()
    {
        if (owner is { Saved.IsLoaded: false } or { Config.WithdrawalEnabled: false }) owner.Reload();
    }
}
