/*
 * Runs the Sampler scene on a held clock, with a temporary data folder that is made anew for each
 * test and deleted in Dispose. One test uses the controls by hand and then reads their values, the
 * other measures that an idle page allocates nothing.
 */
namespace LudoMivel.Game.Tests.ScenesArea;

public sealed class SamplerTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("ludomivel-test").FullName;

    public SamplerTests()
    {
        App.Begin(new AppOptions { Clock = Clock.Held(), DataFolder = folder });
        App.Scenes.Register([.. SceneList.All, .. GalleryList.All]);
        App.Start(LoadMoments.None, "Sampler");
        Hand.Wait(0.5);
    }

    [Fact]
    public void Every_control_of_the_page_works_by_hand()
    {
        // Nothing has been tapped yet, so the text reaches Name only if that field has the focus
        // from the start.
        Hand.Type("Binta");
        Hand.Tap("Play");
        Hand.WaitFor("1 ×");
        Hand.Tap("Locked");
        Hand.Tap("Music");
        Hand.Drag("Handle", new(-60, 0));
        Hand.Fill("Message", "Jërejëf\n");
        Hand.Tap("Country");
        Hand.Tap("Sierra Leone");
        Hand.Tap("Sulayman");
        Assert.Equal("Binta", Find.Active("Name")!.Get<InputField>()!.Text);
        Assert.True(Find.Active("Music")!.Get<Toggle>()!.IsOn);
        Assert.InRange(Find.Active("Slider")!.Get<Slider>()!.Value, 30, 55);
        Assert.Equal("Sierra Leone", Find.Active("Country")!.Get<DropDown>()!.Caption!.Text);
        Assert.Equal(0, Find.Active("Players")!.Get<ScrollView>()!.VerticalPosition, 0.01f);
    }

    [Fact]
    public void A_still_page_costs_no_memory()
    {
        Hand.TapAt(new(5, 5));
        Hand.Wait(2);
        // The counter covers the current thread only. The tap and the two seconds before it keep
        // their own allocations out of the measured second.
        var before = GC.GetAllocatedBytesForCurrentThread();
        Hand.Wait(1);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
