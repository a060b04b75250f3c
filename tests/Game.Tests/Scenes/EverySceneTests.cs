/*
 * Starts the app once for each scene of both lists and checks it for empty references, logged
 * errors, a blank picture and names it looked up in vain. Misses are recorded only while a static
 * flag is on, which the constructor sets and Dispose clears. The names a scene may miss are
 * declared in text files, and a miss outside them fails the test.
 */
using System.IO.Enumeration;
using System.Runtime.CompilerServices;

namespace LudoMivel.Game.Tests.ScenesArea;

/// <summary>What holds for every scene of the app and of the gallery, also for the next one.</summary>
public sealed class EverySceneTests : IDisposable
{
    static readonly SceneEntry[] Entries = [.. SceneList.All, .. GalleryList.All];

    /// <summary>Scenes that have nothing to show unless somebody brings it along.</summary>
    static readonly Dictionary<string, Action> Brought = new()
    {
        [SceneNames.Gameplay] = () =>
            Find.First<GameplaySessionLauncher>()!.Settings = new() { AutoConnectOnStart = false },
        [SceneNames.MatchFlow] = () => SampleTable.Show(default, LudoMivelAAAMatchFlowPrototypeCopy.StageId.Search),
        [SceneNames.Result] = () => Find.First<LudoMivelAAAResultPanelController>(inactive: true)!
            .Show(ResultSamples.All[0].Build(), null, null, null),
    };

    readonly TestApp app = new();

    public EverySceneTests() => Scenes.RecordMisses = true;

    public static TheoryData<string> Names => [.. Entries.Select(scene => scene.Name)];

    [Theory, MemberData(nameof(Names))]
    public void It_opens_and_draws_without_an_error_an_empty_reference_or_an_undeclared_miss(string name)
    {
        App.Scenes.Register(Entries);
        App.Start(LoadHooks.All, name);
        var scene = App.Scenes.Find(name)!;
        Assert.Empty(scene.EmptyReferences);
        // The actions look up components of the opened scene, so they can only run after the
        // start. Other scenes get null here and skip the call.
        Brought.GetValueOrDefault(name)?.Invoke();
        app.Step(10, seconds: 0.1);

        Assert.Empty(app.Log.Lines.Where(line => line.Level == LogLevel.Error).Select(line => line.Text));
        Assert.True(Snapshot.Take(54).ReadPixels().Distinct().Count() > 8, "Nothing is drawn.");
        // Legacy scenes are grouped by two parts of the name, others by one: "Legacy.Wallet.Frame"
        // reads Legacy.Wallet.txt and "Entry.Cup" reads Entry.txt.
        var family = string.Join('.', name.Split('.').Take(name.StartsWith("Legacy.") ? 2 : 1));
        string[] declared = [.. Lacks("Everywhere"), .. Lacks(family)];
        var missed = scene.MissedNames
            .Where(wanted => !declared.Any(line => FileSystemName.MatchesSimpleExpression(line, wanted, false)));
        Assert.True(!missed.Any(), $"Author these, or declare in Scenes/Lacks/{family}.txt that the scene does "
            + $"without them:\n{string.Join('\n', missed.Order())}");
    }

    [Fact]
    public void Two_scenes_of_one_name_are_refused() =>
        Assert.Throws<ArgumentException>(() => App.Scenes.Register([.. Entries, new(SceneNames.Home, _ => { })]));

    public void Dispose()
    {
        Scenes.RecordMisses = false;
        app.Dispose();
    }

    /// <summary>A name a line; "*" stands for any letters and "#" begins a remark.</summary>
    static IEnumerable<string> Lacks(string family, [CallerFilePath] string here = "")
    {
        // The compiler fills in the path of this source file, so the lists are read from the
        // folder beside the source.
        var file = Path.Combine(Path.GetDirectoryName(here)!, "Lacks", family + ".txt");
        // The test for an empty line comes first because line[0] would throw on one. A family
        // without a file declares nothing.
        return File.Exists(file) ? File.ReadLines(file).Where(line => line != "" && line[0] != '#') : [];
    }
}
