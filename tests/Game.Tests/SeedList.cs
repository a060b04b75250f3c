namespace LudoMivel.Game.Tests;

static class SeedList
{
    /// <summary>Single seeds and ranges, with commas between them: "1,3,8-10".</summary>
    public static int[] Read(string list) =>
    [
        .. list.Split(',').Select(range => Array.ConvertAll(range.Split('-'), int.Parse))
            .SelectMany(ends => Enumerable.Range(ends[0], ends[^1] - ends[0] + 1)),
    ];
}
