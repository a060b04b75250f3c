/*
 * Draws a hundred firework bursts and measures the shape of each, so that no burst can be read as
 * a cross with hooked arms. A vertex effect on the sky's node catches the mesh whenever it is
 * drawn and keeps one point for each spark. LongestArm then goes round those points by angle and
 * counts how long their distance from the middle keeps growing or shrinking.
 */
namespace LudoMivel.Game.Tests.ContestsArea;

public sealed class ChampionFireworksTests : IDisposable
{
    /// <summary>A disc of twelve steps.</summary>
    const int VerticesOfSpark = 14;

    readonly TestApp app = new();

    /// <summary>Four arms are a hooked cross, beside a player's face.</summary>
    [Fact]
    public void No_burst_ever_draws_hooked_arms()
    {
        var screen = new Node("Screen");
        screen.Add<Canvas>();
        var sky = screen.Filled("Sky").Add<MivelCupWinnerGraphic>(sky => sky.Celebration = true);
        var drawn = sky.Node.Add<Drawn>();
        for (var burst = 0; burst < 100; burst++)
        {
            // The middle of each second, so that every pass looks at another burst while it is in
            // flight.
            sky.Seconds = burst + 0.5f;
            Hand.Wait(0.01);
            // Taking the picture makes the sky draw, which fills Sparks; the picture itself is not
            // needed.
            Snapshot.Take(54).Destroy();
            Assert.InRange(LongestArm(drawn.Sparks), 1, 3);
        }
    }

    public void Dispose() => app.Dispose();

    /// <summary>How many neighbours in a row fly ever farther, or ever less far.</summary>
    static int LongestArm(Vector2[] sparks)
    {
        // Aggregate throws on an empty list, so a sky that drew no sparks fails the test here.
        var middle = sparks.Aggregate((sum, spark) => sum + spark) / sparks.Length;
        var reach = sparks.Select(spark => spark - middle).OrderBy(way => MathF.Atan2(way.Y, way.X))
            .Select(way => way.Length()).ToArray();
        var (longest, length, last) = (0, 0, 0);
        // Goes round twice, so that a row running across the end of the array is counted whole.
        // Distances 1, 2, 3, 2 give the steps up, up, down, down and so a longest row of 2.
        for (var i = 0; i < 2 * reach.Length; i++)
        {
            var step = MathF.Sign(reach[(i + 1) % reach.Length] - reach[i % reach.Length]);
            length = step == last ? length + 1 : 1;
            (last, longest) = (step, Math.Max(longest, length));
        }
        return longest;
    }

    sealed class Drawn : VertexEffect
    {
        public Vector2[] Sparks { get; private set; } = [];

        /// <summary>
        /// The first vertex stands for its whole disc, which holds only as long as a spark has
        /// exactly VerticesOfSpark vertices.
        /// </summary>
        protected override void Change(Mesh mesh) =>
            Sparks = [.. mesh.Vertices.ToArray().Chunk(VerticesOfSpark).Select(disc => disc[0].Position)];
    }
}
