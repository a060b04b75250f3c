using Microsoft.Data.Sqlite;

namespace LudoMivel.Operator;

/// <summary>
/// One SQLite file with one writer: whatever runs inside <see cref="Do{T}"/> happens whole or not at all.
/// </summary>
/// <remarks>SQL is written as an interpolated string; every hole becomes a parameter.</remarks>
public sealed class Database : IDisposable
{
    readonly SqliteConnection connection;
    readonly Lock gate = new();
    SqliteTransaction? transaction;

    /// <param name="file">The file, or null for one that lives in memory.</param>
    public Database(string? file)
    {
        var source = new SqliteConnectionStringBuilder { DataSource = file ?? ":memory:", Pooling = false };
        connection = new SqliteConnection(source.ToString());
        connection.Open();
        if (file != null) Execute("PRAGMA journal_mode=WAL; PRAGMA synchronous=FULL;");
        Execute(Resource.Text("schema.sql"));
    }

    public void Dispose() => connection.Dispose();

    public T Do<T>(Func<T> work)
    {
        lock (gate)
        {
            if (transaction != null) return work();
            using var begun = transaction = connection.BeginTransaction();
            try
            {
                var result = work();
                begun.Commit();
                return result;
            }
            finally
            {
                transaction = null;
            }
        }
    }

    public void Do(Action work) => Do(() => { work(); return true; });

    /// <summary>Changes rows and tells how many.</summary>
    public int Run(FormattableString sql) => With(sql, command => command.ExecuteNonQuery());

    /// <summary>Adds a row and gives its id.</summary>
    public int Insert(FormattableString sql) => With(sql, command =>
    {
        command.CommandText += "; SELECT last_insert_rowid()";
        return Convert.ToInt32(command.ExecuteScalar());
    });

    public List<T> All<T>(FormattableString sql) => With(sql, command =>
    {
        using var reader = command.ExecuteReader();
        var rows = new List<T>();
        while (reader.Read()) rows.Add(Row.Read<T>(reader));
        return rows;
    });

    public T? One<T>(FormattableString sql) => All<T>(sql) is [var first, ..] ? first : default;

    T With<T>(FormattableString sql, Func<SqliteCommand, T> use)
    {
        lock (gate)
        {
            using var command = connection.CreateCommand();
            command.Transaction = transaction;
            var names = new object[sql.ArgumentCount];
            for (var i = 0; i < names.Length; i++)
            {
                names[i] = "$p" + i;
                command.Parameters.AddWithValue("$p" + i, Row.ToColumn(sql.GetArgument(i)));
            }
            command.CommandText = string.Format(sql.Format, names);
            return use(command);
        }
    }

    void Execute(string sql)
    {
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }
}
