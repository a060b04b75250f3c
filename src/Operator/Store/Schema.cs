using System.Globalization;

namespace LudoMivel.Operator;

/// <summary>
/// The tables, as steps: files such as "Money/Schema/2-history.sql". A database remembers by name which steps it has
/// taken, so steps written side by side neither collide nor get skipped. A step that has shipped is never changed.
/// </summary>
/// <remarks>
/// Lower numbers go first, across all areas: a step that alters another area's table takes a higher number than the
/// step that made it. Times are milliseconds since 1970, money is hundredths of its currency.
/// </remarks>
public static class Schema
{
    public sealed record Step(string Name, string Sql)
    {
        public int Number => int.Parse(Path.GetFileName(Name).Split('-')[0], CultureInfo.InvariantCulture);
    }

    public static readonly Step[] Steps =
    [
        .. typeof(Schema).Assembly.GetManifestResourceNames().Where(name => name.EndsWith(".sql"))
            .Select(name => new Step(name.Replace('\\', '/'), Resource.Text(name)))
    ];

    /// <summary>Takes all missing steps, or none.</summary>
    public static void Apply(Database database, IReadOnlyList<Step> steps) => database.Do(() =>
    {
        database.Run($"CREATE TABLE IF NOT EXISTS schema_step(name TEXT PRIMARY KEY)");
        var taken = database.All<string>($"SELECT name FROM schema_step");
        if (taken.Except(steps.Select(step => step.Name)).FirstOrDefault() is { } unknown)
            throw new CannotStart($"{database.Name} was written by a newer version of LudoMivel (it has {unknown}). "
                + "Start that version, or use another data folder. Nothing was changed.");

        var missing = steps.ExceptBy(taken, step => step.Name);
        foreach (var step in missing.OrderBy(step => step.Number).ThenBy(step => step.Name, StringComparer.Ordinal))
        {
            database.Execute(step.Sql);
            database.Run($"INSERT INTO schema_step(name) VALUES({step.Name})");
        }
    });
}
