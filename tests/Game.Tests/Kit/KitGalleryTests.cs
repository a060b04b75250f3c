using LudoMivel.Engine;

namespace LudoMivel.Game.Tests;

public sealed class KitGalleryTests : IDisposable
{
    readonly TestApp app = new();

    /// <summary>Many parts write their look in every frame; only a change may cost a new picture.</summary>
    [Fact]
    public void AllPartsShowWithoutComplaintAndThenRest()
    {
        App.Scenes.Show("Kit", KitGalleryScene.Build);
        app.Step(3);
        Snapshot.Take(270);
        App.Frame.BeginDrawing();
        Assert.Empty(app.Log.Lines);

        app.Step(3);
        Assert.False(App.Frame.NeedsDrawing);
    }

    public void Dispose() => app.Dispose();
}
