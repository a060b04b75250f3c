using System.Runtime.CompilerServices;

namespace LudoMivel.Operator;

/// <summary>For what ends by itself at its "due_at".</summary>
static class DueDates
{
    /// <summary>
    /// Nothing lasts longer than its time, or is half a day late. Where something seems so, the date was wrong then or
    /// is now, and it has its time again.
    /// </summary>
    /// <param name="table">One of our own: the name becomes part of the SQL.</param>
    public static void Redate(this Database database, string table, Enum state, DateTimeOffset now, TimeSpan time) =>
        database.Run(FormattableStringFactory.Create(
            $"UPDATE {table} SET due_at={{0}} WHERE state={{1}} AND due_at NOT BETWEEN {{2}} AND {{0}}",
            now + time, state, now.AddHours(-12)));
}
