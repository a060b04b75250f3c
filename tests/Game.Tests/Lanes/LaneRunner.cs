using System.Runtime.CompilerServices;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace LudoMivel.Game.Tests;

/// <summary>
/// Runs tests side by side in lanes. A lane is a thread with an <see cref="AppCopy"/>, in which tests take turns. To
/// have fewer: <c>dotnet test -- xUnit.MaxParallelThreads=1</c>.
/// </summary>
sealed class LaneRunner(ITestAssembly assembly, IEnumerable<IXunitTestCase> tests, IMessageSink diagnostics,
    IMessageSink results, ITestFrameworkExecutionOptions options)
    : XunitTestAssemblyRunner(assembly, tests, diagnostics, results, options)
{
    // Every lane compiles the app anew: a short run opens few, and more only as it goes on.
    const int MostLanes = 8, TestsWorthALane = 100;
    static readonly TimeSpan WaitWorthALane = TimeSpan.FromSeconds(3);

    protected override async Task<RunSummary> RunTestCollectionsAsync(IMessageBus bus, CancellationTokenSource stop)
    {
        var backlog = new Backlog(TestCases);
        var most = ExecutionOptions.MaxParallelThreads() is > 0 and int asked
            ? asked
            : Math.Min(Environment.ProcessorCount, MostLanes);
        var atOnce = TestCases.Count() / TestsWorthALane;
        List<Task<RunSummary>> lanes = [];
        do
        {
            var lane = lanes.Count + 1;
            lanes.Add(Task.Factory.StartNew(() => RunLane(lane, backlog, bus, stop), TaskCreationOptions.LongRunning));
            if (lanes.Count >= atOnce) await Task.WhenAny([.. lanes, Task.Delay(WaitWorthALane)]);
        }
        while (lanes.Count < most && !backlog.IsEmpty);

        var total = new RunSummary();
        foreach (var summary in await Task.WhenAll(lanes)) total.Aggregate(summary);
        return total;
    }

    RunSummary RunLane(int lane, Backlog backlog, IMessageBus bus, CancellationTokenSource stop)
    {
        var (copy, total) = (new AppCopy("Lane"), new RunSummary());
        foreach (var batch in backlog.Take().TakeWhile(_ => !stop.IsCancellationRequested))
        {
            // The last test's app has left its own, whose frames nobody turns any more.
            SynchronizationContext.SetSynchronizationContext(null);
            var own = Array.ConvertAll(batch, test => Carry(test, copy));
            // Reporters lose their way when two lanes begin a collection of one name.
            foreach (var test in own) CollectionOf(test).DisplayName += $" in lane {lane}";
            total.Aggregate(RunTestCollectionAsync(bus, CollectionOf(own[0]), own, stop).GetAwaiter().GetResult());
        }
        return total;
    }

    static TestCollection CollectionOf(IXunitTestCase test) => (TestCollection)test.TestMethod.TestClass.TestCollection;

    /// <summary>The same test, with the class and the arguments of the copy.</summary>
    static IXunitTestCase Carry(IXunitTestCase test, AppCopy copy)
    {
        var packed = SerializationHelper.Serialize(test);
        using var inside = copy.EnterContextualReflection();
        var own = SerializationHelper.Deserialize<IXunitTestCase>(packed);
        // A 1 given for a float comes back as 1f, with another id, and a result of unknown id is dropped unseen.
        IdOf((TestMethodTestCase)own) = test.UniqueID;
        return own;
    }

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "uniqueID")]
    static extern ref string IdOf(TestMethodTestCase test);
}
