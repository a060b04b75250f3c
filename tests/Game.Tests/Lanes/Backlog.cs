using System.Collections.Concurrent;
using Xunit.Sdk;

namespace LudoMivel.Game.Tests;

/// <summary>
/// The tests that no lane has taken yet. A lane stays with one class, whose code it has compiled by then; when every
/// class is begun it helps with the others, so that no slow class holds up the end.
/// </summary>
sealed class Backlog
{
    readonly ConcurrentQueue<IXunitTestCase[]>[] classes;
    int begun;

    public Backlog(IEnumerable<IXunitTestCase> tests) => classes =
    [
        .. tests.GroupBy(test => test.TestMethod.TestClass.TestCollection.DisplayName)
            .OrderBy(group => group.Key, StringComparer.Ordinal)
            .Select(group => new ConcurrentQueue<IXunitTestCase[]>(Batches([.. group]))),
    ];

    public bool IsEmpty => classes.All(batches => batches.IsEmpty);

    /// <summary>One lane's share, taken as it goes.</summary>
    public IEnumerable<IXunitTestCase[]> Take()
    {
        while (NextClass() is { } batches)
            while (batches.TryDequeue(out var batch))
                yield return batch;
    }

    ConcurrentQueue<IXunitTestCase[]>? NextClass() => Interlocked.Increment(ref begun) - 1 is var next
        && next < classes.Length ? classes[next] : classes.Where(left => !left.IsEmpty).MaxBy(left => left.Count);

    /// <summary>Tests that share a fixture or a named collection stay together.</summary>
    static IEnumerable<IXunitTestCase[]> Batches(IXunitTestCase[] tests)
    {
        var type = tests[0].TestMethod.TestClass.Class.ToRuntimeType();
        var share = type.IsDefined(typeof(CollectionAttribute), inherit: true)
            || type.GetInterface(typeof(IClassFixture<>).Name) is not null;
        return tests.Chunk(share ? tests.Length : 1);
    }
}
