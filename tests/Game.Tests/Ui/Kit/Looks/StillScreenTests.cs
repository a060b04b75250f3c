namespace LudoMivel.Game.Tests.UiArea;

public sealed class StillScreenTests : LooksTest
{
    /// <summary>The locks and the typography have opinions on the same labels, and must not take turns.</summary>
    [Theory]
    [InlineData("Looks.PressedDepth")]
    [InlineData("Looks.Canvas")]
    [InlineData("Looks.Buttons")]
    public void With_all_passes_running_it_draws_nothing_and_allocates_nothing(string scene)
    {
        App.Scenes.Register(GalleryList.All);
        App.Start(LoadHooks.All, scene);
        Find.Any("LooksCanvas")!.Backed().Child("Background")!.MoveFirst();
        Find.Any("Marks")?.Hidden();
        Hand.Wait(8);

        Hand.Draw();
        // What the runtime keeps only until memory is tidied must not have to be made again.
        GC.Collect();
        var before = GC.GetAllocatedBytesForCurrentThread();
        app.Step(180);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.False(App.Frame.NeedsDrawing);
    }
}
