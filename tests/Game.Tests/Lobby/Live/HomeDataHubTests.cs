namespace LudoMivel.Game.Tests.LobbyArea;

public sealed class HomeDataHubTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void Only_a_real_change_is_told_and_it_keeps_the_other_figures()
    {
        var hub = LudoMivelHomeDataHub.FindOrCreate();
        var told = 0;
        hub.SnapshotChanged += _ => told++;

        hub.ApplySnapshot(LudoMivelHomeSnapshot.Loading);
        hub.ApplyStats("-", "NULL", " ");
        Assert.Equal(0, told);

        LudoMivelHomeBackendSink.ApplyWallet("GMD", "D50", "7");
        LudoMivelHomeBackendSink.ApplyWallet("GMD", " D50 ", "7");
        hub.ApplyEntryFees([10, 25], null, 10, 0, 0);
        hub.ApplyEntryFees([10, 25], [], 10, 65, 35);
        Assert.Equal(2, told);

        hub.ApplyEntryFees([10, 50], [], 10, 65, 35);
        Assert.Equal((3, "D50"), (told, hub.Current.WalletBalance));
    }
}
