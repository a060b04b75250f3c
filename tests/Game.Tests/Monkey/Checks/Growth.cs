using LudoMivel.Operator;

namespace LudoMivel.Game.Tests;

/// <summary>The same outing from home, made again and again, stops adding objects once the caches are full.</summary>
static class Growth
{
    const int MostOutings = 6;

    public static void Check(Walk walk, string[] outing)
    {
        var before = Census();
        for (var made = 1; ; made++)
        {
            var news = News(walk);
            Repeat(walk, outing);
            WayOut.Take(walk);
            var after = Census();
            if (!WayOut.IsHome || after.Values.Sum() <= before.Values.Sum()) return;
            // An outing that buys something makes the lists of bookings and notices longer.
            if (News(walk) != news) return;
            if (made == MostOutings)
                throw new Finding("More objects after every outing: " + string.Join(", ", after
                    .Where(kind => kind.Value > before.GetValueOrDefault(kind.Key)).Take(5).Select(kind => kind.Key)));
            before = after;
        }
    }

    static int News(Walk walk) => walk.Whole.Get<Database>()
        .One<int>($"SELECT (SELECT count(*) FROM booking) + (SELECT count(*) FROM notification)");

    static void Repeat(Walk walk, string[] outing)
    {
        foreach (var path in outing)
        {
            if (Target.All().Find(each => each.Path == path) is not { } target) continue;
            walk.Tap(target);
            walk.Pass(0.6);
        }
    }

    /// <summary>How many nodes and components there are, by path and class.</summary>
    static Dictionary<string, int> Census() => Find.Nodes(inactive: true)
        .SelectMany(node => node.Components.Select(part => part.GetType().Name).Prepend("node")
            .Select(kind => $"{node.Parent?.Name}/{node.Name} ({kind})"))
        .CountBy(kind => kind).ToDictionary();
}
