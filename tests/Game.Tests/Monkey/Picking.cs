namespace LudoMivel.Game.Tests;

static class Picking
{
    public static T Pick<T>(this Random random, IReadOnlyList<T> among) => among[random.Next(among.Count)];

    public static T Pick<T>(this Random random, IReadOnlyList<T> among, Func<T, double> weight)
    {
        var left = random.NextDouble() * among.Sum(weight);
        return among.FirstOrDefault(each => (left -= weight(each)) < 0, among[^1]);
    }
}
